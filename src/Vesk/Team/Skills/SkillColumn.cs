namespace Vesk.Team;

/// <summary>The user's skills of one colour, a block for each rank.</summary>
sealed class SkillColumn : Component
{
    readonly List<(SkillData Skill, SkillObject Cell)> skills = [];

    public required POWER_TYPE PowerType { get; init; }
    public required DraggableScrollView List { get; init; }

    /// <summary>From D to SSS.</summary>
    public required IReadOnlyList<RankObject> Ranks { get; init; }

    public Action<SkillData>? Chosen { get; set; }

    /// <summary>The one that the user's footballer plays with.</summary>
    public SkillData? Equipped => skills.Find(entry => IsEquipped(entry.Skill)).Skill;

    public static SkillColumn Build(POWER_TYPE power)
    {
        var empty = GameText.GetText("Skill_Has_NoSkill");
        var ranks = new RankObject[(int)ABILITY_ID.MAX];
        for (var i = 0; i < ranks.Length; i++) ranks[i] = Ui.RankBlock(ABILITY_ID.D + (short)i, empty);
        var list = Ui.List(24, 36, ranks);
        list.Content.Actor.Get<VerticalLayout>()!.Padding = new(36, 8, 36, 60);
        return list.Actor.Add(new SkillColumn { PowerType = power, List = list, Ranks = ranks });
    }

    public void Add(ABILITY_ID rank, IEnumerable<SpecialSkillTrainingStatusValue>? trainings)
    {
        if (rank is < ABILITY_ID.D or > ABILITY_ID.MAX) return;
        foreach (var training in trainings ?? [])
        {
            if (SkillData.Of(PowerType, training) is not { } skill) continue;
            var cell = Ui.SkillObject();
            cell.SkillButton.OnReactionComplete = _ => Chosen?.Invoke(skill);
            Ranks[rank - ABILITY_ID.D].Add(cell);
            skills.Add((skill, cell));
        }
    }

    /// <summary>After another one was chosen.</summary>
    public void Reload()
    {
        foreach (var (skill, cell) in skills)
        {
            var isEquipped = IsEquipped(skill);
            cell.Setup(PowerType, skill.BaseMaster, skill.Share, skill.IsLearned ? SkillState.Learned : SkillState.OutOfReach, isEquipped ? TickState.Learned : TickState.NotYet);
            if (skill.IsLearned) cell.SetChosen(isEquipped);
        }
    }

    public void Sort(bool isDescending)
    {
        foreach (var rank in isDescending ? Ranks.Reverse() : Ranks) rank.Actor.SiblingIndex = Ranks.Count - 1;
    }

    bool IsEquipped(SkillData skill) => skill.IsLearned && skill.Id == WorldManager.Instance!.UserInfomation.GameAdd.GetSpecialSkill(PowerType);
}
