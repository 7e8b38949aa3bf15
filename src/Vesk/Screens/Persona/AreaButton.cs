/*
 * Layers a cursor, a plate, a globe and a name into one button. Build leaves it unchosen and
 * without a place, so Place must follow, which sizes the globe and the name by the button's
 * height. Setting IsChosen restyles this button alone; the caller has to clear the one chosen
 * before.
 */
using System.Numerics;

namespace Vesk;

/// <summary>A globe on a plate, for a part of the world.</summary>
public sealed class AreaButton : Component
{
    public required ASSOCIATION_AREA Area { get; init; }
    public required SimplePressButtonPane SelectButton { get; init; }
    public required Image Plate { get; init; }
    public required Image Globe { get; init; }
    public required Label Label { get; init; }

    /// <summary>The edge and arrow that mark the chosen area.</summary>
    public required Actor Cursor { get; init; }

    /// <summary>Its countries are being shown.</summary>
    public bool IsChosen
    {
        get;
        set
        {
            field = value;
            Cursor.ActiveSelf = value;
            Plate.Picture = Draw.Plate(value ? Palette.Ink800 : Palette.Chalk0, 34);
            Globe.Picture = Draw.Globe(Area, value);
            Label.Color = value ? Palette.TextOnDark : Palette.TextOnLight;
        }
    }

    public void Place(Vector2 corner, Vector2 size)
    {
        const float edge = 34, foot = 8;
        // At a height of 200 the globe is 122 high and starts 16 below the top, so it ends at 138,
        // where the name begins.
        var (globe, top) = (size.Y * 0.61f, size.Y * 0.69f);
        this.At(corner.X, corner.Y, size.X, size.Y);
        Globe.Pin(Corner.Top, 0, size.Y * -0.08f, globe, globe);
        // The plate is slanted, so its middle is further left towards the bottom.
        var aside = (top - foot) / 2 * TextStyles.Title.Lean;
        // The name's middle lies (top - foot) / 2 below the plate's, 65 at a height of 200. Taking
        // aside off one edge and adding it to the other shifts the name but keeps its width.
        Label.Fill(edge - aside, top, edge + aside, foot);
    }

    public static AreaButton Build(MD_AreaMaster area)
    {
        const float edge = 8, arrow = 44;
        var actor = Actor.WithRect("Area " + area.AreaId);
        var cursor = Ui.Group("Cursor").On(actor);
        var tip = Ui.Picture(Draw.Flat(Palette.Turf500, 8)).On(cursor).Pin(Corner.Right, 20, 0, arrow, arrow);
        tip.Transform.LocalRotation = Angles.ToRotation(new(0, 0, 45));
        // Reaches 8 beyond the plate, which is added later and covers all but this rim and the
        // tip.
        Ui.Picture(Draw.Plate(Palette.Turf500, 40, shadow: false)).On(cursor).Fill(-edge, -edge, -edge, -edge);
        var plate = Ui.Picture(null, takesTouches: true).On(actor).Fill();
        var globe = Ui.Picture(null).On(actor);
        var style = TextStyles.Row.Centered() with { Size = 46, MinSize = 28, Wraps = true, MaxLines = 2, LineHeight = 0.98f };
        var label = Ui.Text(style, area.Names.ToLString()).On(actor);
        var button = actor.Add(new SimplePressButtonPane { Motion = { IsPunch = true, ClickScale = 1.04f } });
        // IsChosen comes last because its setter already uses Area, Plate, Globe, Label and
        // Cursor.
        return actor.Add(new AreaButton { Area = area.AreaId, SelectButton = button, Plate = plate, Globe = globe, Label = label, Cursor = cursor, IsChosen = false });
    }
}
