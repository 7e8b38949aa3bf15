/*
 * Checks that the appearance ends its number of seconds after the start tick, in UTC and exact to
 * the tick. The largest int, some 68 years, shows that turning seconds into ticks must not
 * overflow 32 bits.
 */
namespace Vesk.Contract.Tests.Stadium;

public class SimpleStadiumPlayerTests
{
    [Theory]
    [InlineData("2024-05-01T10:00:00Z", 0, "2024-05-01T10:00:00Z")]
    [InlineData("2024-05-01T10:00:00.1234567Z", 1200, "2024-05-01T10:20:00.1234567Z")]
    [InlineData("2024-05-01T10:00:00Z", int.MaxValue, "2092-05-19T13:14:07Z")]
    public void Appearance_runs_from_its_start_for_its_seconds(string start, int seconds, string end)
    {
        var player = new SimpleStadiumPlayer
        {
            AppearStartTick = DateTimeOffset.Parse(start).UtcTicks,
            AppearSecond = seconds,
        };

        Assert.Equal(DateTimeOffset.Parse(start).UtcDateTime, player.AppearStartDateTime);
        Assert.Equal(DateTimeOffset.Parse(end).UtcDateTime, player.AppearEndDateTime);
        Assert.Equal(DateTimeKind.Utc, player.AppearEndDateTime.Kind);
    }
}
