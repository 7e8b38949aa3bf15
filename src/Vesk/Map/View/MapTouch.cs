using System.Numerics;

namespace Vesk.Map;

/// <summary>What fingers and mouse do to the map itself. Whatever lies over it keeps its own touches.</summary>
sealed class MapTouch : Component, IScrollWheel
{
    /// <summary>How many things the keyboard can reach at a time.</summary>
    const int MostTargets = 8;

    readonly TapGesture tap = new();
    readonly TransformGesture drag = new();

    public required ZRMapOrbit Orbit { get; init; }

    /// <summary>A place of the screen was tapped.</summary>
    public Action<Vector2>? Tapped { get; set; }

    /// <summary>The things that lead on when tapped.</summary>
    public Func<IEnumerable<Component>> Targets { get; set; } = static () => [];

    /// <summary>If set, takes the drags (from one point to the next) instead of the view.</summary>
    public Action<Vector2, Vector2>? Dragged { get; set; }

    public static Canvas Build(ZRMapOrbit orbit)
    {
        var canvas = Ui.Canvas("MapTouch", CanvasOrder.BackUi, fillsScreen: true);
        var touch = canvas.Actor.Add(new MapTouch { Orbit = orbit });
        canvas.Actor.Add(touch.tap);
        canvas.Actor.Add(touch.drag);
        for (var i = 0; i < MostTargets; i++) MapTarget.Build(touch, i);
        return canvas;
    }

    public void OnScrollWheel(PointerEvent e) => Orbit.Wheel(e.Wheel.Y);

    protected override void Awake()
    {
        tap.Tapped = () => Tapped?.Invoke(tap.Place);
        drag.Changed = () =>
        {
            if (drag.Scale != 1) Orbit.Pinch(drag.Scale);
            else (Dragged ?? Orbit.Drag)(drag.Place - drag.Delta, drag.Place);
        };
    }
}
