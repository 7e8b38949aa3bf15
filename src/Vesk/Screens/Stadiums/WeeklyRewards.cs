namespace Vesk;

/// <summary>
/// The rewards that points bring at the home stadium, and which of them have been celebrated on this device. They start afresh
/// each week, at a new home and for another user.
/// </summary>
public static class WeeklyRewards
{
    const string Key = "WeeklyStadiumReward", AboutKey = "WeeklyStadiumRewardAbout";

    /// <summary>The rewards grouped by the points they take, in the server's order: the fewest points first.</summary>
    public static IReadOnlyList<IReadOnlyList<StadiumContributionBonusItemValue>> TiersOf(StadiumContributionLogResponse log) =>
        [.. (log.BonusItemList ?? []).GroupBy(item => item.StadiumPoint).Select(tier => tier.ToArray())];

    /// <summary>The rewards reached since the last time, one after another. Each counts as celebrated once it is taken.</summary>
    public static IEnumerable<IReadOnlyList<StadiumContributionBonusItemValue>> TakeReached(Ulid user, Ulid home, StadiumContributionLogResponse log)
    {
        var about = $"{user}/{home}/{log.AggregatingStartTime:O}";
        if (Preferences.GetText(AboutKey) != about || !Preferences.Has(Key)) LocalSaveDataManager.SaveList(Key, []);
        Preferences.SetText(AboutKey, about);
        foreach (var tier in TiersOf(log).TakeWhile(tier => tier[0].StadiumPoint <= log.WeeklyPoint))
        {
            var celebrated = LocalSaveDataManager.LoadList(Key);
            if (celebrated.Contains(tier[0].StadiumPoint)) continue;
            LocalSaveDataManager.SaveList(Key, [.. celebrated, tier[0].StadiumPoint]);
            yield return tier;
        }
    }

    public static void Forget() => Preferences.Delete(Key);
}
