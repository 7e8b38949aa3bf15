using System.Globalization;

namespace Vesk.Duel;

/// <summary>Counts down the ten seconds of a throw, changing colour and ticking for the last five.</summary>
public sealed class DuelTimer : Component
{
    const double Hurry = 5, GreatHurry = 3;

    int lastCount;

    public required Image Plate { get; init; }
    public required Label Text { get; init; }

    /// <summary>Pulse at the sides of the screen in the last three seconds.</summary>
    public required IReadOnlyList<Image> Edges { get; init; }

    public double Left { get; private set; }
    public bool IsRunning { get; private set; }
    public bool IsTimeOut { get; private set; }

    /// <param name="seconds">0 for a round without a clock.</param>
    public void SetTimer(double seconds)
    {
        (Left, IsTimeOut, IsRunning, lastCount) = (seconds, false, false, int.MaxValue);
        Show(seconds > 0 ? Write(Math.Ceiling(seconds)) : "-- : --");
    }

    public void StartTime() => IsRunning = Left > 0;

    public void StopTimer()
    {
        IsRunning = false;
        foreach (var edge in Edges) edge.Alpha = 0;
    }

    protected override void Update()
    {
        if (!IsRunning) return;
        Left = Math.Max(0, Left - Time.Delta);
        Show(Write(Left));
        if (Left < GreatHurry)
            foreach (var edge in Edges) edge.Alpha = 0.5f - 0.5f * MathF.Cos((float)(GreatHurry - Left) * MathF.Tau / 0.7f);
        if (Left <= 0)
        {
            IsTimeOut = true;
            StopTimer();
        }
        else if ((int)Math.Ceiling(Left) is var count && count < lastCount && count <= Hurry) Beat(count);
    }

    void Beat(int count)
    {
        lastCount = count;
        SoundManager.Instance?.PlaySe("Battle_Count");
        Tweens.Kill(Plate.Transform, complete: true);
        Tweens.Play(Plate.Transform, 0.3, share => Plate.Transform.LocalScale = new(1 + (count > GreatHurry ? 0.12f : 0.24f) * (1 - share)));
    }

    void Show(string text)
    {
        var isFew = IsRunning && Left <= Hurry;
        Plate.Picture = Draw.Plate(isFew ? Palette.Flare500 : Palette.Chalk0);
        Text.Color = isFew ? Palette.TextOnDark : Palette.TextOnLight;
        Text.Text = text;
    }

    /// <summary>Writes the hundredths smaller: only the seconds are read at a glance.</summary>
    static string Write(double seconds)
    {
        var text = seconds.ToString("00.00", CultureInfo.InvariantCulture).Replace('.', ':');
        return $"{text[..^3]}<size=60>{text[^3..]}</size>";
    }
}
