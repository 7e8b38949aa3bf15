/*
 * Lists the skills of one colour, each cell looking and reacting according to its training status.
 * Build makes the column, its owner then adds the offered skills, and Look dresses a cell for a
 * skill. One MissingRequirements serves all columns and words what a locked skill lacks.
 */
namespace Vesk.Team;

/// <summary>What a stadium teaches of one colour.</summary>
sealed class TaughtSkills : SkillColumn
{
    public required MissingRequirements Missing { get; init; }

    public static TaughtSkills Build(POWER_TYPE power, MissingRequirements missing)
    {
        var (list, ranks) = BuildRanks(320, 300);
        return list.Actor.Add(new TaughtSkills { PowerType = power, List = list, Ranks = ranks, Missing = missing });
    }

    protected override SkillObject BuildCell() => Ui.SkillObject();

    /// <summary>What is out of reach can't be pressed, and says what it takes.</summary>
    protected override void Look(SkillObject cell, SkillData skill)
    {
        // Any status but Learned and Ok counts as out of reach, so a new one locks the cell until
        // it gets its own case here.
        var (state, tick) = skill.Training.Status switch
        {
            CAN_TRAINING_STATUS.Learned => (SkillState.Learned, TickState.Learned),
            CAN_TRAINING_STATUS.Ok => (SkillState.Learning, default(TickState?)),
            _ => (SkillState.OutOfReach, null)
        };
        cell.Setup(skill.PowerType, skill.BaseMaster, skill.Share, state, tick);
        cell.SkillButton.Interactable = state != SkillState.OutOfReach;
        if (state == SkillState.OutOfReach) cell.Points.Text = Missing.Of(skill);
        // A learned skill gets neither text from here.
        if (state == SkillState.Learning) cell.ShowPoints(skill.Training.TrainingPoint, skill.Training.NeedTrainingPoint);
    }
}
