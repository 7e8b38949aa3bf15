using System.Numerics;

namespace Vesk.Stadium;

/// <summary>A part of the screen that slides out by its own size, and back to where it was placed.</summary>
public sealed class StadiumMenuTween : Component
{
    const float MoveSeconds = 0.5f;

    Vector2? rest;
    Tween? move;

    /// <summary>Which way it leaves: (0, 1) is up.</summary>
    public required Vector2 Way { get; init; }

    Vector2 Rest => rest ??= Rect.AnchoredPosition;

    /// <summary>Slides it out.</summary>
    public Task Open() => Slide(Rest + Way * new Vector2(Rect.Width, Rect.Height));

    /// <summary>Slides it back.</summary>
    public Task Close() => Slide(Rest);

    Task Slide(Vector2 to)
    {
        move?.Kill();
        move = Tweens.Value(Rect, () => Rect.AnchoredPosition, place => Rect.AnchoredPosition = place, to, MoveSeconds).Ease(Ease.OutExpo);
        return move.Over;
    }
}
