namespace Vesk.Server;

/// <summary>A computer-controlled user, as described in the game data.</summary>
/// <param name="Language">Of their lines.</param>
/// <param name="ActiveHours">First and last hour of their day, in their home's time.</param>
/// <param name="Lines">What they write, from the first line of the day to the last.</param>
/// <param name="Players">Master ids of their friend players.</param>
sealed record Bot(
    int UserNo,
    string Name,
    string Language,
    GENDER_ID Gender,
    int Level,
    POSITION_ID Position,
    DOMINANT_ID Dominant,
    long SupportTeamId,
    UserAvatarIDValue Avatar,
    BotHome HomeStadium,
    int AwardId,
    long[] Players,
    int[] ActiveHours,
    string[] Lines)
{
    static readonly DateTimeOffset beginning = new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>The same on every server.</summary>
    public Ulid Key { get; } = Ulid.NewUlid(beginning, [0, 0, 0, 0, 0, 0, 0, 0, (byte)(UserNo >> 8), (byte)UserNo]);

    public LANG_CODE Speaks { get; } = Enum.GetValues<LANG_CODE>().First(language => language.Name() == Language);

    public bool IsAwake(DateTime utc) => IsUp(HourAtHome(utc));

    /// <summary>Lines that suit the hour, best first. Outside their day, only lines from its middle, which neither greet nor tell the time.</summary>
    /// <param name="hour">The reader's local time.</param>
    public IEnumerable<string> LinesAt(double hour, ulong seed)
    {
        const int near = 3;
        if (!IsUp(hour))
        {
            var timeless = Lines[(Lines.Length / 4)..(Lines.Length * 3 / 4)];
            var first = (int)(seed % (ulong)timeless.Length);
            return timeless[first..].Concat(timeless[..first]);
        }

        var day = (hour - ActiveHours[0]) / (ActiveHours[1] - ActiveHours[0]);
        var best = Math.Clamp((int)(day * Lines.Length) + (int)(seed % 3) - 1, 0, Lines.Length - 1);
        return Lines.Index().OrderBy(line => Math.Abs(line.Index - best)).TakeWhile(line => Math.Abs(line.Index - best) <= near).Select(line => line.Item);
    }

    bool IsUp(double hour) => hour >= ActiveHours[0] && hour < ActiveHours[1];

    /// <summary>In solar time.</summary>
    double HourAtHome(DateTime utc) => (utc.TimeOfDay.TotalHours + HomeStadium.Longitude / 15 + 24) % 24;
}
