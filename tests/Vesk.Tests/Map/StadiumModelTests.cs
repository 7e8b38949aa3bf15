/*
 * Checks the values of StadiumInfomation that change with time: supporters, display rates,
 * expiring flags and the wait for the next players. The constructor puts a clock that stands still
 * into the static Time.Clock, and a test sets its Now to the moment it asks about. Dispose must
 * put the system clock back, or later tests would find time standing still.
 */
using Kiln;
using Vesk.Contract;

namespace Vesk.Tests.Map;

/// <summary>What a stadium tells of itself at a moment.</summary>
public sealed class StadiumModelTests : IDisposable
{
    static readonly DateTime noon = new(2026, 5, 1, 12, 0, 0, DateTimeKind.Utc);

    readonly Clock clock = new();

    public StadiumModelTests() => Time.Clock = clock;

    [Theory]
    [InlineData(5, 12, 30, 0)]
    [InlineData(14, 12, 30, 0)]
    // Ten seconds after the last one came, what is placed there now counts again.
    [InlineData(15, 4, 110, 0)]
    [InlineData(15, 12, 30, 1)]
    public void Elite_supporters_of_who_has_just_appeared_count_for_a_moment(int second, int count, int rate, int appearing)
    {
        // Three placed flags and one of the stadium's own make the 4 supporters, at rate 110, that
        // count when no newcomer does.
        var stadium = new StadiumInfomation { StadiumItemInfo = new() { EliteFlagCount = 3, StadiumBaseEliteCount = 1, DisplayRate = 110 } };
        // The player of second 5 replaces the one of second 0. The third never adds his 99
        // supporters, but from second 6 on he makes the country flag appear.
        stadium.SetSimplePlayers([Player(0, 7, 20), Player(5, 12, 30), Player(6, 99, 99, PLAYER_TRANSACTION_CLASS.Nationality)]);
        clock.Now = noon.AddSeconds(second);
        Assert.Equal((count, rate), (stadium.GetActiveEliteItemCount(appearing == 1), stadium.GetActiveEliteItemDisplayRate(appearing == 1)));
        Assert.Equal(second >= 6, stadium.IsFlagAppearancePlayer(FlagType.Country));
    }

    [Theory]
    [InlineData(12, 19, 30, 30)]
    [InlineData(12, 45, 0, 900)]
    [InlineData(12, 20, 0, 1200)]
    public void The_next_players_come_at_their_minute_or_with_the_hour(int hour, int minute, int second, int wait)
    {
        clock.Now = new(2026, 5, 1, hour, minute, second, DateTimeKind.Utc);
        // At 12:20:00 sharp the minute 20 is already past, so the wait runs to 12:40; at 12:45 it
        // runs to minute 0 of the next hour, 900 seconds.
        Assert.Equal(wait, new StadiumInfomation { StadiumValues = new() { StadiumPlayerPopupMinuteList = [0, 20, 40] } }.GetEliteItemCycleSecond());
    }

    [Fact]
    public void A_flag_that_has_expired_counts_for_nothing()
    {
        var stadium = new StadiumInfomation { StadiumItemInfo = new() { CountryFlagType = (NATIONALITY_ID)400, CountryFlagExpire = noon } };
        clock.Now = noon.AddSeconds(-1);
        Assert.Equal(100400, stadium.GetActiveFlagItemID(FlagType.Country));
        clock.Now = noon;
        // The moment of expiry itself no longer counts; one second earlier flag 400 still gave
        // item 100400.
        Assert.Equal(0, stadium.GetActiveFlagItemID(FlagType.Country));
    }

    public void Dispose() => Time.Clock = TimeProvider.System;

    /// <summary>
    /// The 600 seconds of presence outlast the tested moments, so nobody drops out merely by
    /// leaving.
    /// </summary>
    static SimpleStadiumPlayer Player(int second, int supporters, int rate, PLAYER_TRANSACTION_CLASS reason = PLAYER_TRANSACTION_CLASS.Near) => new()
    {
        AppearStartTick = noon.AddSeconds(second).Ticks,
        AppearSecond = 600,
        EliteSupporterCount = supporters,
        DisplayRate = rate,
        AppearClass = reason
    };

    sealed class Clock : TimeProvider
    {
        public DateTime Now { get; set; } = noon;

        /// <summary>
        /// The conversion from DateTime respects its kind; since Now is UTC, the offset is zero and
        /// nothing shifts.
        /// </summary>
        public override DateTimeOffset GetUtcNow() => Now;
    }
}
