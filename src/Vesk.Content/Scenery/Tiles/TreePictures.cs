/*
 * Draws a picture of each kind of tree into one texture, and tells where each lies and how wide it
 * is to be shown. The number of a kind in the enum is its place in the grid, for painting and for
 * PlaceOf alike. Painting happens once, when Texture is first read. Each tree is drawn in the
 * pixels of its own cell, from the trunk to the crown on top of it.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Vesk.Content.Scenery;

/// <summary>
/// The order sets the cells, row by row: Birch is 5, so it lies in column 1 of row 1. The eight
/// kinds fill the grid, and another one needs another row.
/// </summary>
enum TreeKind
{
    Round,
    Oak,
    Poplar,
    Fir,
    Blossom,
    Birch,
    Bush,
    Copper
}

/// <summary>All kinds of trees side by side in one texture.</summary>
static class TreePictures
{
    /// <summary>
    /// Cell is in pixels. The coordinates in the painting methods are written for 128 and don't
    /// follow if it changes.
    /// </summary>
    const int Cell = 128, Columns = 4, Rows = 2;

    static readonly Lazy<Texture> texture = new(static () =>
        Texture.From(SkiaPictures.Draw(new(Cell * Columns, Cell * Rows), Paint)));

    public static Texture Texture => texture.Value;

    /// <summary>Width for a height of 1.</summary>
    public static float WidthOf(TreeKind kind) => kind switch { TreeKind.Poplar => 0.5f, TreeKind.Fir => 0.66f, TreeKind.Bush => 1.25f, _ => 1 };

    /// <summary>Where a kind lies on the texture: its upper left corner and its size.</summary>
    public static (Vector2 Corner, Vector2 Size) PlaceOf(TreeKind kind)
    {
        // Birch has the corner (1, 1) and a cell of 0.25 by 0.5. With the rim cut off it starts at
        // (0.255, 0.51) and measures 0.24 by 0.48.
        var corner = new Vector2((int)kind % Columns, (int)kind / Columns);
        var size = new Vector2(1f / Columns, 1f / Rows);
        // Neighbours don't show through at the rim.
        return ((corner + new Vector2(0.02f)) * size, size * 0.96f);
    }

    static void Paint(SKCanvas canvas, SKRect area)
    {
        foreach (var kind in Enum.GetValues<TreeKind>())
        {
            canvas.Save();
            canvas.Translate(area.Left + (int)kind % Columns * Cell, area.Top + (int)kind / Columns * Cell);
            // Whatever reaches over the cell is cut off, or it would show up in the neighbour's
            // picture.
            canvas.ClipRect(new(0, 0, Cell, Cell));
            Paint(canvas, kind);
            canvas.Restore();
        }
    }

    static void Paint(SKCanvas canvas, TreeKind kind)
    {
        var (low, middle, high) = ColorsOf(kind);
        // The trunk comes first, so that the crown covers its upper end.
        if (kind != TreeKind.Bush) canvas.Fill(new SKRect(58, 92, 70, 126), 3, Color.Hex(kind == TreeKind.Birch ? "E9E6DA" : "9A6B4B"));
        switch (kind)
        {
            case TreeKind.Poplar:
                // As wide as its cell: WidthOf makes it slim.
                Blob(canvas, low, middle, high, (64, 60, 52, 56));
                break;
            case TreeKind.Fir:
                // From the lowest row to the top, so each row overlaps the one below it.
                for (var i = 2; i >= 0; i--) Cone(canvas, i, low, middle);
                break;
            case TreeKind.Bush:
                Blob(canvas, low, middle, high, (36, 92, 30, 30), (92, 94, 30, 28), (64, 78, 36, 40));
                break;
            case TreeKind.Oak:
                Blob(canvas, low, middle, high, (34, 66, 30, 28), (94, 66, 30, 28), (64, 78, 34, 24), (64, 40, 42, 36));
                break;
            default:
                // Round, Blossom, Birch and Copper share this shape and differ in their colours.
                Blob(canvas, low, middle, high, (40, 70, 32, 30), (88, 70, 32, 30), (64, 46, 46, 42));
                break;
        }
    }

    /// <summary>Round crowns: dark below, a lighter body moved towards the light, a cap of light.</summary>
    static void Blob(SKCanvas canvas, Color low, Color middle, Color high, params ReadOnlySpan<(float X, float Y, float Width, float Height)> crowns)
    {
        // Width and height are radii. All dark ovals come before the lighter ones, or the shadow
        // of one crown would lie over the light of another.
        foreach (var (x, y, width, height) in crowns) Oval(canvas, x, y, width, height, low);
        foreach (var (x, y, width, height) in crowns) Oval(canvas, x - width * 0.1f, y - height * 0.14f, width * 0.86f, height * 0.82f, middle);
        // Only the last crown gets the cap, so the topmost has to be listed last. There must be at
        // least one.
        var (capX, capY, capWidth, capHeight) = crowns[^1];
        Oval(canvas, capX - capWidth * 0.28f, capY - capHeight * 0.42f, capWidth * 0.42f, capHeight * 0.32f, high);
    }

    static void Cone(SKCanvas canvas, int row, Color low, Color middle)
    {
        // Rows start 28 pixels apart but are 52 high, so they overlap by 24. The lowest reaches
        // from x = 10 to 118 and still fits its cell.
        float top = 4 + row * 28, bottom = top + 52, half = 26 + row * 14;
        using var all = Strokes.Polygon(new(64, top), new(64 + half, bottom), new(64 - half, bottom));
        // The lit part shares the tip and the left foot, and ends a quarter of the way from the
        // middle to the right foot.
        using var lit = Strokes.Polygon(new(64, top), new(64 + half * 0.25f, bottom), new(64 - half, bottom));
        canvas.Fill(all, low);
        canvas.Fill(lit, middle);
    }

    static void Oval(SKCanvas canvas, float x, float y, float width, float height, Color color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color.ToSk() };
        canvas.DrawOval(x, y, width, height, paint);
    }

    /// <summary>
    /// The shadow, the body and the cap of light. A fir has no cap, so its third colour isn't
    /// drawn.
    /// </summary>
    static (Color, Color, Color) ColorsOf(TreeKind kind) => kind switch
    {
        TreeKind.Oak => (Color.Hex("1F7F56"), Color.Hex("35A468"), Color.Hex("6CCB86")),
        TreeKind.Poplar => (Color.Hex("1C8058"), Color.Hex("2FA36A"), Color.Hex("63C687")),
        TreeKind.Fir => (Color.Hex("17694F"), Color.Hex("2A8C64"), Color.Hex("2A8C64")),
        TreeKind.Blossom => (Color.Hex("D97F9F"), Color.Hex("F4A9BF"), Color.Hex("FFD3DE")),
        TreeKind.Birch => (Color.Hex("5FA850"), Color.Hex("8CCB62"), Color.Hex("BCE58A")),
        TreeKind.Copper => (Color.Hex("C66A2E"), Color.Hex("EC9444"), Color.Hex("FFC278")),
        _ => (Color.Hex("258F5B"), Color.Hex("45B872"), Color.Hex("80D995"))
    };
}
