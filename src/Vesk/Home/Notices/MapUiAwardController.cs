namespace Vesk.Home;

/// <summary>Announces the awards that the user has won since the last time, the highest first.</summary>
sealed class MapUiAwardController : Component, INotice
{
    public required DialogStage Stage { get; init; }

    public async Task Tell()
    {
        var emblems = (await Own(ZRConnectionManager.Instance!.GetEmblemList(EMBLEM_TYPE.None)))?.EmblemList ?? [];
        var isAfterTutorial = WorldManager.Instance!.FirstTutorialPassed;
        if (isAfterTutorial)
        {
            WorldManager.Instance.FirstTutorialPassed = false;
            WorldManager.DeleteNewAwardDateTime();
        }
        // The first award is shown with the user's name.
        if (emblems.Length > 0 && (isAfterTutorial || emblems.Length == 1)) await SetEmblem(emblems[0]);

        var news = GetNewAward(emblems, WorldManager.LoadNewAwardDateTime());
        if (news.Length == 0) return;
        // Whole seconds are stored: without one more, the same award would be new again.
        WorldManager.SaveNewAwardDateTime(news.Max(emblem => emblem.Time).AddSeconds(1));
        var wantsPage = false;
        foreach (var emblem in news) wantsPage |= await Announce(emblem, isAfterTutorial && emblem == emblems[0]);
        if (wantsPage) Doors.Open(SceneNames.AwardSetting);
    }

    public static EmblemValue[] GetNewAward(IEnumerable<EmblemValue> emblems, DateTime last) =>
        [.. emblems.Where(emblem => emblem.Time > last).OrderByDescending(emblem => emblem.Rank).ThenByDescending(emblem => emblem.Time)];

    async Task SetEmblem(EmblemValue emblem)
    {
        if (await Own(ZRConnectionManager.Instance!.SetEmblem(emblem.EmblemKey)) is { Ok: true, UserDetail: { } user }) WorldManager.Instance!.UserDetail = user;
    }

    /// <param name="isForLessons">The very first one, whose page explains awards and leads to them.</param>
    /// <returns>Whether the user wants to see them.</returns>
    async Task<bool> Announce(EmblemValue emblem, bool isForLessons)
    {
        var window = Ui.GetAwardUi().On(Stage);
        try
        {
            var read = new TaskCompletionSource<bool>();
            var close = window.Page.CloseButton;
            window.Page.BgButton.OnReactionComplete = close.OnReactionComplete = _ => read.TrySetResult(false);
            if (isForLessons)
                Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, GameText.GetText("Label_Awards_Open")).On(close.Actor.Parent!).Across(1594, 98, 48).OnReactionComplete = _ => read.TrySetResult(true);
            window.Open(emblem, isForLessons ? $"{GameText.GetText("Label_Awards_Lessons")}\n{GameText.GetText("Label_Awards_TutorialDone")}" : "");
            var wantsPage = await Own(read.Task);
            await Own(window.Page.Close());
            return wantsPage;
        }
        finally
        {
            window.Actor.Destroy();
        }
    }
}
