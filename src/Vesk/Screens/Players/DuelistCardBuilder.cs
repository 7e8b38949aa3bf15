/*
 * Lays out a duelist's card at fixed coordinates and returns the DuelistCard that fills it. Both
 * sides share one layout: Build picks a left edge for the figure and one for the text, and the
 * rest is placed relative to these. Captions get their text here, values stay empty until
 * DuelistCard.Show.
 */
namespace Vesk;

static class DuelistCardBuilder
{
    public const float Width = 1008, Height = 646;

    /// <summary>The style of a footballer's name; long names take two lines.</summary>
    public static readonly TextStyle Name = TextStyles.Heading.Left() with { Size = 62, MinSize = 42, LineHeight = 1.06f, Wraps = true, ShrinksFirst = true, MaxLines = 2 };

    /// <summary>The opponent is on the left of a violet card, the user on the right of a green one.</summary>
    public static DuelistCard Build(bool isOpponent)
    {
        var card = Ui.Picture(Draw.SideCard(isOpponent), takesTouches: true);
        // The portrait starts 30 before the figure's edge and is 500 wide. The opponent's thus
        // spans -10 to 490 with text from 540, the user's 530 to 1030 with text from 48.
        var (figure, text) = isOpponent ? (20f, 540f) : (560f, 48f);
        // The mask cuts the portrait to the card, as it is 1000 tall and also juts out at the
        // side.
        var window = Ui.Group("Figure").Add(new Mask { Radius = 36 }).On(card).Fill();
        var portrait = Ui.Picture(null).On(window).At(figure - 30, 30, 500, 1000);
        var rank = Ui.Picture(null).On(card).At(text, 32, 76, 56);
        rank.KeepsAspect = true;
        var country = Ui.Picture(null).On(card).At(text + 94, 38, 66, 44);
        var origin = Ui.Text(TextStyles.Caption.Left().InOneLine(), "", Palette.TextOnDark).On(card).At(text + 176, 32, 260, 56);
        // Shares its place with rank, country and origin; DuelistCard.Show activates either the
        // chip or those three.
        var level = Ui.Tag("LV 99", Palette.Turf400, Palette.TextOnTurf, 60).On(card).At(text, 30);
        var name = Ui.Text(Name, "", Palette.TextOnDark).On(card).At(text, 102, 430, 96);
        Ui.Text(TextStyles.Caption, GameText.GetText("Label_Common_Cp"), Palette.TextOnDarkSecond).On(card).At(text, 246, 60, 44);
        var cp = Ui.Text(TextStyles.NumberL.Left() with { Size = 110, Wraps = false }, "", Palette.TextOnDark).On(card).At(text + 62, 208, 330, 110);
        var boost = Ui.Text(TextStyles.Chip.Left() with { Size = 44 }, "", Palette.TextOnDarkAccent).On(card).At(text + 330, 216, 140, 56);

        // Position, foot and rings hang on this one group so that ShowSkills can hide them
        // together.
        var status = Ui.Group("Status");
        status.SetParent(card.Actor);
        var position = Fact("Label_Common_Position", text, 140);
        var foot = Fact("Label_Common_Foot", text + 160, 270);
        var rings = Ui.CircleParameter(onDark: true, isWide: true).On(status).At(text, 446, 280, 156);
        // Covers the same area as the status group, so it has to start hidden.
        var skills = Ui.SkillRows(onDark: true, 440).On(card).At(text - 14, 328, 440, 276);
        skills.Actor.ActiveSelf = false;
        return card.Actor.Add(new DuelistCard
        {
            Portrait = portrait,
            PlayerName = name,
            Cp = cp,
            CpBoost = boost,
            Status = status,
            Position = position,
            Foot = foot,
            Rings = rings,
            Skills = skills,
            Rank = rank,
            Country = country,
            Origin = origin,
            Level = level
        });

        // Puts a fixed caption at 330 and the value right below it at 372, and returns only the
        // value's label, since the caption doesn't change.
        Label Fact(string textID, float x, float width)
        {
            Ui.Text(TextStyles.Caption.Left().InOneLine() with { Size = 30 }, GameText.GetText(textID), Palette.TextOnDarkSecond).On(status).At(x, 330, width, 42);
            return Ui.Text(TextStyles.Row.Left().InOneLine() with { Size = 42 }, "", Palette.TextOnDark).On(status).At(x, 372, width, 56);
        }
    }
}
