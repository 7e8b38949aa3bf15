namespace Vesk.Team;

/// <summary>What the user has learned of one colour, or begun to.</summary>
sealed class OwnSkills : SkillColumn
{
    /// <summary>Stands above the ranks while all are empty.</summary>
    public required NoSkills Nothing { get; init; }

    /// <summary>The one that the user's footballer plays with.</summary>
    public SkillData? Equipped => Skills.FirstOrDefault(skill => skill.IsEquipped);

    public static OwnSkills Build(POWER_TYPE power)
    {
        var (list, ranks) = BuildRanks(1008, 232);
        var nothing = NoSkills.Build().On(list.Content.Actor);
        nothing.Actor.SiblingIndex = 0;
        return list.Actor.Add(new OwnSkills { PowerType = power, List = list, Ranks = ranks, Nothing = nothing });
    }

    public override void Add(IEnumerable<SkillData> others)
    {
        base.Add(others);
        Nothing.Actor.ActiveSelf = !Skills.Any();
    }

    /// <summary>From SSS to D, or back.</summary>
    public void FlipOrder()
    {
        foreach (var rank in Ranks.OrderByDescending(rank => rank.Actor.SiblingIndex).ToArray()) rank.Actor.SiblingIndex = Ranks.Count;
    }

    /// <summary>The user plays with it from now on.</summary>
    public void Celebrate(SkillData skill) => CellOf(skill).Tick.Transform.PunchScale(new(0.4f), 0.4);

    protected override SkillObject BuildCell() => Ui.SkillCard();

    /// <summary>Only what is learned can be played with.</summary>
    protected override void Look(SkillObject cell, SkillData skill)
    {
        cell.Setup(skill.PowerType, skill.BaseMaster, skill.Share, skill.IsLearned ? SkillState.Learned : SkillState.Learning);
        cell.SkillButton.Interactable = skill.IsLearned;
        if (skill.IsEquipped) cell.SetInUse();
        if (!skill.IsLearned) cell.ShowPoints(skill.Training.TrainingPoint, skill.Training.NeedTrainingPoint);
    }
}
