/*
 * Keeps skills paired with their cells, each cell in the block of its rank. Add filters by colour,
 * lets the subclass build a cell, wires its button to Chosen and has the subclass draw it. Reload
 * redraws the same cells through Look, so changed data needs no new cells. BuildRanks makes the
 * blocks in rank order, which lets Add find one by subtraction.
 */
namespace Vesk.Team;

/// <summary>Special skills of one colour, by their ranks from D to SSS. A rank without any says so.</summary>
abstract class SkillColumn : Component
{
    readonly List<(SkillData Skill, SkillObject Cell)> skills = [];

    public required POWER_TYPE PowerType { get; init; }
    public required DraggableScrollView List { get; init; }
    public required IReadOnlyList<RankObject> Ranks { get; init; }

    public Action<SkillData>? Chosen { get; set; }

    public IEnumerable<SkillData> Skills => skills.Select(entry => entry.Skill);

    /// <summary>Takes those of its colour.</summary>
    public virtual void Add(IEnumerable<SkillData> others)
    {
        foreach (var skill in others.Where(skill => skill.PowerType == PowerType))
        {
            var cell = BuildCell();
            // D goes to block 0, the next rank to block 1; a rank outside the blocks throws.
            Ranks[skill.Rank - ABILITY_ID.D].Add(cell);
            cell.SkillButton.OnReactionComplete = _ => Chosen?.Invoke(skill);
            Look(cell, skill);
            skills.Add((skill, cell));
        }
    }

    /// <summary>After something about them has changed.</summary>
    public void Reload()
    {
        foreach (var (skill, cell) in skills) Look(cell, skill);
    }

    /// <summary>Scrolls to a skill, if it is there.</summary>
    public void Reveal(MD_SpecialSkillBaseMaster wanted)
    {
        // Find gives a default pair if nothing matches, so Cell is null and the list stays where
        // it is.
        if (skills.Find(entry => entry.Skill.BaseMaster == wanted).Cell is { } cell) List.Reveal(cell.Rect);
    }

    /// <summary>
    /// Compares records by value, not by reference; null for a skill that was never added.
    /// </summary>
    protected SkillObject CellOf(SkillData skill) => skills.Find(entry => entry.Skill == skill).Cell;

    protected static (DraggableScrollView List, RankObject[] Ranks) BuildRanks(float cellWidth, float cellHeight)
    {
        var nothing = GameText.GetText("Skill_Has_NoSkill");
        var ranks = new RankObject[(int)ABILITY_ID.MAX];
        for (var i = 0; i < ranks.Length; i++) ranks[i] = Ui.RankBlock(ABILITY_ID.D + (short)i, nothing, cellWidth, cellHeight);
        var list = Ui.List(12, 36, ranks);
        list.Content.Actor.Get<VerticalLayout>()!.Padding = new(36, 20, 36, 60);
        return (list, ranks);
    }

    protected abstract SkillObject BuildCell();

    protected abstract void Look(SkillObject cell, SkillData skill);
}
