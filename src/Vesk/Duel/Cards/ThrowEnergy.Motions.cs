using System.Numerics;

namespace Vesk.Duel;

/// <content>The card's actions with their motions. Sounds are played by the table.</content>
public sealed partial class ThrowEnergy
{
    const float DealSeconds = 0.2f, HomeSeconds = 0.2f, SlideSeconds = 0.08f, DiscardSeconds = 0.2f;

    /// <summary>Appears in its place and can be touched at once.</summary>
    public void Deal(POWER_TYPE type, int level, int levelMax, double delay)
    {
        KillMotions();
        Actor.ActiveSelf = true;
        (State, Type, LevelMax) = (CardState.Wait, type, levelMax);
        (SelectDisable, ReloadDisable, HoldDisable, OverlapDisable) = (false, false, false, false);
        SetLevel(level);
        Position = Home;
        SetTint(CardTint.Normal);
        Appear(delay);
    }

    /// <summary>Scales the card up in place.</summary>
    public void Appear(double delay)
    {
        Body.Transform.LocalScale = Vector3.Zero;
        Body.Transform.ScaleTo(1, DealSeconds).Ease(Ease.OutBack).Delay(delay);
    }

    public void Take()
    {
        Tweens.Kill(Rect);
        State = CardState.Held;
        // In front of its neighbours.
        Actor.SiblingIndex = int.MaxValue;
        Number.Rect.AnchoredPosition = -NumberPlace;
        ShowPop();
    }

    public void GoHome()
    {
        Leave();
        State = CardState.ToHome;
        Rect.AnchoredMoveTo(Home, HomeSeconds).OnComplete(() => State = CardState.Wait);
    }

    /// <summary>Takes the place of the card that it was stacked onto.</summary>
    public void Stack(int levels)
    {
        Leave();
        State = CardState.Wait;
        SetLevel(Level + levels);
        Rect.AnchoredMoveTo(Home, SlideSeconds);
        ShowGrowth();
    }

    public void Discard()
    {
        Leave();
        State = CardState.Discarded;
        Rect.AnchoredMoveTo(Position - new Vector2(0, 100), DiscardSeconds);
        Body.Transform.ScaleTo(new Vector3(1, 0, 1), DiscardSeconds).OnComplete(PutAway);
    }

    /// <summary>Flies up and then into the timing circle.</summary>
    public void Throw(Vector2 flick, Vector2 target, Action landed)
    {
        const float up = 0.3f, flight = 0.5f, shrinking = 1.5f;
        Leave();
        State = CardState.Thrown;
        var start = Position;
        // Letting go without a flick also throws.
        var peak = start + new Vector2(flick.X * 0.8f, MathF.Max(240, flick.Y * 0.8f));
        var bend = peak + (target - peak) * 0.3f;
        Tweens.Play(Rect, up, share => Position = Vector2.Lerp(start, peak, share));
        Tweens.Play(Rect, flight, share => Position = Vector2.Lerp(Vector2.Lerp(peak, bend, share), Vector2.Lerp(bend, target, share), share)).Delay(up).OnComplete(landed);
        Body.Transform.ScaleTo(0, shrinking).Ease(Ease.InOutBack);
    }

    /// <summary>Hides it and returns it to the pool.</summary>
    public void PutAway()
    {
        KillMotions();
        State = CardState.Pooled;
        Actor.ActiveSelf = false;
    }

    void Leave()
    {
        Tweens.Kill(Rect);
        SetHold(0);
        StretchTo(null);
        Number.Rect.AnchoredPosition = NumberPlace;
    }

    void KillMotions()
    {
        Leave();
        foreach (var part in new[] { Body.Transform, Skin.Transform, Face.Transform, Pop.Transform, Flash.Transform }) Tweens.Kill(part, complete: true);
    }
}
