namespace Vesk.Team;

/// <summary>Special skills of one colour, by their ranks.</summary>
abstract class SkillColumn : Component
{
    readonly List<(SkillData Skill, SkillObject Cell)> skills = [];

    public required POWER_TYPE PowerType { get; init; }
    public required DraggableScrollView List { get; init; }

    public Action<SkillData>? Chosen { get; set; }

    public IEnumerable<SkillData> Skills => skills.Select(entry => entry.Skill);

    /// <summary>Takes those of its colour.</summary>
    public void Add(IEnumerable<SkillData> others)
    {
        foreach (var skill in others.Where(skill => skill.PowerType == PowerType))
        {
            var cell = Place(skill);
            cell.SkillButton.OnReactionComplete = _ => Chosen?.Invoke(skill);
            Look(cell, skill);
            skills.Add((skill, cell));
        }
        Arrange();
    }

    /// <summary>After something about them has changed.</summary>
    public void Reload()
    {
        foreach (var (skill, cell) in skills) Look(cell, skill);
    }

    /// <summary>Scrolls to a skill, if it is there.</summary>
    public void Reveal(MD_SpecialSkillBaseMaster wanted)
    {
        if (skills.Find(entry => entry.Skill.BaseMaster == wanted).Cell is { } cell) List.Reveal(cell.Rect);
    }

    protected SkillObject CellOf(SkillData skill) => skills.Find(entry => entry.Skill == skill).Cell;

    /// <summary>A cell where the skill belongs.</summary>
    protected abstract SkillObject Place(SkillData skill);

    protected abstract void Look(SkillObject cell, SkillData skill);

    /// <summary>All are there.</summary>
    protected abstract void Arrange();
}
