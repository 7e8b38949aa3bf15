using System.Numerics;
using Vesk.Effects;

namespace Vesk.Duel;

/// <summary>
/// The timing circle: a white ring closes over the zones, and its position when the card is let go decides the grade. It moves only in
/// <see cref="Advance"/>, so that a throw is judged by the frame that the user saw.
/// </summary>
public sealed partial class Timing : Component
{
    /// <summary>How long the ring flies from the card to the circle. Nothing can be hit yet.</summary>
    const float FlightSeconds = 0.2f;

    static readonly string[] grades = ["", "bad", "good", "great", "excellent", "perfect"];

    float time, seconds;

    public TimingZones Zones { get; private set; } = TimingZones.Of(1);
    public bool IsRunning { get; private set; }

    /// <summary>A throw now is perfect.</summary>
    public bool IsInGreen { get; private set; }

    /// <summary>From 0 to 1, as shown in the last frame.</summary>
    public float Score => 1 - TimingCurve.RadiusAt(time);

    public void SetZones(TimingZones zones) => Zones = zones;

    /// <summary>Appears for a card.</summary>
    /// <param name="runs">False to keep the ring still.</param>
    public void ActiveCircle(ThrowEnergy card, bool runs = true)
    {
        (time, seconds, IsRunning, IsInGreen) = (0, runs ? 0 : FlightSeconds, runs, false);
        ShowFor(card);
    }

    public void Advance(float delta)
    {
        if (!Group.ActiveSelf) return;
        if (IsRunning)
        {
            var step = MathF.Min(delta, 1 / 30f);
            seconds += step;
            time += step * Zones.Speed;
            var wasInGreen = IsInGreen;
            IsInGreen = Zones.Grade(Score) == TIMING_TYPE.Perfect;
            if (IsInGreen && !wasInGreen) SoundManager.Instance?.PlaySe("Battle_Ring");
        }
        ShowMoment();
    }

    /// <summary>Stops the ring where it is.</summary>
    public void Freeze() => IsRunning = false;

    /// <summary>Stops the ring, showing where the card was let go.</summary>
    public void Stop()
    {
        IsRunning = false;
        Target = null;
        Arrow.FadeTo(0, 0.2f);
        Line.Actor.ActiveSelf = false;
    }

    public void InactiveCircle()
    {
        IsRunning = false;
        Target = null;
        Group.ActiveSelf = Line.Actor.ActiveSelf = false;
    }

    public void PlayResultAnimation(TIMING_TYPE grade)
    {
        if (grade is < TIMING_TYPE.Bad or > TIMING_TYPE.Perfect) return;
        var name = grades[(int)grade];
        EffectManager.Instance?.EffectPlay(name + "_tapeff_vui", Results, Vector3.Zero, Vector3.One);
        EffectManager.Instance?.EffectPlay(name + "_moji_vui", Results, new(0, 350, 0), Vector3.One);
        SoundManager.Instance?.PlaySe((16 + (int)grade).ToString());
    }

    /// <summary>Nothing was thrown: the referee whistles.</summary>
    public void PlayTimeOver()
    {
        EffectManager.Instance?.EffectPlay("timeOver_moji_vui", Results, new(0, 350, 0), Vector3.One);
        SoundManager.Instance?.PlaySe("Battle_Whistle");
    }

    /// <summary>The thrown card has arrived.</summary>
    public void Hit()
    {
        Tweens.Kill(Group.Transform, complete: true);
        Tweens.Sequence(Group.Transform).Append(Group.Transform.ScaleTo(1.07f, 0.06)).Append(Group.Transform.ScaleTo(1, 0.12));
    }
}
