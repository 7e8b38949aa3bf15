namespace Vesk.Server;

sealed partial class GameWorld
{
    /// <summary>How many of the latest weeks with any play are kept.</summary>
    public const int WeeksKept = 4;

    readonly ReadAhead<PlayRules> rules = new(() => options.Data.ReadRows<PlayRules>("rules/play.json"));

    public StadiumPlan Stadiums { get; } = new(options.Data);

    public PlayRules Rules => rules.Value;

    public Programme Programme => field ??= new(Master, Growth);

    public Onlookers Onlookers { get; } = new();

    /// <summary>
    /// Removes old weeks, since only the last one is ever shown. The clock may be wrong, so the latest weeks with any play stay. Users who
    /// have been away get their prizes first.
    /// </summary>
    public void ForgetPastWeeks() => Store.Run(documents =>
    {
        var weeks = documents.Owners<StadiumWeek>().ToLookup(StadiumWeek.WeekOf);
        var past = weeks.OrderByDescending(week => week.Key).Skip(WeeksKept).SelectMany(week => week).ToList();
        foreach (var user in past.SelectMany(week => documents.Read<StadiumWeek>(week).Shares).Select(share => share.User).Distinct())
            new GameCall(this, documents, user).SendPrizes();
        past.ForEach(documents.Remove<StadiumWeek>);
        var latest = weeks.Select(week => week.Key).OrderDescending().Take(WeeksKept).ToHashSet();
        foreach (var owner in documents.Owners<ContributionLog>().Where(owner => !latest.Contains(documents.Read<ContributionLog>(owner).Week)))
            documents.Remove<ContributionLog>(owner);
    });
}
