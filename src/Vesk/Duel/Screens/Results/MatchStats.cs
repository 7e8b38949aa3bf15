namespace Vesk.Duel;

/// <summary>How the last round of a match was decided: both footballers, their points, and what these are made of.</summary>
sealed class MatchStats : Component
{
    const double CountTime = 1, RowTime = 0.4, RowGap = 0.08;

    public required (PlayerSide You, PlayerSide Vs) Sides { get; init; }
    public required Meter Gauge { get; init; }
    public required IReadOnlyList<ReasonRow> Rows { get; init; }
    public required CanvasGroup Rest { get; init; }

    /// <summary>Lets the points race, pops the winner's number, and shows the reasons one by one.</summary>
    public async Task Count()
    {
        using (SoundManager.Instance?.Loop("23")) await Own(Tweens.Play(this, CountTime, ShowPoints).Ease(Ease.OutCubic).Over);
        await Own((Sides.You.Side.Result == GAME_RESULT_STATUS.Win ? Sides.You : Sides.Vs).Pop().Over);
        for (var i = 0; i < Rows.Count; i++) _ = Tweens.Play(Rows[i], RowTime, Rows[i].Show).Ease(Ease.OutCubic).Delay(i * RowGap);
        await Own(Rest.FadeTo(1, RowTime).Delay(Rows.Count * RowGap).Over);
    }

    public void Show(float share)
    {
        ShowPoints(share);
        foreach (var row in Rows) row.Show(share);
        Rest.Alpha = share;
    }

    /// <summary>Counts from the combat power to the points of the throws.</summary>
    void ShowPoints(float share)
    {
        var (you, vs) = (Sides.You.ShowPoints(share), Sides.Vs.ShowPoints(share));
        // An unplayed match is lost.
        Gauge.SetNow(you + vs > 0 ? you / (float)(you + vs) : 0);
    }
}
