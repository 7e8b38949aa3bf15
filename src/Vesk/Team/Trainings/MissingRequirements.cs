/*
 * Puts into words why a skill can't be trained yet. It checks the user's level, then the
 * prerequisite skills, then the positions, and names only the first hindrance. The level rules are
 * read from a data file on first use and shared by all instances.
 */
using Vesk.Town;

namespace Vesk.Team;

/// <summary>What the user still lacks for a skill that a stadium teaches.</summary>
sealed class MissingRequirements(IReadOnlyList<SkillData> skills, IReadOnlyList<PositionTrainingStatusValue> positions)
{
    static readonly Lazy<Growth> growth = new(static () => GameData.Installed.Read<Growth>("rules/growth.json"));

    /// <summary>Empty where nothing is in the way.</summary>
    public string Of(SkillData skill)
    {
        if (skill.Training.Status != CAN_TRAINING_STATUS.NotEnoughUserStatus) return "";
        // Takes the first level whose highest rank reaches the skill's, so the rules must run from
        // low levels to high. If there is none, this is null and the comparison below is false.
        var level = growth.Value.UserLevels.FirstOrDefault(level => level.HighestRank >= skill.Rank)?.Level;
        if (level > WorldManager.Instance!.UserDetail?.Level) return GameText.GetText("Label_Training_FromLevel", level);
        if (skills.FirstOrDefault(other => !other.IsLearned && skill.Training.Prerequisites?.Contains(other.Id) == true) is { } first)
            return GameText.GetText("Label_Training_AfterSkill", first.BaseMaster.Names.ToLString());
        // A position's number is the place of its bit in the flag: number 3 tests 1 << 3 = 8.
        var fitting = positions.Where(position => skill.BaseMaster.PositionFlag.HasFlag((SPECIAL_SKILL_POSITION_FLAG)(1 << (int)position.Position))).ToArray();
        // One of them is enough.
        if (fitting.Length == 0 || fitting.Any(static position => position.Status == CAN_TRAINING_STATUS.Learned)) return "";
        return GameText.GetText(fitting.Length == 1 ? "Label_Training_NeedsOnly" : "Label_Training_NeedsPosition", LocalPositionUtility.GetPositionName(fitting[0].Position));
    }

    sealed record Growth(UserLevel[] UserLevels);

    sealed record UserLevel(int Level, ABILITY_ID HighestRank);
}
