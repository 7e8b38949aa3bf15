/*
 * Fills one list with five sample rows: a check-in entry, a reward, two ranking rows and a
 * contribution summary. Names and the user's own data come from the loaded master tables and
 * WorldManager, the points are made up.
 */
namespace Vesk.Stadium;

/// <summary>The rows in the lists about a stadium's week.</summary>
sealed class StadiumRowsShowcase() : GameShowcase("StadiumRows")
{
    protected override void Fill(Actor page)
    {
        var (me, tables) = (WorldManager.Instance!.UserDetail!, MasterDataManager.Instance!);
        var entry = CheckInHistoryObject.Build();
        entry.SetData(new() { Title = tables.ShopItemMasterList[0].Names, Time = Time.UtcNow, Point = 10 });
        var reward = RewardItemObject.Build([new() { StadiumPoint = 400, ItemId = 50001, Number = 1 }, new() { StadiumPoint = 400, ItemId = 2, Number = 50 }], 150);
        // Opened in advance, so that the row appears with its details.
        reward.OpenDetail(true);
        var (mine, free) = (RankingUserSheet.BuildRow("4", isMine: true), RankingUserSheet.BuildRow("5"));
        mine.SetUserData(me, 1460, open: null);
        // The counterpart to the row above: a place in the ranking that nobody holds.
        free.SetEmptyData();
        var brief = ContributionRankingUI.Build();
        brief.SetUp("Label_Ranking_Result", 1460, () => Ui.Toast("…").On(page), null);
        Ui.List(16, 36, entry, reward, mine, free, brief).On(page);
    }
}
