namespace Vesk.Economy;

sealed class MissionList : MissionPage
{
    readonly List<ItemMissionWindow> rows = [];

    public required DraggableScrollView List { get; init; }

    public static MissionList Build()
    {
        var list = Ui.List();
        list.Content.Actor.Get<VerticalLayout>()!.Padding = new(36, 12, 36, 36);
        return Ui.Group("Missions", list.Actor).Add(new MissionList { List = list });
    }

    /// <summary>The daily missions, below the time that is left until the next ones.</summary>
    public static MissionList BuildDaily()
    {
        var page = Build();
        MissionDailyProgress.Build().On(page).Across(0, 72, 54);
        page.List.Fill(0, 72);
        return page;
    }

    /// <summary>Reuses the rows, so that the list stays where the user has scrolled it.</summary>
    public override void Show(IReadOnlyList<MissionProgressViewModel> missions)
    {
        while (rows.Count < missions.Count) rows.Add(ItemMissionWindow.Build().On(List.Content.Actor));
        for (var i = 0; i < rows.Count; i++)
        {
            if (i < missions.Count) rows[i].Setup(missions[i], mission => Chosen?.Invoke(mission));
            else rows[i].Actor.ActiveSelf = false;
        }
    }
}
