namespace Vesk;

public static partial class Ui
{
    /// <summary>The positions that can learn a skill, in as many lines as they need; empty for a skill that everybody can learn.</summary>
    public static Actor PrerequisitePositions(SPECIAL_SKILL_POSITION_FLAG positions, int columns = 4)
    {
        var grid = Grid(108, 56, 8, columns);
        foreach (var flag in Enum.GetValues<SPECIAL_SKILL_POSITION_FLAG>())
        {
            if (flag == SPECIAL_SKILL_POSITION_FLAG.None || !positions.HasFlag(flag)) continue;
            var image = Picture(null);
            image.KeepsAspect = true;
            image.On(grid).Actor.Add(new PrerequisitePosition { PositionImage = image }).SetUp(flag);
        }
        return grid;
    }

    /// <summary>A line of a strip or card, 112 high.</summary>
    public static PrerequisiteSkill PrerequisiteSkill()
    {
        var actor = Actor.WithRect("PrerequisiteSkill", rect => rect.SizeDelta = new(DialogParts.Width, 112));
        var icon = Picture(null).On(actor).Pin(Corner.Left, 24, 0, 104, 104);
        var tick = Picture(null).On(actor).Pin(Corner.Right, -28, 0, 68, 68);
        var name = Marquee(TextStyles.Row, "").On(actor).Fill(152, 0, 116);
        return actor.Add(new PrerequisiteSkill { SkillIcon = icon, SkillName = name, CheckMark = tick });
    }
}
