/*
 * Lays out a page with one large card and fills it for a footballer. Build creates the widgets
 * once, and Show only writes values into them, so the same page can serve one card after another.
 * The longer Show runs the shorter one first and adds the comparison with the player he would
 * replace.
 */
using Vesk.Content.People;

namespace Vesk.Team;

/// <summary>A footballer's only card, shown large since there is nothing to choose from. It fills the sheet of a page.</summary>
sealed class OneCard : Component
{
    /// <summary>
    /// The picture takes 964 of the card's 1180 units, which leaves 216 below it for the CP figures
    /// and the gauge. The items pinned to the bottom have to fit in there if a height is changed.
    /// </summary>
    const float Top = 72, Width = 660, Height = 1180, PictureHeight = 964, Edge = 44;

    public required SimpleLongPressButtonPane Card { get; init; }
    public required Image Body { get; init; }
    public required Label Number { get; init; }
    public required Image PositionMark { get; init; }
    public required Heart Friendship { get; init; }
    public required Label Cp { get; init; }
    public required Label MaxCp { get; init; }
    public required Image Gauge { get; init; }
    public required Label Profile { get; init; }

    /// <summary>Shows whether he is better than the player he would replace.</summary>
    public required Image HeartsCompared { get; init; }
    public required Image CpCompared { get; init; }

    /// <param name="buttons">In the foot bar.</param>
    public static OneCard Build(params ReadOnlySpan<SimplePressButtonPane> buttons)
    {
        var page = Ui.Group(nameof(OneCard));
        var card = Ui.Card(Width, Height).On(page).Pin(Corner.Top, 0, -Top);
        // The mask clips the number and the body to the rounded corners. The position mark and the
        // heart are put on the card itself, so it doesn't cut them.
        var ground = Ui.Group("Ground").Add(new Mask { Radius = 30 }).On(card).Across(0, PictureHeight, 0);
        Ui.Picture(Draw.Flat(Draw.PaleGround)).On(ground).Fill();
        // Added before the body, so that the number stands behind him.
        var number = Ui.Text(TextStyles.NumberXL with { Size = 660, MinSize = 0, Wraps = false }, "", Palette.Chalk0.WithAlpha(0.22f)).On(ground).Pin(Corner.Middle, 0, 0, Width, 660);
        var body = Ui.Picture(null).On(ground).Pin(Corner.Bottom, 0, 14, 458, 916);
        var position = Ui.Picture(null).On(card).Pin(Corner.TopLeft, 34, -38, 128, 92);
        position.KeepsAspect = true;
        // 130 - 964 puts it 834 units below the top of the card, that is 130 above the lower edge
        // of the picture.
        var heart = Ui.Heart(0, 150).On(card).Pin(Corner.TopRight, -10, 130 - PictureHeight);
        var hearts = Ui.Picture(null).On(heart).Pin(Corner.Left, -48, 0, 40, 40);
        var word = Ui.Text(TextStyles.Caption, GameText.GetText("Label_Common_Cp"), Palette.TextOnLightSecond).On(card).Pin(Corner.BottomLeft, Edge, 152);
        // Placed by the measured width of the caption, so that a longer translation doesn't run
        // into it.
        var power = Ui.Picture(null).On(card).Pin(Corner.BottomLeft, Edge + word.PreferredWidth + 14, 152, 36, 36);
        var cp = Ui.Text(TextStyles.NumberL.Left() with { Size = 100, Wraps = false }, "").On(card).Pin(Corner.BottomLeft, Edge, 58, 320, 100);
        var most = Ui.Text(TextStyles.Chip.Right() with { Size = 46, Wraps = false }, "", Palette.TextOnLightSecond).On(card).Pin(Corner.BottomRight, -Edge, 68, 220, 56);
        var gauge = Ui.Picture(null).On(card).Pin(Corner.Bottom, 0, 26, Width - 2 * Edge, 26);
        var sentence = Actor.WithRect("Profile").On(page);
        // 72 + 1180 + 36 puts the sentence 1288 units below the top of the page, 36 under the
        // card.
        sentence.Rect.Place(Corner.Top, new(0, -Top - Height - 36), new(880, 100));
        var profile = Ui.Text(TextStyles.BodyL with { Font = TextStyles.Bold }, "").On(sentence);
        sentence.Add(new Paragraph { Label = profile });
        Ui.FootBar(buttons).On(page);
        return page.Add(new OneCard
        {
            Card = card.Actor.Add(new SimpleLongPressButtonPane()),
            Body = body,
            Number = number,
            PositionMark = position,
            Friendship = heart,
            Cp = cp,
            MaxCp = most,
            Gauge = gauge,
            Profile = profile,
            HeartsCompared = hearts,
            CpCompared = power
        });
    }

    public void Show(FriendPlayerDetail card)
    {
        // Clears marks left from an earlier comparison; the other Show has to turn them on after
        // this call, not before.
        HeartsCompared.Actor.ActiveSelf = CpCompared.Actor.ActiveSelf = false;
        var player = Footballer.Of(card);
        // 0 stands for no number, as when there is no master; the label is then left empty.
        var print = player.Master is { } master ? FootballerLook.Of(master).Clothes.Print.Number : 0;
        Body.ShowBody(player.Body());
        Number.Text = print > 0 ? print.Show() : "";
        PositionMark.Picture = LocalPositionUtility.GetPositionMark(player.Position);
        Friendship.Set(card.BondsLevel);
        (Cp.Text, MaxCp.Text) = (card.Cp.Show(), "/ " + card.MaxCp.Show());
        // The check avoids a division by zero, and the cast keeps the fraction: 300 of 400 gives
        // 0.75.
        Gauge.Picture = Draw.Gauge(card.MaxCp > 0 ? (float)card.Cp / card.MaxCp : 0);
        Profile.Text = player.Profile;
        Card.SetNew(card.NewFlag);
        // Set back on each call, so the card springs up from 0.92 again even when the page was
        // already showing one.
        Card.Transform.LocalScale = new(0.92f);
        _ = Card.Transform.ScaleTo(1, 0.22).Ease(Ease.OutBack);
    }

    /// <param name="present">The player he would replace; null if the place is free.</param>
    public void Show(FriendPlayerDetail card, Footballer? present)
    {
        Show(card);
        // A free place counts as -1 in both comparisons, so even a card at level 0 is higher than
        // nobody.
        HeartsCompared.Picture = Draw.Compared(card.BondsLevel.CompareTo(present?.Level ?? -1));
        CpCompared.Picture = Draw.Compared(card.Cp.CompareTo(present?.Cp ?? -1));
        HeartsCompared.Actor.ActiveSelf = CpCompared.Actor.ActiveSelf = true;
    }
}
