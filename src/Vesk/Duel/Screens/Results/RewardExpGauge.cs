using System.Globalization;

namespace Vesk.Duel;

/// <summary>Shows a level and how the points earned fill it: the user's experience or a teammate's friendship.</summary>
sealed class RewardExpGauge : Component
{
    const double FillTime = 0.5, LevelTime = 1, RiseTime = 0.5, GainTime = 1;
    const float Rise = 36;

    LevelStatusValue before = new(), after = new();
    bool isFilling;

    public required Label Level { get; init; }

    /// <summary>Behind the level; pops at each new one.</summary>
    public required Image Plate { get; init; }

    /// <summary>Appears last, and only if there is a gain.</summary>
    public required Label Gained { get; init; }

    public required Image Track { get; init; }
    public required GaugeKind Kind { get; init; }

    /// <summary>The points reached and needed at this level.</summary>
    public required Label Numbers { get; init; }

    /// <summary>The next level; empty at the last one.</summary>
    public Label? Next { get; init; }

    /// <summary>Adds to the celebration of a new level.</summary>
    public Action? Risen { get; set; }

    public void Setup(LevelStatusValue? from, LevelStatusValue? to)
    {
        (before, after) = (from ?? new(), to ?? from ?? new());
        Gained.Text = "+" + (after.Point - before.Point).Show();
        Gained.Alpha = 0;
        Show(before);
    }

    /// <summary>Fills up, pops at each new level, and ends with what was gained.</summary>
    public async Task Play()
    {
        if (after.Point <= before.Point) return;
        await Fill(after.Level > before.Level && before.NextPoint > 0 ? before.NextPoint : after.Point);
        for (var level = before.Level + 1; level <= after.Level; level++)
        {
            UiSound.Play("Battle_LvUp");
            Name(level);
            Risen?.Invoke();
            await Own(Plate.Transform.ScaleTo(1.2f, 0.1).Over);
            _ = Plate.Transform.ScaleTo(1, 0.1);
            await Seconds(LevelTime);
        }
        Show(after);
        var place = Gained.Rect.AnchoredPosition;
        Gained.Rect.AnchoredPosition = place - new System.Numerics.Vector2(0, Rise);
        _ = Gained.Rect.AnchoredMoveTo(place, RiseTime);
        await Own(Gained.FadeTo(1, GainTime).Over);
    }

    async Task Fill(float to)
    {
        // Two friends' gauges fill in step and share one sound. At the last level nothing fills.
        using var counting = before.NextPoint == 0 || Scenes.All<RewardExpGauge>().Any(static gauge => gauge.isFilling) ? null : SoundManager.Instance?.Loop("23");
        isFilling = true;
        await Own(Tweens.Play(this, FillTime, share => Show(before, before.Point + (to - before.Point) * share)).Ease(Ease.Linear).Over);
        isFilling = false;
    }

    void Show(LevelStatusValue status)
    {
        Name(status.Level);
        Show(status, status.Point);
    }

    void Name(int level)
    {
        var isLast = level == after.Level && after.NextPoint == 0;
        Level.Text = level.Show();
        Next?.Text = isLast ? "" : GameText.GetText("Label_Reward_Next", level + 1);
    }

    void Show(LevelStatusValue level, float point)
    {
        var (now, whole) = (MathF.Floor(point) - level.BasePoint, level.NextPoint - level.BasePoint);
        Track.Picture = Draw.Gauge(whole > 0 ? now / whole : 0, Kind, onDark: true);
        Numbers.Text = $"<color=#{Palette.Blue.MarkOnDark.ToHex()}>{Written(now)}</color>/{(whole > 0 ? Written(whole) : "-")}";
    }

    static string Written(float number) => number.ToString("N0", CultureInfo.CurrentCulture);
}
