namespace Vesk.Duel;

/// <summary>The result of a single duel, counted up before the user's eyes. It stays open behind the rewards until the duel goes on.</summary>
sealed class PlayerGetBattleResultController : BattleResult
{
    const float Top = 300;

    protected override async Task Show()
    {
        var match = Duel.MatchResults[0];
        var (column, word) = BuildStage(match.IsWon);
        var page = Ui.Group("Match").On(column).Fill(0, Top);
        var stats = MatchStatsBuilder.Build(match).On(page).Pin(Corner.Top, 0, Top - MatchStatsBuilder.Top);
        await Own(word.Over);
        await stats.Count();
        if (GiantKilling.Is(match)) await GiantKilling.Celebrate(Page);
        await Remark.Show(page, match);
        if (TutorialHooks.Current.ResultAction is { } guide) await Own(guide());
        await Tap();
    }
}
