/*
 * Builds the page about a user out of empty widgets and hands them to a UserInfoController, which
 * fills them once it gets a user. UserInfo sets up the stage with the figure, the column of name
 * and strength beside it, and the list below, whose content comes from Strength, AwardFact and
 * either Cards or OneCard. The kind decides the rest: OverList gets the compact sizes and one card
 * for all facts, Own and OwnSkills get skills that can be pressed, and Own alone gets cards that
 * open.
 */
namespace Vesk;

public static partial class Ui
{
    const float InfoWidth = 1000, InfoGap = 20;

    /// <summary>The page about a user, closed until one is set up.</summary>
    public static UserInfoController UserInfo(UserInfoKind kind)
    {
        var (isOwn, isShort) = (kind == UserInfoKind.Own, kind == UserInfoKind.OverList);
        var page = PersonPage(isShort ? 632 : 1046);
        // Where there is room for the feet, the ball is visible, too.
        var figure = UserFigure.Build(isShort ? 0.86f : -0.27f, isShort ? 2.16f : 2.2f).On(page.Stage).Fill();

        // The controller draws the position mark from the height of this tag, so a change of the
        // 66 resizes both.
        var level = Tag("", Palette.Turf400, Palette.TextOnTurf, 66);
        var position = Picture(null);
        var foot = Chip("", "");
        var plates = InLine(14, level, position).On(page.Column);
        // The controller goes back to this size before it fits each name, and takes 0.8 of it for
        // one that is too wide: 64 on the short page, otherwise 76.8.
        var nameSize = isShort ? 80 : 96;
        var name = Marquee(TextStyles.NumberM with { Size = nameSize }, "", Palette.TextOnDark);
        name.Rect.Height = nameSize + 14;
        var nameLine = InLine(20, name).On(page.Column);
        var exp = Gauge(0, 1, GameText.GetText("Label_Common_Exp"), onDark: true).On(page.Column);
        var power = Stat(GameText.GetText("Label_Common_Cp"), "0", onDark: true, size: isShort ? 92 : 124).On(page.Column);
        exp.Rect.Width = power.Rect.Width = 430;
        // The short page saves a line by putting the foot next to level and position.
        foot.On(isShort ? plates : InLine(14).On(page.Column));
        if (isShort)
        {
            page.Column.At(52, 180);
            page.Column.Get<VerticalLayout>()!.Spacing = 8;
        }

        var list = List(InfoGap, 40).On(page.Sheet);
        var (skills, rings) = Strength(list.Content.Actor, isShort);
        var award = AwardFact();
        var team = Fact(Icons.Club, GameText.GetText("Label_MyPage_Team"), "").InTwoLines();
        var home = Fact(Icons.Stadium, GameText.GetText("Label_MyPage_Home"), "").InTwoLines();
        // On separate cards, award and team open only on the user's own page, and the home stadium
        // on none.
        var facts = (isShort ? OneCard(award.Fact, team, home) : Cards(isOwn, award.Fact, team, home)).On(list.Content.Actor);

        return page.Actor.Add(new UserInfoController
        {
            BaseWindow = Panel(page.Actor, PanelMotion.Sheet),
            Page = page,
            Figure = figure,
            ScrollRect = list,
            PositionMark = position,
            NameLine = nameLine,
            NameText = name,
            NameSize = nameSize,
            NameRoom = 500,
            DominantFoot = foot,
            CharacterPower = power.Value,
            LevelProgress = page.Column.Add(new LevelProgressBarUI { LevelPlate = level, ExpGauge = exp }),
            Skills = skills,
            SkillButtons = isOwn || kind == UserInfoKind.OwnSkills ? [.. skills.Rows.Select(SkillButton)] : [],
            CircleParameter = rings,
            Award = award,
            Team = team,
            Stadium = home,
            Facts = facts
        });
    }

    /// <summary>The award that somebody shows, for <see cref="FactCard"/>.</summary>
    public static AwardFact AwardFact()
    {
        // The stars get no place here: it depends on the width of the caption, so SimpleAwardSetUp
        // pins them once the name is known. They hang on the fact and go wherever it is put.
        var fact = Fact(Icons.Trophy, GameText.GetText("Label_MyPage_Award"), "").InTwoLines();
        return fact.Actor.Add(new AwardFact { Fact = fact, Stars = Picture(null).On(fact) });
    }

    /// <summary>Somebody's skills and rates on two cards side by side.</summary>
    public static (SkillRows Skills, CircleParameterUI Rings) Strength(Actor parent, bool isShort)
    {
        // The right card takes what the left one and the gap leave of the 1000: 360 if short,
        // otherwise 298.
        var (width, height, margin) = isShort ? (620, 312, 18) : (682, 368, 22);
        var row = Actor.WithRect("Strength", rect => rect.SizeDelta = new(InfoWidth, height)).On(parent);
        var left = Card(width, height).On(row).Pin(Corner.Left);
        var skills = SkillRows(width: width - 2 * margin).On(left).Pin(Corner.Middle);
        // Three rows share the height within the margins, less 24: (312 - 36 - 24) / 3 = 84 if
        // short, otherwise 100.
        foreach (var skill in skills.Rows) skill.Rect.Height = (height - 2 * margin - 24) / 3f;
        var right = Card(InfoWidth - width - InfoGap, height).On(row).Pin(Corner.Right);
        return (skills, CircleParameter(isWide: isShort).On(right).Pin(Corner.Middle));
    }

    /// <summary>Two in a row, with room for a fourth.</summary>
    static Actor Cards(bool isOwn, Fact award, Fact team, Fact home) =>
        Grid((InfoWidth - InfoGap) / 2, 180, InfoGap, 2, FactCard(award, isOwn), FactCard(team, isOwn), FactCard(home, opens: false));

    static Actor OneCard(params ReadOnlySpan<Fact> facts)
    {
        var card = Card(InfoWidth, 156).Actor;
        SpreadOut(Group("Facts").On(card).Fill(20, 20, 20, 36), facts.ToArray(), 16);
        return card;
    }

    /// <summary>Makes a skill lead to where it is changed.</summary>
    static SimplePressButtonPane SkillButton(SpecialSkillSetter row)
    {
        // Rank and text both move in by this much, which makes room for the 44 wide arrow at the
        // edge and 12 between it and the rank.
        const float arrow = 56;
        var strip = row.Get<Image>()!;
        strip.TakesTouches = true;
        row.Actor.Add(new CardFace { Card = strip });
        row.Rank.Pin(Corner.Right, -16 - arrow);
        row.SkillText.Fill(94, 0, 104 + arrow);
        Icon(Icons.Next, 44).On(row).Pin(Corner.Right, -16);
        return row.Actor.Add(new SimplePressButtonPane { SEName = UiSound.Confirm });
    }
}
