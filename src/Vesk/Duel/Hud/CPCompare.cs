namespace Vesk.Duel;

/// <summary>Before the kick-off both combat powers push against each other.</summary>
public sealed class CPCompare : Component
{
    const double CountSeconds = 0.8, ShownSeconds = 1.4;

    TaskCompletionSource? over;

    public required TweenableUI Panel { get; init; }
    public required PlayerParam Mine { get; init; }
    public required PlayerParam Enemy { get; init; }
    public required DoubleGaugeUI Gauge { get; init; }

    /// <summary>Ends when all has been shown, or when the user has seen enough.</summary>
    public async Task Play(DuelPlayerData mine, DuelPlayerData enemy)
    {
        var seen = over = new();
        Mine.Setup(mine);
        Enemy.Setup(enemy);
        Panel.Open();
        var showing = Run(() => Show(mine.EnergyParameter, enemy.EnergyParameter, seen));
        try
        {
            await Own(seen.Task);
        }
        finally
        {
            showing.Stop();
            Panel.Close();
        }
    }

    public void Skip()
    {
        SoundManager.Instance?.PlaySe("04");
        over?.TrySetResult();
    }

    async Task Show(EnergyParameter mine, EnergyParameter enemy, TaskCompletionSource seen)
    {
        Gauge.Initialize();
        Gauge.SetBaseCP(mine.BaseCP, enemy.TotalPower, 0);
        await Own(Panel.Ended);
        await Own(Tweens.Play(Gauge, CountSeconds, share => Gauge.GaugeFillAmount = share).Ease(Ease.OutCubic).Over);
        if (mine.ItemBoostPoint > 0)
        {
            Gauge.SetBoostCP(mine.ItemBoostPoint, 0, 0);
            await Own(Tweens.Play(Gauge, CountSeconds, share => Gauge.BoostFillAmount = share).Ease(Ease.OutCubic).Over);
        }
        var winner = mine.TotalPower > enemy.TotalPower ? Gauge.YouCPText : Gauge.VsCPText;
        _ = Tweens.Sequence(winner.Transform).Append(winner.Transform.ScaleTo(1.2f, 0.12)).Append(winner.Transform.ScaleTo(1, 0.2));
        await Seconds(ShownSeconds);
        seen.TrySetResult();
    }
}
