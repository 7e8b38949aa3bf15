namespace Vesk.Duel;

/// <summary>The screens after a duel are empty until the duel opens them. Developers who open one on its own get it with a sample duel.</summary>
public static class DuelScreens
{
    /// <summary>Whether the open screen has finished showing everything step by step.</summary>
    public static bool HasShownAll => DuelScreenShowcase.HasShownAll;

    /// <returns>The scene to open instead; the same one for most.</returns>
    public static string Prepared(string sceneName) => sceneName switch
    {
        DuelScreenNames.Retry => "LostRound",
        DuelScreenNames.Giveup => "NextMatch",
        DuelScreenNames.SingleResult => "ResultSingle",
        DuelScreenNames.Result => "ResultMatches",
        DuelScreenNames.SingleReward => "Reward",
        DuelScreenNames.Reward => "RewardStreet",
        DuelScreenNames.PlayerGet => "PlayerGet",
        DuelScreenNames.TrainingResult => "TrainingResult",
        DuelScreenNames.SkillAcquire => "SkillLearnt",
        _ => sceneName
    };
}
