namespace Vesk.Duel;

static class MatchStatsBuilder
{
    /// <summary>Distance from the top edge of the result page.</summary>
    public const float Top = 600;

    /// <summary>How many reasons are shown large, spaced evenly between the gauge and the card with the others.</summary>
    const int LargeOnes = 3;

    const float FirstRow = 386, RowStep = 178;

    /// <summary>Builds the page of numbers, 1080 x 1100. Everything is in place from the start, but nothing is counted yet.</summary>
    public static MatchStats Build(JudgedRound round)
    {
        var group = Ui.Group("MatchStats");
        group.Pin(Corner.Top, 0, 0, 1080, 1100);
        var (you, vs) = (PlayerSide.Build(round.Player, isUser: true), PlayerSide.Build(round.Enemy, isUser: false));
        var gauge = Ui.TugGauge(0.5f).On(group.With(you.Actor, vs.Actor)).At(36, 292, ResultPages.Width, 36);
        var reasons = Reason.Of(round);
        var rows = reasons.Take(LargeOnes).Select(ReasonRow.Build).ToArray();
        for (var i = 0; i < rows.Length; i++) rows[i].On(group).At(0, FirstRow + i * RowStep, 1080, ReasonRow.Height);
        var rest = ReasonCard.Build([.. reasons.Skip(LargeOnes)]).On(group).At(36, 924);
        var stats = group.Add(new MatchStats { Sides = (you, vs), Gauge = gauge, Rows = rows, Rest = rest });
        stats.Show(0);
        return stats;
    }
}
