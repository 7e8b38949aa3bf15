/*
 * Lays out the footballer cells in their different states on one page: six grouped cells in two
 * rows, three single ones below, and a needed item at the bottom. Everything is derived from the
 * loop index, through Card for the values on a card. The players come from the master tables, so
 * the page needs those loaded.
 */
namespace Vesk;

/// <summary>The user's footballers as lists show them, normally and while some are being released.</summary>
sealed class FriendCellsShowcase() : GameShowcase("FriendCells")
{
    protected override void Fill(Actor page)
    {
        // One player per BaseId, longest names first, to try the tightest fit. The loops below
        // reach index 8, so nine are needed.
        var players = MasterDataManager.Instance!.PlayerMasterList.DistinctBy(player => player.BaseId).OrderByDescending(player => player.Names.ToLString().Length).ToArray();
        for (var i = 0; i < 6; i++)
        {
            var cell = Ui.FriendParent().On(page).At(36 + i % 3 * 344, 40 + i / 3 * 420);
            var card = Card(players[i], i);
            // The groups grow by two cards: 1, 3, 5, 7, 9 and 11.
            cell.SetUp(new(new() { BaseId = players[i].BaseId, NewFlag = i == 0 }, [.. Enumerable.Repeat(card, i * 2 + 1)]));
            if (i >= 3) cell.ChangeStatus();
            cell.ChangeSelect(i == 4);
        }
        for (var i = 0; i < 3; i++)
        {
            var cell = Ui.FriendMaster().On(page).At(36 + i * 344, 890);
            // Passing 0, 3 and 6 makes the first card new and the second locked.
            cell.SetUp(new(new(), [Card(players[i + 6], i * 3)]));
            if (i == 2) cell.ChangeStatus();
            cell.ChangeSelect(i == 2);
        }
        var needed = Ui.NeededItem().On(page).Pin(Corner.Bottom, 0, 120);
        needed.ChangeIcon(MasterDataManager.Instance.ItemMasterList[0].ItemId);
        needed.ChangeItemCnt(3);
        needed.ChangeNecessary(9999);
    }

    static FriendPlayerDetail Card(MD_PlayerMaster player, int i) => new()
    {
        MasterId = player.MasterId,
        BaseMasterId = player.BaseId,
        Cp = 1205 + i * 1400,
        MaxCp = 9800,
        BondsLevel = i * 5 + 1,
        Locked = i == 3,
        NewFlag = i == 0
    };
}
