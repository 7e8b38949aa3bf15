namespace Vesk.Duel;

/// <summary>Somebody's level, and how what he has earned fills it: the user's experience, or a teammate's friendship.</summary>
sealed class RewardExpGauge : Component
{
    const double FillTime = 0.5, LevelTime = 0.7;

    LevelStatusValue before = new(), after = new();

    public required PlayerIconWindow Face { get; init; }
    public required Chip NowLevel { get; init; }
    public required Chip NextLevel { get; init; }

    /// <summary>Of the plate of a level that has just been reached.</summary>
    public required Color Reached { get; init; }

    public required Label Gained { get; init; }
    public required Gauge Gauge { get; init; }

    /// <summary>Says that there is a new level.</summary>
    public Label? Risen { get; init; }

    public void Setup(Footballer player, LevelStatusValue? from, LevelStatusValue? to)
    {
        (before, after) = (from ?? new(), to ?? from ?? new());
        Face.Setup(player);
        Gained.Text = "+" + (after.Point - before.Point).Show();
        Gained.Alpha = 0;
        if (Risen != null) Risen.Alpha = 0;
        ShowLevel(before.Level, before);
        Show(before, before.Point);
    }

    /// <summary>Fills up, pops at each new level, and ends with the gain.</summary>
    public async Task Play(Haste haste)
    {
        if (after.Point > before.Point)
        {
            await Fill(haste, before, before.Point, after.Level > before.Level && before.NextPoint > 0 ? before.NextPoint : after.Point);
            for (var level = before.Level + 1; level <= after.Level; level++)
            {
                UiSound.Play("Battle_LvUp");
                Light(NextLevel, Reached);
                if (Risen != null) Risen.Alpha = 1;
                await haste.Play(NextLevel.Transform.ScaleTo(1.25f, 0.1));
                await haste.Play(NextLevel.Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack));
                await haste.Pause(LevelTime);
                ShowLevel(level, after);
                Light(NowLevel, Reached);
                Light(NextLevel, Palette.Ink700);
            }
            if (after.Level > before.Level) await Fill(haste, after, after.BasePoint, after.Point);
        }
        Show(after, after.Point);
        await haste.Play(Gained.FadeTo(1, 0.3));
    }

    async Task Fill(Haste haste, LevelStatusValue level, float from, float to)
    {
        using var counting = SoundManager.Instance?.Loop("23");
        await haste.Play(Tweens.Play(this, FillTime, share => Show(level, from + (to - from) * share)));
    }

    static void Light(Chip level, Color plate)
    {
        level.Icon.Picture = Draw.Plate(plate, level.Rect.Height * 0.25f, 4, shadow: false);
        level.Label.Color = plate == Palette.Turf400 ? Palette.TextOnTurf : Palette.TextOnDark;
    }

    /// <summary>At the last level there is no next one.</summary>
    void ShowLevel(int level, LevelStatusValue status)
    {
        NowLevel.Label.Text = level.Show();
        NextLevel.Label.Text = status.NextPoint > 0 ? (level + 1).Show() : level.Show();
    }

    void Show(LevelStatusValue level, float point)
    {
        if (level.NextPoint > 0) Gauge.Set(MathF.Min(point, level.NextPoint) - level.BasePoint, level.NextPoint - level.BasePoint);
        else Gauge.SetFull(point - level.BasePoint);
    }
}
