namespace Vesk.Server;

/// <summary>
/// The users whom the server plays. When they do something follows from place and time, so nothing has to run while nobody
/// looks.
/// </summary>
sealed class People(GameData data)
{
    /// <summary>So often somebody says something.</summary>
    static readonly TimeSpan TalkEvery = TimeSpan.FromMinutes(4);

    /// <summary>So often somebody comes to a stadium.</summary>
    public static TimeSpan VisitEvery { get; } = TimeSpan.FromMinutes(15);

    /// <summary>Nobody is punctual to the second.</summary>
    static readonly TimeSpan Delay = TimeSpan.FromMinutes(1);

    readonly Person[] all = data.ReadRows<Person[]>("people/people.json");

    /// <summary>Until after the next one has come.</summary>
    public static TimeSpan VisitLasts { get; } = VisitEvery + 2 * Delay;

    public static IEnumerable<Turn> Talks(ulong place, DateTime after, DateTime until) => Turns(place, after, until, TalkEvery);

    /// <summary>The latest one.</summary>
    public static Turn VisitOf(ulong stadium, DateTime now) => Turns(stadium, now - VisitEvery - Delay, now, VisitEvery).Last();

    /// <summary>All who are awake, in the order in which they would like the turn.</summary>
    public IEnumerable<Person> WhoMay(Turn turn) =>
        all.Where(person => person.IsAwake(turn.Time)).OrderBy(person => new Lot(turn.Seed, (ulong)person.UserNo).Next());

    /// <summary>
    /// Those who play at a stadium every week, whether anybody looks or not, and how many duels they have won so far.
    /// </summary>
    /// <param name="passed">How much of the week is over, from 0 to 1.</param>
    public IEnumerable<(Person Person, int Wins)> RegularsOf(ulong stadium, long week, double passed)
    {
        const int regulars = 8;
        const int mostWins = 12;
        return all.OrderBy(person => new Lot(stadium, (ulong)person.UserNo).Next()).Take(regulars)
            .Select(person => (person, (int)(passed * (1 + new Lot(stadium ^ (ulong)week, (ulong)person.UserNo).Next(mostWins)))))
            .Where(regular => regular.Item2 > 0);
    }

    static IEnumerable<Turn> Turns(ulong place, DateTime after, DateTime until, TimeSpan every)
    {
        for (var number = after.Ticks / every.Ticks; number * every.Ticks <= until.Ticks; number++)
        {
            var lot = new Lot(place, (ulong)number);
            var time = new DateTime(number * every.Ticks, DateTimeKind.Utc).AddSeconds(lot.Next((int)Delay.TotalSeconds));
            if (time > after && time <= until)
                yield return new(time, lot.Next());
        }
    }

    /// <summary>A moment at which one of them does something.</summary>
    /// <param name="Seed">For whatever has to be drawn.</param>
    public readonly record struct Turn(DateTime Time, ulong Seed);
}
