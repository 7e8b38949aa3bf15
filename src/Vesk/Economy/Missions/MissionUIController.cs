/*
 * Keeps the missions of all kinds and shows one kind at a time. Build creates the pages hidden and
 * without tabs. Setup, called after each fetch, stores the missions, makes new tabs and opens one;
 * from then on a press on a tab goes through OnClickMenu, which switches the page and fills it.
 * The scene's controller reads SelectedType and Accomplished from here to know what to receive.
 */
namespace Vesk.Economy;

/// <summary>The tabs with their pages, and the button that takes all rewards of the page that is shown.</summary>
sealed class MissionUIController : Component
{
    IReadOnlyList<MissionProgressViewModel> missions = [];
    /// <summary>
    /// Null until the first Setup.
    /// </summary>
    TabBar? tabs;

    /// <summary>In the order of their tabs.</summary>
    public static IReadOnlyList<MISSION_TYPE> Kinds { get; } = [MISSION_TYPE.Tutorial, MISSION_TYPE.Daily, MISSION_TYPE.Achievements, MISSION_TYPE.Position];

    public required IReadOnlyDictionary<MISSION_TYPE, MissionPage> Pages { get; init; }
    public required SimplePressButtonPane AllReceiveButton { get; init; }

    public MISSION_TYPE SelectedType { get; private set; }

    public static MissionUIController Build()
    {
        var pages = new Dictionary<MISSION_TYPE, MissionPage>
        {
            [MISSION_TYPE.Tutorial] = MissionList.Build(),
            [MISSION_TYPE.Daily] = MissionList.BuildDaily(),
            [MISSION_TYPE.Achievements] = MissionList.Build(),
            [MISSION_TYPE.Position] = MissionBoard.Build()
        };
        var actor = Ui.Group("Missions");
        var all = Ui.Button(ButtonKind.Disabled, ButtonSize.Large, GameText.GetText("Label_Present_ReceiveAll"), Icons.Present);
        var foot = Ui.FootBar(all);
        foreach (var page in pages.Values)
        {
            // Leaves 154 at the top for the tabs and the height of the foot bar at the bottom.
            page.On(actor).Fill(0, 154, 0, foot.Rect.Height);
            page.Actor.ActiveSelf = false;
        }
        foot.On(actor);
        return actor.Add(new MissionUIController { Pages = pages, AllReceiveButton = all });
    }

    /// <summary>Missions whose reward is waiting.</summary>
    public IEnumerable<MissionProgressViewModel> Accomplished(MISSION_TYPE type) => missions.Where(mission => mission.MissionType == type && mission.IsAccomplished);

    /// <summary>The tutorial has a tab until all its missions are done.</summary>
    public void Setup(IReadOnlyList<MissionProgressViewModel> contentViewModel, MISSION_TYPE defaultView)
    {
        missions = contentViewModel;
        var offered = Kinds.Where(kind => kind != MISSION_TYPE.Tutorial || !WorldManager.Instance!.FinishedTutorialMission).ToArray();
        // The tabs are made anew each time, because the tutorial's may have gone and all later
        // indices moved with it.
        tabs?.Actor.Destroy();
        tabs = Ui.TabBar([.. offered.Select(kind => GameText.GetText("Label_Mission_" + NameOf(kind)))]).On(Actor).Across(36);
        // A dot marks the tabs where a reward is waiting.
        for (var i = 0; i < offered.Length; i++) tabs.Tabs[i].SetDot(Accomplished(offered[i]).Any());
        // A kind that isn't offered gives -1, which becomes the first tab: asking for the finished
        // tutorial opens the daily missions.
        tabs.Chosen = Math.Max(0, Array.IndexOf(offered, defaultView));
        tabs.Changed = index => OnClickMenu(offered[index]);
        // Called directly, so that the page and the button are up to date even if the same tab
        // stays chosen.
        OnClickMenu(offered[tabs.Chosen]);
    }

    void OnClickMenu(MISSION_TYPE type)
    {
        SelectedType = type;
        AllReceiveButton.Face().SetEnabled(Accomplished(type).Any());
        foreach (var (kind, page) in Pages) page.Actor.ActiveSelf = kind == type;
        // Only the page that is shown is filled. The others get their missions when their tab is
        // chosen.
        Pages[type].Show([.. missions.Where(mission => mission.MissionType == type)]);
    }

    /// <summary>
    /// The text key for positions is in the plural; the other kinds use their own name, as in
    /// Label_Mission_Daily.
    /// </summary>
    static string NameOf(MISSION_TYPE type) => type == MISSION_TYPE.Position ? "Positions" : type.ToString();
}
