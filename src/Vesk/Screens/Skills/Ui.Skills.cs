namespace Vesk;

public static partial class Ui
{
    static readonly POWER_TYPE[] energies = [POWER_TYPE.Red, POWER_TYPE.Blue, POWER_TYPE.Yellow];

    /// <summary>Somebody's three skills below one another, 620 wide until the caller gives a width.</summary>
    public static SkillRows SkillRows(bool onDark = false, float width = 620)
    {
        var actor = Actor.WithRect("SkillRows", rect => rect.SizeDelta = new(width, 276));
        actor.Add(new VerticalLayout { Spacing = 12, StretchesChildren = true, FitsHeight = true });
        var rows = Array.ConvertAll(energies, power => SkillRow(power, onDark).On(actor));
        return actor.Add(new SkillRows { Rows = rows });
    }

    /// <summary>The colour's plate, the skill's name and its rank.</summary>
    public static SpecialSkillSetter SkillRow(POWER_TYPE power, bool onDark = false)
    {
        var actor = Actor.WithRect("Skill " + power, rect => rect.SizeDelta = new(620, 84));
        if (!onDark) actor.Add(new Image { Picture = Draw.Strip(), TakesTouches = false });
        Picture(Draw.SkillPlate(power)).On(actor).Pin(Corner.Left, 14, 0, 60, 60);
        var rank = Picture(null).On(actor).Pin(Corner.Right, -16, 0, 78, 46);
        rank.KeepsAspect = true;
        var name = Marquee(TextStyles.Row with { Size = 38 }, "", onDark ? Palette.TextOnDark : null).On(actor).Fill(94, 0, 104);
        return actor.Add(new SpecialSkillSetter { PowerType = power, SkillText = name, Rank = rank });
    }

    /// <summary>A cell of a list in three columns: 320 x 330.</summary>
    public static SkillObject SkillObject()
    {
        var card = Card(320, 330);
        var button = card.Actor.Add(new SimplePressButtonPane { SEName = "01" });
        var image = Picture(null).On(card).Pin(Corner.Top, 0, -24, 204, 204);
        var name = Text(TextStyles.Row.Centered() with { Size = 34, MaxLines = 2, MinSize = 28 }, "").On(card).Pin(Corner.Bottom, 0, 10, 292, 86);
        var tick = Picture(null).On(card).Pin(Corner.TopRight, -12, -12, 68, 68);
        return card.Actor.Add(new SkillObject { SkillButton = button, Card = card, SkillImage = image, SkillNameText = name, Tick = tick });
    }

    /// <summary>The tabs of the three colours, each with its mark.</summary>
    public static TabBar EnergyTabs(params ReadOnlySpan<POWER_TYPE> powers)
    {
        var tabs = new List<SimplePressButtonPane>();
        foreach (var power in powers.Length == 0 ? energies : powers)
        {
            var tab = Tab(GameText.GetText("Word_" + power));
            var label = tab.Get<TabFace>()!.Label;
            Picture(Draw.Mark(power)).On(tab).Pin(Corner.Middle, -label.PreferredWidth / 2 - 32, 0, 34, 34);
            tabs.Add(tab);
        }
        return TabBar(tabs);
    }
}
