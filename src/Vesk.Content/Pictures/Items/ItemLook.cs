using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content;

/// <summary>What an item looks like: a thing, the tile that it lies on, and a rank in the tile's lower left corner if it has one.</summary>
/// <param name="Thing">Painted into a square in whose middle three quarters an icon's lines lie.</param>
sealed record ItemLook(Fill Tile, Action<SKCanvas, SKRect> Thing, ABILITY_ID Rank = ABILITY_ID.None)
{
    const float TileSize = 256;

    public static readonly Fill Common = TileOf("common");
    public static readonly Fill Set = TileOf("set");
    public static readonly Fill Ticket = TileOf("ticket");
    public static readonly Fill Plain = Fill.Down(Palette.Chalk0, Color.Hex("DCE6E1"));

    /// <summary>The thing alone, for cards and buttons that are its ground already.</summary>
    public Picture Bare() => SkiaPictures.Draw(new(TileSize, TileSize), Thing);

    public Picture OnTile() => SkiaPictures.Draw(new(TileSize, TileSize), (canvas, area) =>
    {
        canvas.Fill(area, area.Width * 0.145f, Tile);
        var thing = area.Inset(area.Width * 0.15f);
        if (Rank == ABILITY_ID.None)
        {
            Thing(canvas, thing);
            return;
        }
        Thing(canvas, thing.Moved(0, -area.Height * 0.065f));
        PaintCorner(canvas, area, Rank.ToString(), Palette.Rank(Rank), Palette.TextOnRank(Rank), Color.White.WithAlpha(0.6f));
    });

    /// <summary>A letter plate in the lower left corner, over whatever is there.</summary>
    public static void PaintCorner(SKCanvas canvas, SKRect tile, string letters, Fill fill, Color text, Color edge)
    {
        var height = tile.Height * 0.2f;
        var width = MathF.Max(height, Lettering.Measure(letters, height * 0.72f) + height * 0.5f);
        Draw.PaintLetterPlate(canvas, SKRect.Create(tile.Left + tile.Width * 0.07f, tile.Bottom - tile.Height * 0.06f - height, width, height), letters, 0.72f, fill, text, edge);
    }

    static Fill TileOf(string name) => Fill.Down(Tokens.Colors("color.itemTile." + name)[0], Tokens.Colors("color.itemTile." + name)[1]);
}
