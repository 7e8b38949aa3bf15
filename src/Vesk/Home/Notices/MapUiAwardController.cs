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
        // The first one stands beside the name.
        if (emblems.Length > 0 && (isAfterTutorial || emblems.Length == 1)) await SetEmblem(emblems[0]);

        var news = GetNewAward(emblems, WorldManager.LoadNewAwardDateTime());
        if (news.Length == 0) return;
        // Whole seconds are stored: without one more, the same award would be new again.
        WorldManager.SaveNewAwardDateTime(news.Max(emblem => emblem.Time).AddSeconds(1));
        var wantsPage = false;
        foreach (var emblem in news)
        {
            await Announce(emblem, isAfterTutorial && emblem == emblems[0] ? GameText.GetText("Label_Awards_Lessons") : "");
            if (isAfterTutorial) wantsPage |= await Own(Stage.Ask(false, BuildTutorialDialog));
        }
        if (wantsPage) Doors.Open(SceneNames.AwardSetting);
    }

    public static EmblemValue[] GetNewAward(IEnumerable<EmblemValue> emblems, DateTime last) =>
        [.. emblems.Where(emblem => emblem.Time > last).OrderByDescending(emblem => emblem.Rank).ThenByDescending(emblem => emblem.Time)];

    async Task SetEmblem(EmblemValue emblem)
    {
        if (await Own(ZRConnectionManager.Instance!.SetEmblem(emblem.EmblemKey)) is { Ok: true, UserDetail: { } user }) WorldManager.Instance!.UserDetail = user;
    }

    /// <param name="reason">What it is for, if its name alone doesn't tell.</param>
    async Task Announce(EmblemValue emblem, string reason)
    {
        var window = Ui.GetAwardUi().On(Stage);
        try
        {
            var read = new TaskCompletionSource();
            window.Page.BgButton.OnReactionComplete = window.Page.CloseButton.OnReactionComplete = _ => read.TrySetResult();
            window.Open(emblem, reason);
            await Own(read.Task);
            await Own(window.Page.Close());
        }
        finally
        {
            window.Actor.Destroy();
        }
    }

    static Dialog BuildTutorialDialog(Action<bool> answer) => Ui.Dialog(Icons.Medal, "", GameText.GetText("Label_Awards_TutorialDone"), null,
        DialogStage.Button(ButtonKind.Secondary, SystemText.GetText("Close"), () => answer(false)),
        DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Awards_Open"), () => answer(true)));
}
