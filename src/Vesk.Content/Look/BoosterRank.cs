/*
 * Holds a metal fill and a tile fill for each rank, which Metal and Tile look up, with a plain
 * colour for a rank that isn't in the table.
 */
using Kiln;
using Vesk.Contract;

namespace Vesk.Content;

/// <summary>The eight grades of boosters and armbands.</summary>
static class BoosterRank
{
    /// <summary>
    /// Rainbow and Universe have the same metal, so only their tiles tell them apart.
    /// </summary>
    static readonly Dictionary<ITEM_RANK_COLOR, (Fill Metal, Fill Tile)> ranks = new()
    {
        [ITEM_RANK_COLOR.Bronze] = (Color.Hex("A85F2C"), Down("F6DCC8", "DDA679")),
        [ITEM_RANK_COLOR.Silver] = (Color.Hex("6F8792"), Down("F0F4F6", "C6D3D9")),
        [ITEM_RANK_COLOR.Gold] = (Color.Hex("B47A00"), Down("FFF0BD", "F6C955")),
        [ITEM_RANK_COLOR.Platinum] = (Color.Hex("1C6154"), Down("DFF5EF", "A5DACB")),
        [ITEM_RANK_COLOR.Black] = (Color.Hex("0B1A18"), Down("8A9B95", "3E4F4A")),
        [ITEM_RANK_COLOR.Star] = (Color.Hex("6A3FE0"), Down("E6DCFF", "B9A2F6")),
        [ITEM_RANK_COLOR.Rainbow] = (Palette.Prism, Fill.Across(10, [Color.Hex("BFE8D3"), Color.Hex("C3DAFF"), Color.Hex("DCCBFF"), Color.Hex("FBC7DE")])),
        [ITEM_RANK_COLOR.Universe] = (Palette.Prism, Down("124B41", "041C18"))
    };

    /// <summary>
    /// A missing rank gets dark ink instead of an exception.
    /// </summary>
    public static Fill Metal(ITEM_RANK_COLOR rank) => ranks.TryGetValue(rank, out var fills) ? fills.Metal : Palette.Ink600;

    /// <summary>
    /// Falls back to light chalk, on which the ink from Metal stays visible.
    /// </summary>
    public static Fill Tile(ITEM_RANK_COLOR rank) => ranks.TryGetValue(rank, out var fills) ? fills.Tile : Palette.Chalk100;

    static Fill Down(string top, string bottom) => Fill.Down(Color.Hex(top), Color.Hex(bottom));
}
