using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>What an item looks like: a thing, and the tile that it lies on.</summary>
/// <param name="Share">How much of the tile's width the thing takes.</param>
sealed record ItemLook(Fill Tile, Action<SKCanvas, SKRect> Thing, float Share = ItemLook.ObjectShare)
{
    /// <summary>For drawn objects, which keep a margin of their own.</summary>
    public const float ObjectShare = 0.78f;

    /// <summary>For what fills its square to the edge: coins, cards, boards.</summary>
    public const float FullShare = 0.7f;

    const float TileSize = 256;

    public static readonly Fill Common = TileOf("common");
    public static readonly Fill Set = TileOf("set");
    public static readonly Fill Ticket = TileOf("ticket");
    public static readonly Fill Plain = Fill.Down(Palette.Chalk0, Color.Hex("DCE6E1"));

    /// <summary>The thing without its tile, for cards and buttons that serve as one.</summary>
    public Picture Bare() => SkiaPictures.Draw(new(TileSize, TileSize), Thing);

    public Picture OnTile() => SkiaPictures.Draw(new(TileSize, TileSize), (canvas, area) =>
    {
        canvas.Fill(area, area.Width * 0.145f, Tile);
        Thing(canvas, area.Inset(area.Width * (1 - Share) / 2));
    });

    static Fill TileOf(string name) => Fill.Down(Tokens.Colors("color.itemTile." + name)[0], Tokens.Colors("color.itemTile." + name)[1]);
}
