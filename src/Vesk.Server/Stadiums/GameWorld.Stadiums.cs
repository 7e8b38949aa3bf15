namespace Vesk.Server;

sealed partial class GameWorld
{
    readonly ReadAhead<PlayRules> rules = new(() => options.Data.ReadRows<PlayRules>("rules/play.json"));

    public StadiumPlan Stadiums { get; } = new(options.Data);

    public PlayRules Rules => rules.Value;

    public Programme Programme => field ??= new(Master, Growth);

    public Onlookers Onlookers { get; } = new();

    /// <summary>
    /// Of past weeks only the last one is ever shown. What goes is not told by the clock, which may be wrong: the latest weeks in which
    /// anybody played stay.
    /// </summary>
    public void ForgetPastWeeks() => Store.Run(documents =>
    {
        const int kept = 4;
        var weeks = documents.Owners<StadiumWeek>().ToLookup(StadiumWeek.WeekOf);
        foreach (var past in weeks.OrderByDescending(week => week.Key).Skip(kept).SelectMany(week => week))
            documents.Remove<StadiumWeek>(past);
        var latest = weeks.Select(week => week.Key).OrderDescending().Take(kept).ToHashSet();
        foreach (var owner in documents.Owners<ContributionLog>().Where(owner => !latest.Contains(documents.Read<ContributionLog>(owner).Week)))
            documents.Remove<ContributionLog>(owner);
    });
}
