/*
 * Decides how item icons look. All maps icon names to a tile and a thing to paint on it, and
 * ForKind gives a look by item type for icons that aren't in the table. The things are delegates,
 * so the table holds no finished pictures, and drawings are fetched only when an item is painted.
 * The small helpers below build the entries and choose how much of the tile the thing takes.
 */
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content;

static class ItemLooks
{
    /// <summary>
    /// Must stay above All, whose initialiser reads it, since static fields are set in the order of
    /// the text. The order of the ranks counts as well: check-in boosters take those before Star,
    /// Bronze to Black, while limit breaks take all eight.
    /// </summary>
    static readonly ITEM_RANK_COLOR[] armbands =
        [ITEM_RANK_COLOR.Bronze, ITEM_RANK_COLOR.Silver, ITEM_RANK_COLOR.Gold, ITEM_RANK_COLOR.Platinum, ITEM_RANK_COLOR.Black, ITEM_RANK_COLOR.Star, ITEM_RANK_COLOR.Rainbow, ITEM_RANK_COLOR.Universe];

    /// <summary>
    /// An icon listed twice makes the constructor throw, and the class can't be used then. Entries
    /// made with Of fill 0.7 of the tile, the others the default 0.78.
    /// </summary>
    public static readonly Dictionary<string, ItemLook> All = new(
    [
        Of("Icon_ItemZC", ItemLook.Common, Art("coin-free")),
        Of("Icon_ItemuZC_256", ItemLook.Common, Art("coin-free")),
        Of("Icon_ItemZR", ItemLook.Set, Art("coin-paid")),
        Of("Icon_HighEnergyRed", ItemLook.Common, Card(POWER_TYPE.Red)),
        Of("Icon_HighEnergyBlue", ItemLook.Common, Card(POWER_TYPE.Blue)),
        Of("Icon_HighEnergyYellow", ItemLook.Common, Card(POWER_TYPE.Yellow)),
        Of("Set_Energy", ItemLook.Set, EnergySet),
        new("Set_Invitation", new(ItemLook.Set, Art("items/InvitationTicketB"))),
        new("Icon_Emblem", new(ItemLook.Set, Art("laurel"))),

        .. Objects(ItemLook.Common,
            "Icon_EnergyBall", "Icon_EasySpike", "Icon_Heart", "Icon_TimeWatch", "Icon_EliteSupporter", "Icon_ExpBoost", "Icon_MotivationCandy", "Icon_ZoneCandy", "Icon_MovingCandy",
            "Icon_SkillNoteRed", "Icon_SkillNoteBlue", "Icon_SkillNoteYellow", "Icon_PositionNoteFW", "Icon_PositionNoteMF", "Icon_PositionNoteDF",
            "Icon_BagS", "Icon_BagL", "Icon_FriendExtension", "Icon_TeamExtension"),
        .. Objects(ItemLook.Ticket,
            "Icon_RevengeTicket", "Icon_CheckinPass", "Icon_StadiumTicket", "Icon_NameTicket",
            "Icon_InvitationTicketD", "Icon_InvitationTicketC", "Icon_InvitationTicketB", "Icon_InvitationTicketA", "Icon_InvitationTicketS"),
        .. Objects(ItemLook.Set, "Icon_CpBooster", "Set_Training", "Set_Singing", "Set_RainyDay"),
        .. armbands.SelectMany(rank => Objects(BoosterRank.Tile(rank), "Icon_LimitBreak" + rank)),
        .. armbands.TakeWhile(rank => rank != ITEM_RANK_COLOR.Star).SelectMany(rank => Objects(BoosterRank.Tile(rank), "Icon_CheckinBooster" + rank))
    ]);

    /// <summary>
    /// The icons looked up here must stay in All, or the indexer throws. Types without a case of
    /// their own get the closed present.
    /// </summary>
    public static ItemLook ForKind(ITEM_TYPE type) => type switch
    {
        ITEM_TYPE.NormalBall or ITEM_TYPE.HighEngy => All["Icon_EnergyBall"],
        ITEM_TYPE.CheckinBooster => All["Icon_CheckinBoosterBronze"],
        ITEM_TYPE.InvitationTicket or ITEM_TYPE.PackTicket or ITEM_TYPE.GSBTicket => new(ItemLook.Ticket, Art("ticket")),
        ITEM_TYPE.Pennant => new(ItemLook.Plain, ItemFlags.Plain(Palette.Turf500)),
        ITEM_TYPE.TimeWatch => All["Icon_TimeWatch"],
        _ => new(ItemLook.Common, Art("present-closed"))
    };

    static KeyValuePair<string, ItemLook> Of(string icon, Fill tile, Action<SKCanvas, SKRect> thing) => new(icon, new(tile, thing, ItemLook.FullShare));

    /// <summary>Items that have a drawing with their own name.</summary>
    static IEnumerable<KeyValuePair<string, ItemLook>> Objects(Fill tile, params string[] icons) =>
        icons.Select(icon => KeyValuePair.Create(icon, new ItemLook(tile, Art("items/" + icon.Replace("Icon_", "", StringComparison.Ordinal)))));

    /// <summary>
    /// A wrong drawing name shows up only when the item is painted, not when the table is built.
    /// </summary>
    static Action<SKCanvas, SKRect> Art(string drawing) => (canvas, area) => Drawing.Get(drawing).Paint(canvas, area);

    static Action<SKCanvas, SKRect> Card(POWER_TYPE power) => (canvas, area) => Draw.PaintEnergyCard(canvas, area, power, 1);

    static void EnergySet(SKCanvas canvas, SKRect area)
    {
        var size = area.Width * 0.72f;
        // Places a square card by its centre, as shares of the area from the middle. In an area of
        // 100 the yellow card is 79.2 wide, centred on 50, 42.
        void At(float x, float y, float scale, POWER_TYPE power) =>
            Draw.PaintEnergyCard(canvas, SKRect.Create(area.MidX + x * area.Width - size * scale / 2, area.MidY + y * area.Height - size * scale / 2, size * scale, size * scale), power, 1);
        At(-0.33f, 0.17f, 0.92f, POWER_TYPE.Red);
        At(0.33f, 0.17f, 0.92f, POWER_TYPE.Blue);
        // Last, so that the larger yellow card lies in front of the other two.
        At(0, -0.08f, 1.1f, POWER_TYPE.Yellow);
    }
}
