/*
 * Answers album requests by combining the pages in World.AlbumPages with the player ids in the
 * calling user's Album document. Progress is not stored: DescribePage counts it afresh for each
 * answer, so it follows the album at once. Capture is the one place here that changes the album.
 */
namespace Vesk.Server;

/// <content>The player directory is an album with a page for each league.</content>
sealed partial class GameCall
{
    public async Task<PlayerDirectoryProgressListResponse?> GetPlayerDirectoryProgressList() =>
        new() { ProgressList = [.. World.AlbumPages.Select(DescribePage)] };

    public async Task<PlayerDirectoryProgressInfoResponse?> GetPlayerDirectoryProgressInfo(int directoryId)
    {
        var page = World.AlbumPages.FirstOrDefault(page => page.Number == directoryId) ?? throw new Refusal(ERROR_CODE.NotFoundPlayerDirectory);
        return new() { ProgressInfo = DescribePage(page), PlayerInfoList = DescribePlayers(page) };
    }

    /// <summary>Adds a footballer to the calling user's album.</summary>
    public void Capture(long masterId)
    {
        // The test comes before Edit so that a second capture of the same player neither changes
        // the album nor repeats a notice.
        if (Read<Album>().Players.Contains(masterId)) return;
        var captured = Edit<Album>().Players;
        captured.Add(masterId);
        // The new id is already in the set here, and just the pages that hold it are tested. A
        // page of three with two captured is therefore announced by the third capture and not
        // again.
        foreach (var page in PagesWith(masterId).Where(page => page.Players.All(captured.Contains)))
            Notify(NOTIFICATION_TYPE.PlayerDirectoryComplete, page.Name);
    }

    IEnumerable<AlbumPage> PagesWith(long masterId) => World.AlbumPages.Where(page => page.Players.Contains(masterId));

    UserPlayerDirectoryDetailValue DescribeWholePage(AlbumPage page) =>
        new() { ProgressInfo = DescribePage(page), PlayerInfoList = DescribePlayers(page) };

    PlayerDirectoryProgressInfoValue DescribePage(AlbumPage page)
    {
        // Counts entries of this page, so ids from other pages have no effect: 3 of 5 gives Start,
        // 5 of 5 Complete.
        var captured = page.Players.Count(Read<Album>().Players.Contains);
        return new()
        {
            DirectoryId = page.Number,
            SortNo = page.Number,
            Name = page.Name,
            Banner = BannerAddress(page),
            Progress = captured,
            MaxProgress = page.Players.Length,
            Status = captured == page.Players.Length ? PLAYER_DIRECTORY_STATUS.Complete : PLAYER_DIRECTORY_STATUS.Start,
        };
    }

    string BannerAddress(AlbumPage page) => $"{World.Address}/banner/{page.Banner}.png";

    PlayerDirectoryPlayerInfoValue[] DescribePlayers(AlbumPage page) =>
    [
        .. page.Players.Select((player, index) => new PlayerDirectoryPlayerInfoValue
        {
            PlayerIndex = index,
            MasterId = player,
            Players = [player],
            IsCaptured = Read<Album>().Players.Contains(player),
        }),
    ];
}
