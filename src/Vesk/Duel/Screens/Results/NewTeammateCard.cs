/*
 * Measures the name first, because a second line makes the card taller and pushes down most of
 * what follows; only then are the card and its contents laid out. The tags hang from the lower
 * edge and need no shift. The height is final when `Build` returns, and the newcomer's page relies
 * on it to place the card and to end the figure behind it.
 */
namespace Vesk.Duel;

/// <summary>Describes a new teammate: name, strength, a sentence about him, and what he brings.</summary>
static class NewTeammateCard
{
    const float NameWidth = 600;

    /// <param name="hearts">0 for none.</param>
    /// <param name="album">An album page that he helps to fill.</param>
    public static Image Build(Footballer player, int hearts, PlayerDirectoryProgressInfoValue? album)
    {
        var name = Ui.Text(TextStyles.NumberM.Left() with { Size = 88, MinSize = 70, LineHeight = 0.95f, Wraps = true, ShrinksFirst = true, MaxLines = 2 }, "", Palette.TextOnLight);
        // The width has to be set before the text, since the line breaks, and with them
        // `LineCount`, depend on it.
        name.Rect.SizeDelta = new(NameWidth, 100);
        name.SetText(player.Name);
        var more = name.LineCount > 1 ? 80 : 0;
        // The tags reach 44 + 76 = 120 up from the lower edge. With a profile, which ends at 284 +
        // 130 = 414, they begin at 560 - 120 = 440; without one they begin at 280, just below the
        // line at 256.
        var card = Ui.Card(ResultPages.Width, (player.Profile.Length > 0 ? 560 : 400) + more);
        name.On(card).At(48, 72, NameWidth, 100 + more);
        // Without a master entry there is no ability to show, so the rank is left out.
        if (player.Master is { } master) Ui.Picture(Draw.Rank(master.Ability, 88)).On(card).Pin(Corner.TopLeft, 48, 44);
        Ui.Picture(LoadAssetUtility.LoadCountryIconNew(player.CountryId)).On(card).At(52, 182 + more, 66, 44);
        Ui.Text(TextStyles.Body.InOneLine() with { Size = 36 }, LocalPositionUtility.GetPositionWord(player.Position), Palette.TextOnLightSecond).On(card).At(138, 178 + more, 560, 52);
        Ui.Text(TextStyles.Caption.Right(), GameText.GetText("Label_Common_Cp"), Palette.TextOnLightSecond).On(card).Pin(Corner.TopRight, -48, -42, 200, 40);
        Ui.Text(TextStyles.NumberL.Right() with { Size = 110, MinSize = 70, Wraps = false }, player.Cp.Show(), Palette.TextOnLightAccent).On(card).Pin(Corner.TopRight, -48, -78, 290, 120);
        Ui.Picture(Draw.Flat(Palette.Chalk200)).On(card).Across(256 + more, 2, 48);
        if (player.Profile.Length > 0)
            Ui.Text(TextStyles.BodyL.Left() with { Font = TextStyles.Bold, Size = 40, MinSize = 32, MaxLines = 3, Anchor = TextAnchor.Top }, player.Profile).On(card).At(52, 284 + more, 904, 130);

        var tags = Ui.Group("Tags").On(card);
        // The left edge of the next tag. Only `Add` moves it, so a tag that is left out leaves no
        // gap.
        var x = 48f;
        if (hearts > 0) Add(Ui.IconText(Draw.Icon(Icons.Heart, 44, Palette.TextOnLightDanger, Palette.TextOnLightDanger), hearts.Show(), TextStyles.ButtonM with { Wraps = false }, Palette.TextOnLightDanger), Color.Hex("FCE3EC"));
        if (album != null) Add(Ui.Text(TextStyles.ButtonM with { Wraps = false }, GameText.GetText("Label_Won_Album", album.Progress, album.MaxProgress)), Palette.Chalk100);
        return card;

        void Add(Component content, Color fill)
        {
            const float margin = 28;
            var plate = Ui.Picture(Draw.Plate(fill, 18, shadow: false)).On(tags).Pin(Corner.BottomLeft, x, 44, content.Rect.Width + 2 * margin, 76);
            content.On(plate).Pin(Corner.Middle);
            // Content 100 wide gets a plate of 156, so after a first tag at 48 the next starts at
            // 48 + 156 + 20 = 224.
            x += plate.Rect.Width + 20;
        }
    }
}
