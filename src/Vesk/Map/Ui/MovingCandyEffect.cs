using System.Numerics;
using Vesk.Effects;

namespace Vesk.Map;

/// <summary>What a moving candy brings, the joystick and the way to other stadiums, comes with a burst and goes with the candy.</summary>
sealed class MovingCandyEffect : Component
{
    const string Burst = "Eff_UseItem_2D";

    /// <summary>How large what it surrounds may be.</summary>
    const float BurstSize = 300;

    bool isShown;

    public required TweenableUI Tweenable { get; init; }

    /// <param name="content">Keeps its size.</param>
    public static MovingCandyEffect Build(Component content)
    {
        var panel = Ui.Panel("Candy").Pin(Corner.Middle, 0, 0, content.Rect.Width, content.Rect.Height);
        content.On(panel).Pin(Corner.Middle);
        return panel.Actor.Add(new MovingCandyEffect { Tweenable = panel });
    }

    /// <summary>Told in every frame; only another state moves it.</summary>
    public void Show(bool isWorking)
    {
        if (isWorking == isShown) return;
        isShown = isWorking;
        if (!isWorking)
        {
            Tweenable.Close();
            return;
        }
        Tweenable.Open();
        EffectManager.Instance?.EffectPlay(Burst, Actor, localScale: new Vector3(Rect.Width / BurstSize));
    }
}
