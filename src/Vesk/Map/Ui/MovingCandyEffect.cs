using System.Numerics;
using Vesk.Effects;

namespace Vesk.Map;

/// <summary>Shows what a moving candy brings (the joystick, the warp button) with a burst, and hides it when the candy ends.</summary>
sealed class MovingCandyEffect : Component
{
    const string Burst = "Eff_UseItem_2D";

    /// <summary>Width that the burst surrounds at scale 1.</summary>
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

    /// <summary>Called every frame; reacts only when the state changes.</summary>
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
