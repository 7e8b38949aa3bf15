using System.Globalization;

namespace Vesk.Duel;

/// <summary>Somebody's level, and how what he has earned fills it: the user's experience, or a teammate's friendship.</summary>
sealed class RewardExpGauge : Component
{
    const double FillTime = 0.6, LevelTime = 0.5;

    LevelStatusValue before = new(), after = new();
    bool isFilling;

    public required Label Level { get; init; }

    /// <summary>Below the level; it pops when there is a new one.</summary>
    public required Image Plate { get; init; }

    public required Label Gained { get; init; }
    public required Image Track { get; init; }
    public required GaugeKind Kind { get; init; }

    /// <summary>How much there is of what this level needs.</summary>
    public required Label Numbers { get; init; }

    /// <summary>What is next; at the last level nothing.</summary>
    public Label? Next { get; init; }

    /// <summary>Celebrates a new level further.</summary>
    public Action? Risen { get; set; }

    public void Setup(LevelStatusValue? from, LevelStatusValue? to)
    {
        (before, after) = (from ?? new(), to ?? from ?? new());
        ShowLevel(before);
        Show(before, before.Point);
    }

    /// <summary>Fills up, and pops at each new level.</summary>
    public async Task Play(Haste haste)
    {
        if (after.Point > before.Point)
        {
            await Fill(haste, before, before.Point, after.Level > before.Level && before.NextPoint > 0 ? before.NextPoint : after.Point);
            for (var level = before.Level + 1; level <= after.Level; level++)
            {
                UiSound.Play("Battle_LvUp");
                Level.Text = level.Show();
                Risen?.Invoke();
                await haste.Play(Plate.Transform.ScaleTo(1.25f, 0.1));
                await haste.Play(Plate.Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack));
                await haste.Pause(LevelTime);
            }
            if (after.Level > before.Level)
            {
                ShowLevel(after);
                await Fill(haste, after, after.BasePoint, after.Point);
            }
        }
        Show(after, after.Point);
    }

    async Task Fill(Haste haste, LevelStatusValue level, float from, float to)
    {
        // Two friends' gauges fill in step, and are heard as one.
        using var counting = Scenes.All<RewardExpGauge>().Any(static gauge => gauge.isFilling) ? null : SoundManager.Instance?.Loop("23");
        isFilling = true;
        await haste.Play(Tweens.Play(this, FillTime, share => Show(level, from + (to - from) * share)).Ease(Ease.OutCubic));
        isFilling = false;
    }

    void ShowLevel(LevelStatusValue status)
    {
        Level.Text = status.Level.Show();
        Next?.Text = status.NextPoint > 0 ? GameText.GetText("Label_Reward_Next", status.Level + 1) : "";
    }

    void Show(LevelStatusValue level, float point)
    {
        var (now, whole) = (MathF.Round(point) - level.BasePoint, level.NextPoint - level.BasePoint);
        Gained.Text = "+" + ((int)MathF.Round(point) - before.Point).Show();
        Track.Picture = Draw.Gauge(whole > 0 ? now / whole : 1, Kind, onDark: true);
        Numbers.Text = whole > 0 ? $"<color=#{Palette.TextOnDark.ToHex()}>{Written(now)}</color> / {Written(whole)}" : Written(now);
    }

    static string Written(float number) => number.ToString("N0", CultureInfo.CurrentCulture);
}
