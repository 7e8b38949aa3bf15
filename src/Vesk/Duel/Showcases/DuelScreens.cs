namespace Vesk.Duel;

/// <summary>The screens after a duel are empty until the duel asks them. A developer who opens one by itself gets it with a duel that was prepared.</summary>
public static class DuelScreens
{
    /// <summary>Whether the one that is open has shown all that it tells step by step.</summary>
    public static bool IsTold => DuelScreenShowcase.IsTold;

    /// <returns>The scene to open for this one; most stand by themselves.</returns>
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
