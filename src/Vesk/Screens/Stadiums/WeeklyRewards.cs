namespace Vesk;

/// <summary>
/// The rewards that points bring at the home stadium, and which of them have been celebrated on this device. They begin anew each
/// week, at a new home and for another user.
/// </summary>
public static class WeeklyRewards
{
    const string Key = "WeeklyStadiumReward", AboutKey = "WeeklyStadiumRewardAbout";

    /// <summary>What the same points bring, in the server's order: the fewest points first.</summary>
    public static IReadOnlyList<IReadOnlyList<StadiumContributionBonusItemValue>> TiersOf(StadiumContributionLogResponse log) =>
        [.. (log.BonusItemList ?? []).GroupBy(item => item.StadiumPoint).Select(tier => tier.ToArray())];

    /// <summary>What has been reached since the last time. It counts as celebrated from now on.</summary>
    public static IReadOnlyList<IReadOnlyList<StadiumContributionBonusItemValue>> TakeReached(Ulid user, Ulid home, StadiumContributionLogResponse log)
    {
        var about = $"{user}/{home}/{log.AggregatingStartTime:O}";
        if (Preferences.GetText(AboutKey) != about) Forget();
        var celebrated = Preferences.Has(Key) ? LocalSaveDataManager.LoadList(Key) : [];
        var reached = TiersOf(log).TakeWhile(tier => tier[0].StadiumPoint <= log.WeeklyPoint).Where(tier => !celebrated.Contains(tier[0].StadiumPoint)).ToArray();
        LocalSaveDataManager.SaveList(Key, [.. celebrated, .. reached.Select(tier => tier[0].StadiumPoint)]);
        Preferences.SetText(AboutKey, about);
        return reached;
    }

    public static void Forget() => Preferences.Delete(Key);
}
