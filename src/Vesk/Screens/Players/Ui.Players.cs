/*
 * Builds the cards that show a player in teams, lists and album pages. Each factory lays out an
 * actor with placeholders for pictures and texts, then attaches a component holding the parts that
 * have to be filled in later. PersonCard is the shared base of the bust shot and whole body cells;
 * the icon and the album cells lay out their own. A part that isn't handed to the component keeps
 * what it was given here.
 */
namespace Vesk;

public static partial class Ui
{
    /// <summary>For teams on dark cards and pitches: 200 wide, 250 high.</summary>
    /// <param name="ring">The side's colour: turf for the user's own, violet for an opponent's.</param>
    public static PlayerIconWindow PlayerIcon(Fill? ring = null, float size = 168)
    {
        // At the default size of 168 the actor measures 201.6 x 252. The face takes a square of
        // 168 at the top and the plate the lowest 87.36 (168 x 0.52), so the two overlap by 3.36.
        var actor = Actor.WithRect("PlayerIcon", rect => rect.SizeDelta = new(size * 1.2f, size * 1.5f));
        var button = actor.Add(new SimplePressButtonPane { Motion = { IsPunch = true, ClickScale = PopScale } });
        var face = Picture(Draw.Face(null, ring), takesTouches: true).On(actor).Pin(Corner.Top, 0, 0, size, size);
        var plate = Picture(null, takesTouches: true).On(actor).Pin(Corner.Bottom, 0, 0, size * PlayerIconWindow.PlateWidth, size * 0.52f);
        // The insets of 0.25 and 0.24 of the size split the plate between name and CP; change them
        // together with the plate's height of 0.52.
        var name = Text(TextStyles.ButtonS with { Size = size * 0.22f, MinSize = size * 0.13f, Wraps = true, ShrinksFirst = true, MaxLines = 2, LineHeight = 1 }, "").On(plate).Fill(8, 4, 8, size * 0.25f);
        var cp = Text(TextStyles.Chip with { Size = size * 0.22f }, "").On(plate).Fill(12, size * 0.24f, 12, 4);
        var heart = Heart(0, size * 0.44f).On(actor).Pin(Corner.TopRight, 2, -size * 0.58f);
        // Hidden until something activates it through the window's Heart.
        heart.Actor.ActiveSelf = false;
        return actor.Add(new PlayerIconWindow { Button = button, Face = face, PlayerName = name, Cp = cp, Plate = plate, Heart = heart, Ring = ring });
    }

    /// <summary>A cell of a list in three columns: 320 x 390.</summary>
    public static PlayerBustShotWindow PlayerBustShot()
    {
        const float pictureHeight = PlayerBustShotWindow.PictureHeight;
        var (card, button, ground) = PersonCard(390, pictureHeight);
        var portrait = Picture(null).On(ground).Pin(Corner.Bottom, 0, 0, pictureHeight, pictureHeight);
        var rank = Picture(null).On(card);
        var country = Picture(null).On(card).Pin(Corner.TopLeft, 0, 0, 66, 44);
        // Offsets from a top corner are negative downwards: the tag begins 56 above the picture's
        // lower edge and, being 44 high, ends 12 above it, whatever PictureHeight is.
        var count = Tag("×1", Palette.Ink800, height: 44).On(card).Pin(Corner.TopRight, -12, 56 - pictureHeight, 76, 44);
        var name = Text(TextStyles.Row.Centered() with { Size = 36, MinSize = 28, LineHeight = 1.06f, Wraps = true, ShrinksFirst = true, MaxLines = 2 }, "").On(card).Pin(Corner.Bottom, 0, 42, 296, 64);
        var cp = Text(TextStyles.Chip.Centered().InOneLine() with { Size = 30 }, "", Palette.TextOnLightSecond).On(card).Pin(Corner.Bottom, 0, 8, 296, 36);
        var mark = Picture(null).On(card).Pin(Corner.TopRight, -12, -12, 68, 68);
        return card.Actor.Add(new PlayerBustShotWindow
        {
            Button = button,
            Card = card,
            Portrait = portrait,
            Rank = rank,
            Country = country,
            Count = count,
            PlayerName = name,
            Cp = cp,
            Mark = mark
        });
    }

    /// <summary>A cell of a list in three columns: 320 x 610.</summary>
    public static PlayerWholeBodyWindow PlayerWholeBody()
    {
        // Of the 610, the ground takes 472 and leaves 138 for two rows: hearts from 78 to 124
        // above the lower edge, CP from 12 to 70.
        var (card, button, ground) = PersonCard(610, 472);
        // 8 + 456 = 464 leaves 8 free below the ground's upper edge, so the picture's height fits
        // inside the mask.
        var body = Picture(null).On(ground).Pin(Corner.Bottom, 0, 8, 228, 456);
        var position = Picture(null).On(card).Pin(Corner.TopLeft, 12, -12, 92, 52);
        position.KeepsAspect = true;
        var rank = Picture(null).On(card);
        var heart = Icon(Icons.Heart, 36, Palette.Flare500, Palette.Flare500).On(card).Pin(Corner.BottomLeft, 20, 82);
        var hearts = Text(TextStyles.Chip.Left() with { Size = 38 }, "").On(card).Pin(Corner.BottomLeft, 66, 78, 180, 46);
        Text(TextStyles.Caption, GameText.GetText("Label_Common_Cp"), Palette.TextOnLightSecond).On(card).Pin(Corner.BottomLeft, 20, 20, 48, 40);
        var cp = Text(TextStyles.NumberM.Left() with { Size = 48, Wraps = false }, "").On(card).Pin(Corner.BottomLeft, 72, 12, 190, 58);
        var heartsCompared = Picture(null).On(card).Pin(Corner.BottomRight, -20, 86, 32, 32);
        var cpCompared = Picture(null).On(card).Pin(Corner.BottomRight, -20, 26, 32, 32);
        var choice = Button(ButtonKind.Primary, ButtonSize.Small, GameText.GetText("Label_Team_Choose")).On(card).Pin(Corner.Top, 0, -388, 272, 78);
        // Lets touches on the icon through to the card's button.
        heart.TakesTouches = false;
        return card.Actor.Add(new PlayerWholeBodyWindow
        {
            Button = button,
            Card = card,
            Portrait = body,
            PositionMark = position,
            Rank = rank,
            Hearts = hearts,
            Cp = cp,
            HeartsCompared = heartsCompared,
            CpCompared = cpCompared,
            ChoiceButton = choice
        });
    }

    /// <summary>A card for lists in three columns. Its upper part is the ground, in front of which somebody stands.</summary>
    static (Image Card, SimpleLongPressButtonPane Button, Mask Ground) PersonCard(float height, float groundHeight)
    {
        var card = Card(320, height);
        // Children of the ground are clipped by its rounded mask; texts and marks go on the card,
        // outside it.
        var ground = Group("Ground").Add(new Mask { Radius = 30 }).On(card).Across(0, groundHeight, 0);
        Picture(Draw.Flat(Draw.PaleGround)).On(ground).Fill();
        return (card, card.Actor.Add(new SimpleLongPressButtonPane()), ground);
    }

    /// <summary>A cell of an album page: 192 x 240.</summary>
    public static PlayerDirectoryFirendMold AlbumPlayer()
    {
        var card = Picture(Draw.Flat(Draw.PaleGround, 24));
        card.Rect.SizeDelta = new(192, 240);
        var image = Picture(null).On(card).Pin(Corner.Top, 0, -8, 176, 176);
        var name = Marquee(TextStyles.Caption with { Size = 28 }, "", isCentered: true).On(card).Pin(Corner.Bottom, 0, 8, 176, 44);
        // The component receives just the label inside the scrolling text, so scrolling has to be
        // started here.
        name.ScrollStart();
        // Here the card itself is the ground, and Card and Rank stay unset; code that uses the
        // component has to cope with both forms.
        return card.Actor.Add(new PlayerDirectoryFirendMold { PlayerImage = image, PlayerName = name.Label, Ground = card });
    }

    /// <summary>The same for a list in three columns: 320 x 364.</summary>
    public static PlayerDirectoryFirendMold AlbumCard()
    {
        var card = Card(320, 364);
        // The mask spans the whole card, so it rounds the card's corners while the ground's lower
        // edge, 278 down, stays straight.
        var window = Group("Portrait").Add(new Mask { Radius = 30 }).On(card).Fill();
        var ground = Picture(null).On(window).Across(0, 278, 0);
        var image = Picture(null).On(ground).Pin(Corner.Bottom, 0, 0, 270, 270);
        var rank = Picture(null).On(card);
        var name = Text(TextStyles.Row.Centered().InOneLine() with { Size = 38, MinSize = 28 }, "").On(card).Pin(Corner.Bottom, 0, 14, 292, 58);
        return card.Actor.Add(new PlayerDirectoryFirendMold { PlayerImage = image, PlayerName = name, Ground = ground, Card = card, Rank = rank });
    }
}
