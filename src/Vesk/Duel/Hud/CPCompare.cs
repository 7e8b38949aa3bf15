namespace Vesk.Duel;

/// <summary>Pits both combat powers against each other before the kick-off.</summary>
public sealed class CPCompare : Component
{
    const double CountSeconds = 0.8, ShownSeconds = 1.1;

    TaskCompletionSource? over;

    public required TweenableUI Panel { get; init; }
    public required PlayerParam Mine { get; init; }
    public required PlayerParam Enemy { get; init; }
    public required DoubleGaugeUI Gauge { get; init; }

    /// <summary>Says that items add to the user's power.</summary>
    public required Chip Boost { get; init; }

    /// <summary>Show who goes into the match ahead.</summary>
    public required (Image Mine, Image Enemy) Arrows { get; init; }

    /// <summary>Ends when everything has been shown or the user skips it.</summary>
    public async Task Play(DuelPlayerData mine, DuelPlayerData enemy)
    {
        var seen = over = new();
        Mine.Setup(mine);
        Enemy.Setup(enemy);
        foreach (var part in (Component[])[Boost, Arrows.Mine, Arrows.Enemy])
        {
            Tweens.Kill(part.Transform);
            part.Transform.LocalScale = default;
        }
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
        SoundManager.Instance?.PlaySe(UiSound.Confirm);
        over?.TrySetResult();
    }

    async Task Show(EnergyParameter mine, EnergyParameter enemy, TaskCompletionSource seen)
    {
        Gauge.Initialize();
        Gauge.SetBaseCP(mine.BaseCP, enemy.TotalPower, 0);
        await Own(Panel.Ended);
        await Own(Tweens.Play(Gauge, CountSeconds, share => Gauge.GaugeFillAmount = share).Ease(Ease.OutCubic).Over);
        await Own(Compare(mine.BaseCP, enemy.TotalPower));
        if (mine.ItemBoostPoint > 0)
        {
            await Own(Boost.Transform.ScaleTo(1, 0.3).Ease(Ease.OutBack).Over);
            Gauge.SetBoostCP(mine.ItemBoostPoint, 0, 0);
            await Own(Tweens.Play(Gauge, CountSeconds, share => Gauge.BoostFillAmount = share).Ease(Ease.OutCubic).Over);
            await Own(Compare(mine.TotalPower, enemy.TotalPower));
        }
        var lead = mine.TotalPower.CompareTo(enemy.TotalPower);
        Point(Arrows.Mine, lead);
        Point(Arrows.Enemy, -lead);
        await Seconds(ShownSeconds);
        seen.TrySetResult();
    }

    /// <summary>Makes the higher number stand out for a moment.</summary>
    Task Compare(int mine, int enemy)
    {
        if (mine == enemy) return Task.CompletedTask;
        var stronger = (mine > enemy ? Gauge.YouCPText : Gauge.VsCPText).Transform;
        return Tweens.Sequence(stronger).Append(stronger.ScaleTo(1.2f, 0.12)).Append(stronger.ScaleTo(1, 0.2)).Over;
    }

    /// <summary>Points up for the side ahead and down for the one behind; even sides point at each other.</summary>
    void Point(Image arrow, int lead)
    {
        var color = lead > 0 ? Palette.Turf400 : lead < 0 ? Palette.Flare300 : Palette.Chalk0;
        arrow.Picture = Draw.Icon(Icons.Up, 64, color, color);
        arrow.Transform.LocalRotation = Angles.ToRotation(new(0, 0, lead > 0 ? 0 : lead < 0 ? 180 : arrow == Arrows.Mine ? -90 : 90));
        arrow.Transform.ScaleTo(1, 0.3).Ease(Ease.OutBack);
    }
}
