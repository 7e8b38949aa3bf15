/*
 * Builds the cells for lists of footballers and the strip that sets an item's count against its
 * need. Each builder lays out pictures and texts that are still empty and hands them to a
 * component, which fills them later: through SetUp in the two cells, through the Change methods in
 * the strip. In both cells the touch area for a release is added last, so it lies above the rest
 * of the card.
 */
namespace Vesk;

public static partial class Ui
{
    /// <summary>A cell of a list in three columns: 320 x 390.</summary>
    public static FriendParentUI FriendParent()
    {
        var window = PlayerBustShot();
        return window.Actor.Add(new FriendParentUI
        {
            Window = window,
            Hearts = Chip(Draw.Icon(Icons.Heart, 60, Palette.Flare500, Palette.Flare500), "", 48).On(window.Card).Pin(Corner.TopRight, -4, 14),
            LongPressButton = window.Button,
            SelectButton = SelectButton(window.Card),
            Card = window.Card,
            Portrait = window.Portrait,
            Mark = window.Mark
        });
    }

    /// <summary>A cell of a list in three columns: 320 x 672.</summary>
    public static FriendMaster FriendMaster()
    {
        const float pictureHeight = 526;
        var (card, button, ground) = PersonCard(672, pictureHeight);
        var body = Picture(null).On(ground).Pin(Corner.Bottom, 0, 8, 250, 500);
        var position = Picture(null).On(card).Pin(Corner.TopLeft, 12, -14, 92, 52);
        position.KeepsAspect = true;
        // Has no place yet, as FriendMaster.Fill pins it at the size of the rank picture it draws.
        var rank = Picture(null).On(card);
        // Measured from the card's top, -526 + 76 = -450, so the heart moves along if
        // pictureHeight changes.
        var heart = Heart(0).On(card).Pin(Corner.TopRight, -10, -pictureHeight + 76);
        var cp = Text(TextStyles.NumberM.Left() with { Size = 52, Wraps = false }, "").On(card).Pin(Corner.BottomLeft, 20, 56, 170, 64);
        var most = Text(TextStyles.Chip.Right() with { Size = 32, Wraps = false }, "", Palette.TextOnLightSecond).On(card).Pin(Corner.BottomRight, -20, 60, 130, 44);
        var gauge = Meter("Cp", 0, 280, 18, share => Draw.Gauge(share)).On(card).Pin(Corner.Bottom, 0, 24);
        var mark = Picture(null).On(card).Pin(Corner.TopRight, -12, -12, 68, 68);
        return card.Actor.Add(new FriendMaster
        {
            LongPressButton = button,
            SelectButton = SelectButton(card),
            Card = card,
            Portrait = body,
            Mark = mark,
            PositionMark = position,
            Rank = rank,
            FriendShipLevel = heart,
            NowCP = cp,
            MaxCP = most,
            CpGauge = gauge
        });
    }

    /// <summary>For dialogs: 828 x 236.</summary>
    public static MyFriendItemIcon NeededItem()
    {
        var strip = Picture(Draw.Strip(30));
        strip.Rect.SizeDelta = new(DialogParts.Width, 236);
        var icon = Picture(null).On(strip).Pin(Corner.Left, 24, 0, 160, 160);
        var name = Text(TextStyles.Row.Left().InOneLine() with { Size = 40 }, "").On(strip).At(214, 24, DialogParts.Width - 240, 52);
        // Both columns are 270 wide, from 214 to 484 and from 536 to 806 on a strip of 828, with
        // the dividing line at 498 between them.
        var held = Stat(GameText.GetText("Label_Common_Have"), "").On(strip).Pin(Corner.BottomLeft, 214, 20, 270);
        Picture(Draw.Flat(Palette.Chalk200)).On(strip).Pin(Corner.BottomLeft, 498, 28, 3, 96);
        var needed = Stat(GameText.GetText("Label_Common_Needed"), "").On(strip).Pin(Corner.BottomLeft, 536, 20, 270);
        return strip.Actor.Add(new MyFriendItemIcon { Icon = icon, ItemName = name, CountText = held.Value, NecessaryText = needed.Value });
    }

    /// <summary>
    /// Has no picture but takes touches over the whole card, so that presses during a release land
    /// here and not on the long-press button below. FriendCell.Show switches its actor with
    /// DeleteMode.
    /// </summary>
    static SimplePressButtonPane SelectButton(Image card) =>
        Picture(null, takesTouches: true).On(card).Fill().Actor.Add(new SimplePressButtonPane());
}
