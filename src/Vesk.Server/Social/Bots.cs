using System.Collections.Concurrent;

namespace Vesk.Server;

/// <summary>The computer-controlled users. When they act depends only on place and time, so nothing has to run while nobody is looking.</summary>
sealed class Bots(GameData data)
{
    /// <summary>How often somebody says something.</summary>
    static readonly TimeSpan talkEvery = TimeSpan.FromMinutes(4);

    /// <summary>How often somebody comes to a stadium.</summary>
    public static TimeSpan VisitEvery { get; } = TimeSpan.FromMinutes(15);

    /// <summary>Nobody is punctual to the second.</summary>
    static readonly TimeSpan delay = TimeSpan.FromMinutes(1);

    readonly Bot[] all = data.ReadRows<Bot[]>("people/people.json");
    readonly ConcurrentDictionary<long, HashSet<Ulid>> fans = new();

    /// <summary>Lasts until the next visitor has come.</summary>
    public static TimeSpan VisitLasts { get; } = VisitEvery + 2 * delay;

    public static IEnumerable<Turn> Talks(ulong place, DateTime after, DateTime until) => Turns(place, after, until, talkEvery);

    /// <summary>The latest visit.</summary>
    public static Turn VisitOf(ulong stadium, DateTime now) => Turns(stadium, now - VisitEvery - delay, now, VisitEvery).Last();

    /// <summary>Everyone who is awake, the most eager for this turn first.</summary>
    /// <param name="language">Its speakers come first and count as awake at any hour.</param>
    public IEnumerable<Bot> CandidatesFor(Turn turn, LANG_CODE? language = null) =>
        all.Where(bot => bot.Speaks == language || bot.IsAwake(turn.Time))
            .OrderByDescending(bot => bot.Speaks == language).ThenBy(bot => new Dice(turn.Seed, (ulong)bot.UserNo).Next());

    /// <summary>Everyone, the keenest traveller first. While they travel, the time at home doesn't matter.</summary>
    public IEnumerable<Bot> Travellers(Turn turn) => all.OrderBy(bot => new Dice(turn.Seed, (ulong)bot.UserNo).Next());

    /// <summary>
    /// Who supports a club, as its other fans see it: two thirds of the speakers of each language. There are more clubs than people, and no
    /// fan should be alone.
    /// </summary>
    public HashSet<Ulid> FansOf(long club) => fans.GetOrAdd(club, _ =>
    [
        .. all.GroupBy(bot => bot.Speaks)
            .SelectMany(people => people
                .OrderByDescending(bot => bot.SupportTeamId == club).ThenBy(bot => new Dice((ulong)club, (ulong)bot.UserNo).Next())
                .Take((people.Count() * 2 + 2) / 3))
            .Select(bot => bot.Key),
    ]);

    /// <summary>A club where the user finds somebody to talk to.</summary>
    public long ClubOf(LANG_CODE language) => all.First(bot => bot.Speaks == language).SupportTeamId;

    /// <summary>
    /// Those who collect points at a stadium every week, even if nobody looks, and their points so far. A few can win; the others only fill
    /// the table.
    /// </summary>
    /// <param name="passed">How much of the week is over, from 0 to 1.</param>
    public IEnumerable<(Bot Person, int Points)> RivalsOf(ulong stadium, int level, long week, double passed, PlayRules rules)
    {
        const int favourites = 4;
        var (rivals, step) = (rules.Rivals, rules.Points.DuelWon);
        var best = passed * (rivals.BestPoints + rivals.BestPointsPerLevel * level);
        return all.OrderBy(bot => new Dice(stadium, (ulong)bot.UserNo).Next()).Take(rivals.Number + rivals.NumberPerLevel * level)
            .Select((bot, place) => (bot, PointsOf(bot, place < favourites ? 1 - 0.1 * place : 0.6 * Math.Pow(0.87, place - favourites))))
            .Where(regular => regular.Item2 > 0);

        // Nobody plays the same amount every week.
        int PointsOf(Bot bot, double share) =>
            (int)(best * share * (75 + new Dice(stadium ^ (ulong)week, (ulong)bot.UserNo).Next(50)) / 100 / step) * step;
    }

    static IEnumerable<Turn> Turns(ulong place, DateTime after, DateTime until, TimeSpan every)
    {
        for (var number = after.Ticks / every.Ticks; number * every.Ticks <= until.Ticks; number++)
        {
            var dice = new Dice(place, (ulong)number);
            var time = new DateTime(number * every.Ticks, DateTimeKind.Utc).AddSeconds(dice.Next((int)delay.TotalSeconds));
            if (time > after && time <= until) yield return new(time, dice.Next());
        }
    }

    /// <summary>A moment at which one of them does something.</summary>
    /// <param name="Seed">For all random choices.</param>
    public readonly record struct Turn(DateTime Time, ulong Seed);
}
