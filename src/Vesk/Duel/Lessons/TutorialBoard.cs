using System.Numerics;

namespace Vesk.Duel;

/// <summary>Points at a card with an arrow and a finger showing what to do, or puts a light around anything else.</summary>
public sealed class TutorialBoard : Component
{
    const float Lift = 200, Bounce = 24, DragSeconds = 1.6f;

    static readonly Vector2 finger = new(30, -70);

    ThrowEnergy? card, target;
    Component? marked;
    float time;

    public bool IsPointing => card != null;

    /// <summary>Lies behind cards and clock while the guide shows something.</summary>
    public required TweenableUI Backdrop { get; init; }

    public required Image Arrow { get; init; }
    public required Image Finger { get; init; }
    public required Image Halo { get; init; }

    /// <param name="onto">The card to drag it onto; null to hold it.</param>
    public void PointAt(ThrowEnergy at, ThrowEnergy? onto = null)
    {
        (card, target, time) = (at, onto, 0);
        Arrow.Actor.ActiveSelf = Finger.Actor.ActiveSelf = true;
        Update();
    }

    /// <summary>Puts a light around something that isn't to be pressed, until <see cref="Hide"/>.</summary>
    public void Mark(Component thing)
    {
        (card, marked) = (null, thing);
        Halo.Actor.ActiveSelf = true;
        Update();
    }

    public void Hide()
    {
        (card, marked) = (null, null);
        Halo.Actor.ActiveSelf = false;
        Arrow.Actor.ActiveSelf = Finger.Actor.ActiveSelf = false;
    }

    protected override void Start() => Halo.FadeTo(0.3f, 0.4).Loop(kind: LoopKind.BackAndForth);

    protected override void Update()
    {
        if (marked is { } thing)
        {
            Halo.Transform.Position = thing.Transform.Position;
            Halo.Rect.SizeDelta = thing.Rect.Size + new Vector2(30);
        }
        if (card is not { } shown) return;
        time += Time.Delta;
        // A card that is already held needs no pointing at.
        var isHeld = shown.State == CardState.Held;
        Arrow.Alpha = Finger.Alpha = isHeld ? 0 : 1;
        Arrow.Rect.AnchoredPosition = shown.Position + new Vector2(0, Lift + Bounce * MathF.Sin(time * 7));
        var way = target is { } onto ? (onto.Position - shown.Position) * Ease.InOutQuad.At(time % DragSeconds / DragSeconds) : Vector2.Zero;
        Finger.Rect.AnchoredPosition = shown.Position + finger + way;
        Finger.Transform.LocalScale = new(target == null ? 1 - 0.12f * MathF.Max(0, MathF.Sin(time * 4)) : 0.9f);
    }
}
