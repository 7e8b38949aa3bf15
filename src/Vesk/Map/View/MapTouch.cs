using System.Numerics;

namespace Vesk.Map;

/// <summary>What fingers and mouse do to the map itself. Whatever lies over it keeps its own touches.</summary>
sealed class MapTouch : Component, IScrollWheel
{
    /// <summary>How many things the keyboard can reach at a time.</summary>
    const int MostTargets = 8;

    /// <summary>How far from its start a tap may end, however long it took, in canvas units.</summary>
    const float LongestSlip = 22;

    /// <summary>Seconds for which a tap may move if it slips further, or if there are two fingers.</summary>
    const double MostMoving = 0.2;

    /// <summary>A slow pointer pauses between two pixels. Such a pause counts as moving, but only up to this many seconds.</summary>
    const double LongestPause = 0.1;

    readonly TapGesture tap = new();
    readonly TransformGesture drag = new();
    readonly TransformGesture anyMove = new() { Threshold = 0 };

    /// <summary>Where the current press began to move.</summary>
    Vector2 start;

    /// <summary>Seconds for which it has moved.</summary>
    double moving;

    bool hasPinched;

    (double Game, DateTime Clock) lastMove;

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
        canvas.Actor.Add(touch.anyMove);
        for (var i = 0; i < MostTargets; i++) MapTarget.Build(touch, i);
        return canvas;
    }

    public void OnScrollWheel(PointerEvent e) => Orbit.Wheel(e.Wheel.Y);

    protected override void Awake()
    {
        // A drag that has started is still running here, since it ends after the tap.
        tap.Tapped = () =>
        {
            if (!drag.IsRunning || moving <= MostMoving || !hasPinched && HasHardlySlipped) Tapped?.Invoke(tap.Place);
        };
        anyMove.Started = () => (start, hasPinched, moving, lastMove) = (anyMove.Place - anyMove.Delta, false, 0, (Time.UnscaledNow, Time.UtcNow));
        anyMove.Changed = CountMove;
        drag.Changed = () =>
        {
            if (drag.Scale != 1)
            {
                hasPinched = true;
                Orbit.Pinch(drag.Scale);
            }
            else (Dragged ?? Orbit.Drag)(drag.Place - drag.Delta, drag.Place);
        };
    }

    bool HasHardlySlipped => Vector2.Distance(start, tap.Place) <= LongestSlip * ScreenUnits.PixelsPerUnit;

    /// <summary>On a slow screen, game time falls behind the clock.</summary>
    void CountMove()
    {
        var now = (Game: Time.UnscaledNow, Clock: Time.UtcNow);
        moving += Math.Min(LongestPause, Math.Max(now.Game - lastMove.Game, (now.Clock - lastMove.Clock).TotalSeconds));
        lastMove = now;
    }
}
