namespace Vesk.Duel;

/// <summary>The scenes that a duel opens over itself; <see cref="DuelQuestions"/> explains their answers.</summary>
public static class DuelScreenNames
{
    public const string Retry = "DuelRetry";
    public const string Giveup = "DuelGiveup";
    public const string SingleResult = "DuelPlayerGetBattleResult";
    public const string Result = "DuelResult";
    public const string SingleReward = "PlayerGetBattleReward";
    public const string Reward = "ChallengerBattleReward";
    public const string PlayerGet = "DuelPlayerGet";
    public const string TrainingResult = "DuelTrainingResult";
    public const string SkillAcquire = "DuelSkillAcquire";
}
