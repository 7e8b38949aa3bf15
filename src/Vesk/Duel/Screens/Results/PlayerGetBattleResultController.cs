namespace Vesk.Duel;

/// <summary>The result of a single duel. It stays open below the rewards, until the duel goes on.</summary>
sealed class PlayerGetBattleResultController : ResultScreen
{
    protected override async Task Show()
    {
        var round = Duel.MatchResults[^1];
        ResultPages.Background(Page, round.IsWon);
        var word = ResultPages.Word(Page, GameText.GetText(round.IsWon ? "Label_Result_Win" : "Label_Result_Lose"), round.IsWon, 300);
        var figures = MatchFiguresBuilder.Build().On(Page).Pin(Corner.Top, 0, -640);
        figures.Setup(round);
        await Haste.Play(word);
        await Haste.Pause(0.4);
        await figures.Count(Haste);
        await Remark.Show(Page, Haste, 430, round);
        if (TutorialHooks.Current.ResultAction is { } guide) await Own(guide());
        await Tap();
    }
}
