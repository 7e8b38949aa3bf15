using Vesk.Contract;
using Vesk.Stadium;

namespace Vesk.Tests.Stadium;

/// <summary>What follows from clock and former duels alone.</summary>
public sealed class VisitTests
{
    static readonly Ulid player = Ulid.NewUlid();

    [Theory]
    [InlineData(GAME_RESULT_STATUS.Lose, 1, 2, DuelChance.Open)]
    [InlineData(GAME_RESULT_STATUS.Lose, 2, 2, DuelChance.NeedsTicket)]
    [InlineData(GAME_RESULT_STATUS.Interruption, 1, 0, DuelChance.NeedsTicket)]
    [InlineData(GAME_RESULT_STATUS.Lose, 5, 5, DuelChance.Lost)]
    [InlineData(GAME_RESULT_STATUS.Win, 0, 5, DuelChance.Won)]
    public void Whoever_has_lost_needs_a_permit_for_each_further_try(GAME_RESULT_STATUS last, int tries, int permits, DuelChance chance)
    {
        GameSessionHistoryValue[] histories = [new() { TargetKey = player, LastGameResult = last, RevengeCount = tries, RevengePermits = permits }];
        Assert.Equal(chance, StadiumMenuController.CheckRevenge(histories, player, mostTickets: 5));
        Assert.Equal(DuelChance.Open, StadiumMenuController.CheckRevenge(histories, Ulid.NewUlid(), mostTickets: 5));
    }

    [Theory]
    [InlineData(175, false, EliteItemState.PlayerAppearing, "0:05")]
    [InlineData(169, false, EliteItemState.UseEnable, "2:14")]
    [InlineData(169, true, EliteItemState.PlayerAppearing, "0:00")]
    [InlineData(35, false, EliteItemState.UseEnable, "0:00")]
    public void Elite_supporters_can_be_invited_until_shortly_before_the_next_players(int seconds, bool isAppearing, EliteItemState state, string time)
    {
        var window = EliteWindow.At(seconds, isAppearing, 0);
        Assert.Equal((state, time), (window.State, window.Left));
        Assert.Equal(EliteItemState.UseDisable, EliteWindow.At(34, false, 0).State);
    }
}
