using System.Numerics;

namespace Vesk.Map;

/// <summary>The joystick that steers the user's figure while a candy lets it walk without the device.</summary>
sealed class MapMovingController : Component, IPointerDown, IDrag, IPointerUp
{
    const float Size = 280;

    public required Image Stick { get; init; }

    /// <summary>Seen on the screen: x right, y up, at most 1 long; zero while nobody holds it.</summary>
    public Vector2 InputDirection { get; private set; }

    public static MapMovingController Build()
    {
        var back = Ui.Picture(Draw.StickBase(), takesTouches: true);
        back.Rect.SizeDelta = new(Size);
        var stick = Ui.Picture(Draw.Stick());
        stick.Rect.SizeDelta = new(Size * 0.44f);
        stick.On(back);
        back.Actor.Name = "Joystick";
        return back.Actor.Add(new MapMovingController { Stick = stick });
    }

    public void OnPointerDown(PointerEvent e) => OnDrag(e);

    public void OnDrag(PointerEvent e)
    {
        var direction = e.PlaceIn(Rect) / (Size / 2);
        InputDirection = direction.LengthSquared() > 1 ? Vector2.Normalize(direction) : direction;
        Stick.Rect.AnchoredPosition = InputDirection * Size / 2.5f;
    }

    public void OnPointerUp(PointerEvent e) => Center();

    /// <summary>A paused game may miss the finger's release.</summary>
    protected override void OnPause(bool paused) => Center();

    protected override void OnDisable() => Center();

    void Center() => (InputDirection, Stick.Rect.AnchoredPosition) = (Vector2.Zero, Vector2.Zero);
}
