/*
 * Checks the parts of WorldManager that depend on the user's data, on stored preferences and on
 * the time. The constructor replaces Time.Clock with a clock that stands still until a test moves
 * it, so limits can be hit to the minute. Some checks remember their last answer between calls, so
 * the order of the calls in those tests matters.
 */
using Kiln;
using Vesk.Contract;

namespace Vesk.Tests;

public sealed class WorldTests : ManagerTest
{
    readonly TestClock clock = new();

    public WorldTests() => Time.Clock = clock;

    [Fact]
    public void What_the_server_tells_of_the_user_is_what_plays_in_duels()
    {
        var world = Begin<WorldManager>();
        // Set before UserDetail, to show that assigning the detail leaves the award alone.
        world.UserInfomation.GameAdd.Award = "Old hand";
        world.UserDetail = new()
        {
            Name = "Mika",
            Level = 4,
            Position = POSITION_ID.GK,
            Dominant = DOMINANT_ID.Left,
            DuelParameter = new() { Cp = 900, RateRed = 12.9f, RateBlue = 0.5f, RateYellow = 7, SpecialSkills = [new() { Type = POWER_TYPE.Blue, Id = 5124354 }] },
            UserState = new() { FreeCoin = 30, PaidCoin = 2, ItemBoxMax = 300, Exp = new() { Point = 40, NextPoint = 90 } }
        };

        var (game, person) = (world.UserInfomation.Game, world.UserInfomation.GameAdd);
        Assert.Equal((30, 2, 40, 90, 300), (world.GetUserTotalCoinFree(), world.GetUserTotalCoinPaid(), game.Exp, person.MaxExp, world.UserInfomation.ItemBox.Capacity));
        Assert.Equal((0, 5124354, "Old hand"), (person.RedSpecialSkillEquipmentID, person.BlueSpecialSkillEquipmentID, person.Award));
        var player = world.GetUserDuelData();
        Assert.Equal(("Mika", 4, ABILITY_ID.B, POSITION_ID.GK, DOMINANT_ID.Left), (player.Name, player.Lv, player.Ability, player.Position, player.Dominant));
        var energy = player.EnergyParameter;
        // Rates lose their fraction: 12.9 becomes 12 and 0.5 becomes 0. Red with 12 is the first
        // energy, yellow with 7 the second.
        Assert.Equal((900, 12, 0, 7, POWER_TYPE.Red, POWER_TYPE.Yellow), (energy.TotalPower, energy.RedRate, energy.BlueRate, energy.YellowRate, energy.FirstEnergy, energy.SecondEnergy));
    }

    [Fact]
    public void Settings_outlive_a_run_and_one_that_cannot_be_read_is_the_usual_one()
    {
        var world = Begin<WorldManager>();
        world.UserInfomation.Settings.Music = world.UserInfomation.Settings.MailNotification = false;
        world.SaveUserInfomationSettings();
        // Spoils one stored text after saving; CreateUserInfo then reads both again, and the
        // unreadable one falls back to true although false was saved.
        Preferences.SetText("UserInfo.Settings.MailNotification", "perhaps");
        world.CreateUserInfo();
        Assert.Equal((false, true), (world.UserInfomation.Settings.Music, world.UserInfomation.Settings.MailNotification));
    }

    [Fact]
    public void A_moving_candy_works_on_while_the_game_is_closed()
    {
        var world = Begin<WorldManager>();
        Assert.Equal(MovingCandyState.None, world.CheckMovingCandyEnable());
        world.SetMovingCandyTime(Time.UtcNow);
        Assert.Equal(MovingCandyState.None, world.CheckMovingCandyEnable());

        world.SetMovingCandyTime(Time.UtcNow.AddMinutes(30));
        // Drops what is held in memory, as a new start would, so the check has to go by what was
        // stored.
        world.MovingCandyInfo = null;
        clock.Now += TimeSpan.FromMinutes(29);
        Assert.Equal(MovingCandyState.Validity, world.CheckMovingCandyEnable());
        clock.Now += TimeSpan.FromMinutes(1);
        Assert.Equal(MovingCandyState.Invalid, world.CheckMovingCandyEnable());
        world.ResetMovingCandyInfo();
        Assert.Equal(MovingCandyState.None, world.CheckMovingCandyEnable());
    }

    [Fact]
    public void A_warning_comes_back_after_half_an_hour()
    {
        // Asking is also what starts the half hour: a yes is remembered with its time. 29 minutes
        // later the answer is no, at 30 it is yes again.
        bool Asks() => WorldManager.LocalHalfAnHourProgressCheck("Map.SpeedWarning.HalfAnHour");
        Assert.True(Asks());
        clock.Now += TimeSpan.FromMinutes(29);
        Assert.False(Asks());
        clock.Now += TimeSpan.FromMinutes(1);
        Assert.True(Asks());
        // A clock set back to before the last yes must not silence the warning.
        clock.Now -= TimeSpan.FromDays(1);
        Assert.True(Asks());
    }

    [Fact]
    public void A_new_day_is_told_once()
    {
        // Hours from noon: 1 is still the same day, 24 and 25 are the next. A yes is remembered
        // with its day, so the calls have to run in this order.
        bool[] days = [.. new[] { 0, 1, 24, 25 }.Select(hours =>
        {
            clock.Now = new DateTime(2030, 5, 6, 12, 0, 0, DateTimeKind.Local).AddHours(hours);
            return WorldManager.LocalOneDayProgressCheck("day");
        })];
        Assert.Equal([true, false, true, false], days);
    }

    /// <summary>
    /// The user has 100 coins and room for 110. 11 pieces at 10 exceed both (110 coins, 111 held),
    /// and room is named first; 10 at 11 exceed the coins alone. int.MaxValue twice would wrap to
    /// -2 in int, so the price must not be multiplied there.
    /// </summary>
    [Theory]
    [InlineData(10, 10, 100, ItemBuyError.None)]
    [InlineData(10, 11, 100, ItemBuyError.CapacityOver)]
    [InlineData(11, 10, 100, ItemBuyError.CoinOver)]
    [InlineData(int.MaxValue, 2, 100, ItemBuyError.CoinOver)]
    [InlineData(10, 1, 109, ItemBuyError.None)]
    [InlineData(10, 1, 110, ItemBuyError.CapacityOver)]
    public void Who_buys_needs_coins_and_room(int price, int count, int held, ItemBuyError expected)
    {
        var world = Begin<WorldManager>();
        (world.UserInfomation.Game.FreeCoin, world.UserInfomation.ItemBox.Capacity) = (100, 110);
        world.UserInfomation.ItemBox.Entry(LocalItemUtility.ENERGY_BALL, held);
        Assert.Equal(expected, world.ItemBuyCapacityZRZCCheck(price, count, COIN_TYPE.Free, capacityCheck: true));
    }

    /// <summary>
    /// LimitTick is the time left. 29 hours show as 5, since whole days are left out; an hour past
    /// a limit in days is still 0 and not over, and without a tick the placeholder stays.
    /// </summary>
    [Theory]
    [InlineData(NOTIFICATION_LIMIT_TYPE.Hour, 29 * TimeSpan.TicksPerHour, "5", false)]
    [InlineData(NOTIFICATION_LIMIT_TYPE.Day, -TimeSpan.TicksPerHour, "0", false)]
    [InlineData(NOTIFICATION_LIMIT_TYPE.Minute, -TimeSpan.TicksPerMinute, "-1", true)]
    [InlineData(NOTIFICATION_LIMIT_TYPE.None, 5L, "", false)]
    [InlineData(NOTIFICATION_LIMIT_TYPE.Minute, null, "##LIMIT##", false)]
    public void Notices_tell_how_long_they_count(NOTIFICATION_LIMIT_TYPE type, long? limit, string expected, bool isOver)
    {
        var message = new ChatMessage2Value { Message = "Mown for ##LIMIT##.", NotificationValue = new() { LimitType = type, LimitTick = limit } };
        Assert.Equal($"Mown for {expected}.", WorldManager.ChatLimitReplace(message));
        Assert.Equal(isOver, WorldManager.CheckChatLimit(message));
    }

    sealed class TestClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2030, 5, 6, 7, 8, 9, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
