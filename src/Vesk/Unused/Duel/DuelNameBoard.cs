using System.Numerics;

namespace Vesk.Duel;

/// <summary>Level and name over somebody on the field, while he is in the picture and near enough for it.</summary>
public sealed class DuelNameBoard : Component
{
    const float Nearest = 2.2f, Farthest = 10;

    Camera? camera;
    Vector3 offset;

    public required Canvas Canvas { get; init; }
    public required Actor Plate { get; init; }
    public required Label Level { get; init; }
    public required Label Name { get; init; }

    public static DuelNameBoard Build()
    {
        var canvas = Ui.Canvas("NameBoard", 0, fillsScreen: true);
        var plate = Ui.Picture(Draw.Chip()).On(canvas).Pin(Corner.Middle, 0, 0, 320, 72);
        var level = Ui.Text(TextStyles.Chip.Centered() with { Size = 34, Wraps = false }, "", Palette.TextOnDarkAccent).On(plate).Pin(Corner.Left, 18, 0, 64, 60);
        var name = Ui.Text(TextStyles.Chip.Left().InOneLine() with { Size = 36 }, "", Palette.TextOnDark).On(plate).Fill(90, 6, 18, 6);
        return canvas.Actor.Add(new DuelNameBoard { Canvas = canvas, Plate = plate.Actor, Level = level, Name = name });
    }

    /// <param name="parent">It follows him, and goes with him.</param>
    /// <param name="offset">In metres, from his feet.</param>
    /// <param name="order">See <see cref="CanvasOrder"/>.</param>
    public void Setup(DuelPlayerData player, Actor parent, Camera camera, Vector3 offset, int order)
    {
        (this.camera, this.offset, Canvas.Order) = (camera, offset, order);
        Actor.SetParent(parent);
        Level.Text = player.Lv.Show();
        Name.SetText(player.Name);
        Actor.ActiveSelf = true;
        LateUpdate();
    }

    protected override void LateUpdate()
    {
        if (camera == null || Actor.Parent is not { } target) return;
        var feet = target.Transform.Position;
        Plate.ActiveSelf = camera.WorldToViewport(feet) is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: > 0 } && Vector3.Distance(camera.Transform.Position, feet) is >= Nearest and <= Farthest;
        var place = camera.WorldToScreen(feet + offset);
        Plate.Rect.AnchoredPosition = Rect.FromScreen(new(place.X, place.Y)) - Rect.Bounds.Center;
    }
}
