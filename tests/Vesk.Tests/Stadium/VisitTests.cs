/*
 * Checks two calculations that need neither server nor scene: whether a player may be challenged
 * again after former duels, and which state, time and colour the invitation of elite supporters
 * has at a given number of seconds before the next players.
 */
using Vesk.Contract;
using Vesk.Stadium;

namespace Vesk.Tests.Stadium;

/// <summary>What follows from clock and former duels alone.</summary>
public sealed class VisitTests
{
    static readonly Ulid player = Ulid.NewUlid();

    /// <summary>
    /// Tries are held against permits: 1 of 2 leaves the duel open, 2 of 2 asks for a ticket, and 5
    /// tries with mostTickets at 5 are the end.
    /// </summary>
    [Theory]
    [InlineData(GAME_RESULT_STATUS.Lose, 1, 2, DuelAvailability.Open)]
    [InlineData(GAME_RESULT_STATUS.Lose, 2, 2, DuelAvailability.NeedsTicket)]
    [InlineData(GAME_RESULT_STATUS.Interruption, 1, 0, DuelAvailability.NeedsTicket)]
    [InlineData(GAME_RESULT_STATUS.Lose, 5, 5, DuelAvailability.Lost)]
    [InlineData(GAME_RESULT_STATUS.Win, 0, 5, DuelAvailability.Won)]
    public void Whoever_has_lost_needs_a_permit_for_each_further_try(GAME_RESULT_STATUS last, int tries, int permits, DuelAvailability availability)
    {
        GameSessionHistoryValue[] histories = [new() { TargetKey = player, LastGameResult = last, RevengeCount = tries, RevengePermits = permits }];
        Assert.Equal(availability, StadiumMenuController.CheckRevenge(histories, player, mostTickets: 5));
        // A history with somebody else must not count.
        Assert.Equal(DuelAvailability.Open, StadiumMenuController.CheckRevenge(histories, Ulid.NewUlid(), mostTickets: 5));
    }

    /// <param name="red">How red the background of the time is.</param>
    /// <param name="then">0.15 seconds later.</param>
    /// <param name="isSettled">The rate counts for those who come now.</param>
    [Theory]
    [InlineData(175, false, EliteItemState.PlayerAppearing, "0:05", 1, 1, true)]
    [InlineData(169, false, EliteItemState.UseEnable, "2:14", 0, 0, false)]
    [InlineData(169, true, EliteItemState.PlayerAppearing, "0:00", 1, 1, true)]
    [InlineData(65, false, EliteItemState.UseEnable, "0:30", 0, 0.6f, false)]
    [InlineData(45, false, EliteItemState.UseEnable, "0:10", 0, 1, false)]
    [InlineData(35, false, EliteItemState.UseEnable, "0:00", 1, 1, false)]
    [InlineData(34, false, EliteItemState.UseDisable, "0:44", 1, 1, false)]
    [InlineData(20, false, EliteItemState.UseDisable, "0:30", 1, 1, true)]
    public void Elite_supporters_can_be_invited_until_shortly_before_the_next_players(int seconds, bool isAppearing, EliteItemState state, string time, float red, float then, bool isSettled)
    {
        // While inviting is possible, the time shown ends 35 seconds early, so 65 gives 0:30;
        // below that it counts 10 seconds more, so 34 gives 0:44.
        var status = EliteStatus.At(seconds, isAppearing, 0);
        Assert.Equal((state, time, red, then, isSettled), (status.State, status.Left, status.RedAt(0), MathF.Round(status.RedAt(0.15), 1), status.IsSettled));
    }
}
