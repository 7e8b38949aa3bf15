namespace Vesk.Team;

/// <summary>Special skills of one colour, a block for each rank.</summary>
sealed class SkillColumn : Component
{
    readonly List<(SkillData Skill, SkillObject Cell)> skills = [];

    public required POWER_TYPE PowerType { get; init; }
    public required DraggableScrollView List { get; init; }

    /// <summary>From D to SSS.</summary>
    public required IReadOnlyList<RankObject> Ranks { get; init; }

    /// <summary>How a cell shows its skill.</summary>
    public required Action<SkillObject, SkillData> Look { get; init; }

    public Action<SkillData>? Chosen { get; set; }

    public IEnumerable<SkillData> Skills => skills.Select(entry => entry.Skill);

    /// <summary>The one that the user's footballer plays with.</summary>
    public SkillData? Equipped => skills.Find(entry => entry.Skill.IsEquipped).Skill;

    public static SkillColumn Build(POWER_TYPE power, Action<SkillObject, SkillData> look)
    {
        var empty = GameText.GetText("Skill_Has_NoSkill");
        var ranks = new RankObject[(int)ABILITY_ID.MAX];
        for (var i = 0; i < ranks.Length; i++) ranks[i] = Ui.RankBlock(ABILITY_ID.D + (short)i, empty);
        var list = Ui.List(24, 36, ranks);
        list.Content.Actor.Get<VerticalLayout>()!.Padding = new(36, 8, 36, 60);
        return list.Actor.Add(new SkillColumn { PowerType = power, List = list, Ranks = ranks, Look = look });
    }

    /// <summary>Takes those of its colour.</summary>
    public void Add(IEnumerable<SkillData> others)
    {
        foreach (var skill in others.Where(skill => skill.PowerType == PowerType))
        {
            var cell = Ui.SkillObject();
            cell.SkillButton.OnReactionComplete = _ => Chosen?.Invoke(skill);
            Look(cell, skill);
            Ranks[skill.Rank - ABILITY_ID.D].Add(cell);
            skills.Add((skill, cell));
        }
    }

    /// <summary>After another one was chosen.</summary>
    public void Reload()
    {
        foreach (var (skill, cell) in skills) Look(cell, skill);
    }

    public void Sort(bool isDescending)
    {
        foreach (var rank in isDescending ? Ranks.Reverse() : Ranks) rank.Actor.SiblingIndex = Ranks.Count - 1;
    }
}
