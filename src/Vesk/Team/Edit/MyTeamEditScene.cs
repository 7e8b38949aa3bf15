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
        var cards = PlayerCards.Build(sorting);
        var street = StreetTeamEditController.Build(sorting, cards).On(menu.Canvas);
        // In front of whoever opens it.
        cards.On(menu.Canvas);
        scene.Add(menu.Canvas.Actor);
        scene.Add(sorting.Actor);
        scene.Add(new Actor(nameof(TeamEditController))).Add(new TeamEditController { Menu = menu, Top = top, StreetTeam = street });
    }
}
