using System.Numerics;

namespace Vesk.Map;

/// <summary>
/// Lets the Tab key reach something on the map that can be tapped. It lies over that thing on the screen, so pressing it from the
/// keyboard taps the map there.
/// </summary>
sealed class MapTarget : Component, IFocusable
{
    const float Width = 150, Height = 190, Middle = 4;

    Component? thing;

    public required MapTouch Touch { get; init; }

    /// <summary>What is pressed goes on to the map below it.</summary>
    public required Image Area { get; init; }

    /// <summary>Which of the things that can be tapped.</summary>
    public required int Number { get; init; }

    bool IFocusable.IsFocusable
    {
        get
        {
            var marked = KeyFocus.Last as MapTarget;
            if (marked != this) thing = Touch.Targets().Where(other => other != marked?.thing).ElementAtOrDefault(Number);
            return Area.TakesTouches = Follow();
        }
    }

    public static void Build(MapTouch touch, int number)
    {
        var area = Ui.Picture(null).Pin(Corner.Middle, 0, 0, Width, Height);
        area.Actor.Add(new MapTarget { Touch = touch, Area = area, Number = number });
        area.Actor.SetParent(touch.Actor);
    }

    protected override void LateUpdate()
    {
        if (KeyFocus.Last == this && !Follow()) KeyFocus.Set(null);
    }

    /// <returns>False if it has gone, or can't be tapped any more.</returns>
    bool Follow()
    {
        if (!thing.IsAlive() || !Touch.Targets().Contains(thing)) return false;
        var place = Touch.Orbit.MainCamera.WorldToScreen(thing!.Transform.Position + new Vector3(0, Middle, 0));
        Rect.AnchoredPosition = Touch.Rect.FromScreen(new(place.X, place.Y)) - Touch.Rect.Bounds.Center;
        return place.Z > 0;
    }
}
