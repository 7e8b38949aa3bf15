using System.Numerics;

namespace Vesk.Tutorial;

/// <summary>Shows where to look or what to press: a breathing ring, and an arrow that points at it.</summary>
sealed class Emphasis : Component
{
    const float Bounce = 26, Reach = 90;

    public required TweenableUI Panel { get; init; }
    public required Image Circle { get; init; }
    public required Image Arrow { get; init; }

    /// <summary>In which the arrow bounces.</summary>
    public required Vector2 Way { get; init; }

    /// <summary>Lies over the middle of what it marks, a little larger.</summary>
    /// <param name="fromBelow">Where there is no room above it.</param>
    public static Emphasis Build(float width, float height, bool fromBelow = false)
    {
        var way = fromBelow ? -1 : 1;
        var circle = Ui.Picture(Draw.Halo()).Pin(Corner.Middle, 0, 0, width, height);
        var arrow = Ui.Picture(Draw.Disc(fromBelow ? Icons.Up : Icons.Down, Palette.Ink800, Palette.Chalk0, 6)).Pin(Corner.Middle, 0, (height / 2 + Reach) * way, 108, 108);
        var panel = Ui.Panel("Emphasis", PanelMotion.Fade, circle.Actor, arrow.Actor);
        return panel.Actor.Add(new Emphasis { Panel = panel, Circle = circle, Arrow = arrow, Way = new(0, Bounce * way) });
    }

    protected override void Start()
    {
        Circle.Transform.ScaleTo(1.06f, 0.4).Loop(kind: LoopKind.BackAndForth);
        Arrow.Rect.AnchoredMoveTo(Arrow.Rect.AnchoredPosition + Way, 0.3).Loop(kind: LoopKind.BackAndForth);
    }
}
