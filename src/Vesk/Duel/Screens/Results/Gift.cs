/*
 * Turns the bonus items of a result into gifts and lays them out, each in a row of its own or
 * several on a shared card. The order of calls matters: `Row` or `Strip` puts a gift on a card
 * that is still invisible, and only then may `Appear` show it. The reward page lays out all gifts
 * first and lets them appear one after another. A gift has just one content group and one picture,
 * so it can be in one place only.
 */
namespace Vesk.Duel;

/// <summary>Something that a duel has brought. New teammates have a page of their own.</summary>
sealed class Gift(BonusItemValue won)
{
    const int MostInLine = 4;

    readonly PresentData data = new(won.Type, won.Id, won.Number);

    readonly CanvasGroup content = Ui.Group("Gift").Add(new CanvasGroup { Alpha = 0 });

    readonly Image picture = Ui.Picture(null);

    /// <summary>The card that holds the gift, perhaps with others. It appears with the first of them.</summary>
    CanvasGroup? card;

    /// <summary>
    /// A missing list counts as empty.
    /// </summary>
    public static IReadOnlyList<Gift> Of(GameResultValue reward) =>
        [.. (reward.BonusItems ?? []).Where(static item => item.Type != PRESENT_TYPE.FriendPlayer && item.Number > 0).Select(static item => new Gift(item))];

    /// <summary>Shows it with a pop.</summary>
    public void Appear()
    {
        UiSound.Play("Coin");
        // The card is null until `PutOn` has run. On a shared card the first gift makes it
        // visible, and the others set the same value again.
        card!.Alpha = content.Alpha = 1;
        var shown = picture.Transform;
        _ = Tweens.Sequence(shown).Append(shown.ScaleTo(1.2f, 0.1)).Append(shown.ScaleTo(1, 0.2));
    }

    public Component Row()
    {
        PutOn(Card(152));
        Show(112, 26, 0);
        // The note takes a second line, so the name moves up from 46 to 22.
        var isKept = won.Present > 0;
        Ui.Text(TextStyles.Row.InOneLine() with { Size = 46 }, data.Name, Palette.TextOnDark).On(content).At(170, isKept ? 22 : 46, 580, 60);
        // The bag had no room for it.
        if (isKept) Ui.Text(TextStyles.Caption.InOneLine(), GameText.GetText("Label_Reward_Kept"), Palette.TextOnDarkSecond).On(content).At(170, 84, 620, 44);
        Count(72).On(content).Pin(Corner.Right, -36);
        return card!;
    }

    /// <summary>Puts gifts side by side, more than four in two lines. A single one has room for its name.</summary>
    public static Component Strip(IReadOnlyList<Gift> gifts)
    {
        if (gifts is [var only]) return only.Row();
        var lines = gifts.Count > MostInLine ? 2 : 1;
        // Rounds up, so the first line takes the odd gift: five in two lines give (5 + 1) / 2 = 3
        // columns, filled with 3 and 2. The list must not be empty, because the width is divided
        // by the columns.
        var columns = (gifts.Count + lines - 1) / lines;
        var (width, height) = (MathF.Min(320, (ResultPages.Width - 32) / columns), lines > 1 ? 116 : 164);
        var size = MathF.Min(width * 0.4f, height * 0.76f);
        var strip = Card(lines * height);
        for (var i = 0; i < gifts.Count; i++)
        {
            // The whole-number division picks the line, and y counts from the middle of the card.
            // With two lines of 116 and three columns, gift 0 gets 58 and gift 3 gets 58 - 116 =
            // -58; a single line stays at 0.
            var (x, y) = (24 + i % columns * width, (lines - 1) * height / 2 - i / columns * height);
            gifts[i].PutOn(strip);
            gifts[i].Show(size, x, y);
            gifts[i].Count(size / 2).On(gifts[i].content).Pin(Corner.Left, x + size + 14, y);
        }
        return strip;
    }

    static CanvasGroup Card(float height)
    {
        var card = Ui.Picture(Draw.DarkCard(30));
        card.Rect.SizeDelta = new(ResultPages.Width, height);
        return card.Actor.Add(new CanvasGroup { Alpha = 0 });
    }

    void PutOn(CanvasGroup ground)
    {
        card = ground;
        content.On(ground).Fill();
    }

    void Show(float size, float x, float y)
    {
        picture.On(content).Pin(Corner.Left, x, y, size, size);
        // Hearts belong to a footballer: the gift's id is looked up as his `BaseId`, and his face
        // becomes the picture.
        if (won.Type == PRESENT_TYPE.FriendHeart) picture.ShowFace(Footballer.Of(MasterDataManager.Instance?.PlayerMasterList.FirstOrDefault(card => card.BaseId == won.Id)).Bust(), Palette.Chalk0);
        else picture.Picture = data.Picture;
    }

    Component Count(float size)
    {
        var style = TextStyles.NumberM with { Size = size, Wraps = false };
        if (won.Type != PRESENT_TYPE.FriendHeart) return Ui.Text(style, "×" + won.Number.Show(), Palette.TextOnDark);
        var hearts = Ui.Text(style, won.Number.Show(), Palette.Flare300);
        var group = Ui.Group("Hearts").Add(new CanvasGroup());
        // Uses the width of the finished text. The extra `size` holds the icon, which takes 0.8 of
        // it and leaves the rest as a gap: 14.4 at a size of 72.
        group.Pin(Corner.Middle, 0, 0, hearts.Rect.Width + size, hearts.Rect.Height);
        Ui.Icon(Icons.Heart, size * 0.8f, Palette.Flare300, Palette.Flare300).On(group).Pin(Corner.Left);
        hearts.On(group).Pin(Corner.Right);
        return group;
    }
}
