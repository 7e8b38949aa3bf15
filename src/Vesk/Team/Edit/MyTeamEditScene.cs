/*
 * Builds the pages for editing teams and wires them together, from the innermost outwards, because
 * each page takes those it opens as arguments. One sorting panel and one set of dialogs are shared
 * by the pages that need them.
 */
namespace Vesk.Team;

/// <summary>The user's teams: the three for the street and the elevens.</summary>
sealed class MyTeamEditScene : SceneRecipe
{
    public override string Name => SceneNames.MyTeamEdit;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Team_Title"));
        var top = TopController.Build().On(menu.Frame.Sheet);
        var sorting = SortController.Build();
        var dialogs = StadiumMenuItemUseBuyDialogs.Build();
        var players = PlayerSelectController.Build(sorting);
        var edit = FormationEditController.Build(players, dialogs.Stage);
        var formations = FormationSelectController.Build(edit, dialogs);
        var elevens = ElevenTeamListController.Build(formations, edit, dialogs);
        var streetTeams = StreetTeamListController.Build(dialogs.Stage);
        // The two edit pages each have their own PlayerCards, for elevens within players and for
        // street teams within street. Both have to be put on the canvas below, along with the
        // rest.
        var street = StreetTeamEditController.Build(sorting, streetTeams);
        // Each in front of those that open it.
        foreach (var page in (TeamPage[])[street, streetTeams, elevens, formations, edit, players, players.Cards, street.Cards]) page.On(menu.Canvas);
        scene.Add(menu.Canvas.Actor);
        scene.Add(sorting.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(new Actor(nameof(TeamEditController))).Add(new TeamEditController { Menu = menu, Top = top, StreetTeam = street, Elevens = elevens });
    }
}
