/*
 * Loads the user's squad into WorldManager and opens the editors for street teams and elevens from
 * the menu. Each edit task waits for the editor's own task to end and then fills the top page
 * again, because the squad may have been replaced in between.
 */
namespace Vesk.Team;

/// <summary>The team menu. Each of its pages lies over this one.</summary>
sealed class TeamEditController : MenuController
{
    public required TopController Top { get; init; }
    public required StreetTeamEditController StreetTeam { get; init; }
    public required ElevenTeamListController Elevens { get; init; }

    /// <summary>
    /// Read anew at each use, since TeamPage.Settle puts a new Squad into WorldManager after a
    /// change; a stored copy would show old teams. Load has to set it first.
    /// </summary>
    static Squad Squad => WorldManager.Instance!.Squad!;

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        Menu.Frame.Actor.Add(new OriginalFlickGesture { OnDownComplete = () => Errand.Begin(Finish) });
        Top.Street.Button.OnReactionComplete = _ => Errand.Begin(EditStreetTeam);
        Top.Eleven.Button.OnReactionComplete = _ => Errand.Begin(EditElevens);
        Top.LogButton.OnReactionComplete = _ => Errand.Begin(() => Doors.Visit(SceneNames.BattleLogs));
        Menu.Window.Open();
        Errand.Begin(Load);
    }

    async Task Load()
    {
        WorldManager.Instance!.Squad = await Own(Squad.Load());
        Top.Show(Squad);
        IsInitialized = true;
    }

    /// <summary>Opens the first one, or a new one if there is none.</summary>
    async Task EditStreetTeam()
    {
        await Own(StreetTeam.Edit(new(Squad, Squad.Street.FirstOrDefault() ?? new())));
        Top.Show(Squad);
    }

    async Task EditElevens()
    {
        await Own(Elevens.Ask());
        Top.Show(Squad);
    }
}
