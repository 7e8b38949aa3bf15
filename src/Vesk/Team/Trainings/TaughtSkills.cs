namespace Vesk.Team;

/// <summary>What a stadium teaches of one colour: the ranks that it teaches come first.</summary>
sealed class TaughtSkills : SkillColumn
{
    /// <summary>From D to SSS.</summary>
    public required IReadOnlyList<RankObject> Ranks { get; init; }

    public required TrainingHurdle Hurdle { get; init; }

    public static TaughtSkills Build(POWER_TYPE power, TrainingHurdle hurdle)
    {
        var empty = GameText.GetText("Skill_Has_NoSkill");
        var ranks = new RankObject[(int)ABILITY_ID.MAX];
        for (var i = 0; i < ranks.Length; i++) ranks[i] = Ui.RankBlock(ABILITY_ID.D + (short)i, empty);
        var list = Ui.List(12, 36, ranks);
        list.Content.Actor.Get<VerticalLayout>()!.Padding = new(36, 20, 36, 60);
        return list.Actor.Add(new TaughtSkills { PowerType = power, List = list, Ranks = ranks, Hurdle = hurdle });
    }

    protected override SkillObject Place(SkillData skill)
    {
        var cell = Ui.SkillObject();
        Ranks[skill.Rank - ABILITY_ID.D].Add(cell);
        return cell;
    }

    protected override void Arrange()
    {
        foreach (var rank in Ranks.Where(rank => rank.IsEmpty)) rank.Actor.SiblingIndex = Ranks.Count - 1;
    }

    protected override void Look(SkillObject cell, SkillData skill)
    {
        var (state, tick) = skill.Training.Status switch
        {
            CAN_TRAINING_STATUS.Learned => (SkillState.Learned, TickState.Learned),
            CAN_TRAINING_STATUS.Ok => (SkillState.Learning, default(TickState?)),
            _ => (SkillState.OutOfReach, null)
        };
        cell.Setup(skill.PowerType, skill.BaseMaster, skill.Share, state, tick);
        if (state == SkillState.OutOfReach) cell.Points.Text = Hurdle.Of(skill);
        if (state == SkillState.Learning) cell.ShowPoints(skill.Training.TrainingPoint, skill.Training.NeedTrainingPoint);
    }
}
