/*
 * Assembles the widgets that show special skills: rows by colour, a list cell, a wide card and the
 * colour tabs. The factories for rows, cell and card create images and labels without content and
 * hand them to a component on the same actor, whose Set, Show or Setup fills them later. SkillRows
 * stacks the result of SkillRow once per colour. Cell and card both return a SkillObject, so the
 * same calls fill either.
 */
namespace Vesk;

public static partial class Ui
{
    /// <summary>
    /// Sets the order of the colours, both for the rows and for the tabs when the caller names
    /// none.
    /// </summary>
    static readonly POWER_TYPE[] energies = [POWER_TYPE.Red, POWER_TYPE.Blue, POWER_TYPE.Yellow];

    /// <summary>Somebody's three skills below one another, 620 wide by default.</summary>
    public static SkillRows SkillRows(bool onDark = false, float width = 620)
    {
        // The height is three rows of 84 and two gaps of 12: 252 + 24 = 276. It has to follow if a
        // row or the spacing changes.
        var actor = Actor.WithRect("SkillRows", rect => rect.SizeDelta = new(width, 276));
        actor.Add(new VerticalLayout { Spacing = 12, StretchesChildren = true, FitsHeight = true });
        // Each row carries its own colour, and SkillRows finds the skill by that, not by the row's
        // position.
        var rows = Array.ConvertAll(energies, power => SkillRow(power, onDark).On(actor));
        return actor.Add(new SkillRows { Rows = rows });
    }

    /// <summary>The colour's plate, the skill's name, whether it attacks or defends, and its rank.</summary>
    public static SpecialSkillSetter SkillRow(POWER_TYPE power, bool onDark = false)
    {
        var actor = Actor.WithRect("Skill " + power, rect => rect.SizeDelta = new(620, 84));
        if (!onDark) actor.Add(new Image { Picture = Draw.Strip(), TakesTouches = false });
        Picture(Draw.SkillPlate(power)).On(actor).Pin(Corner.Left, 14, 0, 60, 60);
        // Has no picture yet; SpecialSkillSetter draws the rank, or hides the image when there is
        // no skill.
        var rank = Picture(null).On(actor).Pin(Corner.Right, -16, 0, 78, 46);
        rank.KeepsAspect = true;
        // Left keeps clear of the plate, which ends at 14 + 60 = 74, and Right of the rank, which
        // takes 16 + 78 = 94. The name fills the full height here; SpecialSkillSetter raises its
        // bottom edge by 30 when there is a skill, to make room for the kind below.
        var name = Marquee(TextStyles.Row with { Size = 38 }, "", onDark ? Palette.TextOnDark : null).On(actor).Fill(SpecialSkillSetter.Left, 0, SpecialSkillSetter.Right);
        var kind = Text(TextStyles.Caption.InOneLine() with { Size = TextStyles.Smallest }, "", onDark ? Palette.TextOnDarkSecond : Palette.TextOnLightSecond).On(actor).Fill(SpecialSkillSetter.Left, 48, SpecialSkillSetter.Right, 4);
        return actor.Add(new SpecialSkillSetter { PowerType = power, SkillText = name, Rank = rank, Kind = kind });
    }

    /// <summary>A cell of a list in three columns: 320 x 300.</summary>
    public static SkillObject SkillObject()
    {
        var card = Card(320, 300);
        var button = card.Actor.Add(new SimplePressButtonPane());
        // The image ends 10 + 164 = 174 below the top and the name begins at 300 - 74 - 50 = 176,
        // so neither can grow without moving the other.
        var image = Picture(null).On(card).Pin(Corner.Top, 0, -10, 164, 164);
        var name = Text(TextStyles.Row.Centered().InOneLine() with { Size = 36, MinSize = 26 }, "").On(card).Pin(Corner.Bottom, 0, 74, 296, 50);
        // A skill may be unlocked by another one with a long name.
        var points = Text(TextStyles.Chip.Centered() with { Size = 30, MinSize = TextStyles.Smallest, Wraps = true, ShrinksFirst = true, MaxLines = 2, LineHeight = 1 }, "", Palette.TextOnLightSecond, readsTags: true)
            .On(card).Pin(Corner.Bottom, 0, 10, 296, 64);
        var tick = Picture(null).On(card).Pin(Corner.TopRight, -12, -12, 68, 68);
        // Sentence is left out, and SkillObject.Setup then skips the description.
        return card.Actor.Add(new SkillObject { SkillButton = button, Card = card, SkillImage = image, SkillNameText = name, Points = points, Tick = tick });
    }

    /// <summary>A skill across the whole width of a page, with its description: 1008 x 232.</summary>
    public static SkillObject SkillCard()
    {
        // The texts start 36 after the image, which ends at 36 + 172 = 208, and stop 26 before the
        // tick, which takes 48 + 76 = 124 on the right.
        const float left = 244, right = 150;
        var card = Card(1008, 232);
        var button = card.Actor.Add(new SimplePressButtonPane());
        var image = Picture(null).On(card).Pin(Corner.Left, 36, 0, 172, 172);
        var name = Text(TextStyles.Row.InOneLine() with { Size = 54 }, "").On(card).Fill(left, 40, right, 128);
        var sentence = Text(TextStyles.Body with { MaxLines = 2, MinSize = 30, Anchor = TextAnchor.Top }, "", Palette.TextOnLightSecond).On(card).Fill(left, 106, right, 36);
        // Tags must be read here, as in the cell, because ShowPoints wraps the first number in a
        // colour tag.
        var points = Text(TextStyles.Chip.Left().InOneLine() with { Size = 34 }, "", readsTags: true).On(card).Fill(left, 166, right, 22);
        var tick = Picture(null).On(card).Pin(Corner.Right, -48, 0, 76, 76);
        return card.Actor.Add(new SkillObject { SkillButton = button, Card = card, SkillImage = image, SkillNameText = name, Sentence = sentence, Points = points, Tick = tick });
    }

    /// <summary>The tabs of the three colours, each with its mark.</summary>
    public static TabBar EnergyTabs(params ReadOnlySpan<POWER_TYPE> powers)
    {
        var tabs = new List<SimplePressButtonPane>();
        // With no arguments all three colours get a tab; otherwise just those given, in the
        // caller's order.
        foreach (var power in powers.Length == 0 ? energies : powers)
        {
            var tab = Tab(GameText.GetText("Word_" + power));
            var label = tab.Get<TabFace>()!.Label;
            // Sets the mark to the left of the centred label: for a text 100 wide its centre is at
            // -82 and its right edge at -65, which is 15 before the text. The width is measured
            // once, so a text changed later would not move the mark.
            Picture(Draw.Mark(power)).On(tab).Pin(Corner.Middle, -label.PreferredWidth / 2 - 32, 0, 34, 34);
            tabs.Add(tab);
        }
        return TabBar(tabs);
    }
}
