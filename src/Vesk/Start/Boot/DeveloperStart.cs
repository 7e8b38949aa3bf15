namespace Vesk.Start;

/// <summary>
/// Provides what a screen would find if it were reached through the game: a connection, the master data, and a user who owns enough
/// to try things out. The server must run in developer mode.
/// </summary>
static class DeveloperStart
{
    const int Coins = 50000;

    static readonly (int Id, int Number)[] items = [
        (LocalItemUtility.ENERGY_BALL, 100), (LocalItemUtility.RED_HIGH_ENERGY, 10), (LocalItemUtility.BLUE_HIGH_ENERGY, 10),
        (LocalItemUtility.YELLOW_HIGH_ENERGY, 10), (LocalItemUtility.ELITE_SUPPORTER, 10)
    ];

    static readonly PresentItemBase[] presents =
    [
        new() { Type = PRESENT_TYPE.Item, Id = LocalItemUtility.RED_HIGH_ENERGY, Number = 3 }, new() { Type = PRESENT_TYPE.FreeCoin, Number = 500 },
        new() { Type = PRESENT_TYPE.PaidCoin, Number = 50 }, new() { Type = PRESENT_TYPE.Item, Id = 10024, Number = 1 }
    ];

    static Waits Waits => GameRun.Waits;

    public static async Task Run()
    {
        var connection = ZRConnectionManager.Instance!;
        connection.StartSignalRConnection();
        // Signing in needs these first.
        await Waits.Own(MasterDataManager.Instance!.InitMasterData());
        await Waits.Until(() => connection.IsInitialized);
        if (!SystemSetting.IsLocalProcessMode) await Waits.Own(Equip(connection));
    }

    static async Task Equip(ZRConnectionManager connection)
    {
        using var overlay = CallOverlay.Open();
        var user = connection.GetUserKey();
        if (!SystemSetting.HasFinishedTutorial)
        {
            await connection.TestSetFreeCoin(user, Coins);
            await connection.TestSetPaidCoin(user, Coins);
        }
        foreach (var (id, number) in items) await connection.TestSetUserItem(user, id, number);
        await FillPresentBox(connection, user);
        await ChallengerDeck.Arrange(connection);
        await MeetOthers(connection, user);
        await MeetTalkers(connection);
        WorldManager.Instance!.UserDetail = await connection.GetUserDetail();
    }

    /// <summary>A footballer first.</summary>
    static async Task FillPresentBox(ZRConnectionManager connection, Ulid user)
    {
        if ((await connection.GetPresentBoxList())?.ItemList is { Length: > 0 }) return;
        var footballer = new PresentItemBase { Type = PRESENT_TYPE.FriendPlayer, Id = MasterDataManager.Instance!.PlayerMasterList[0].MasterId, Number = 1 };
        foreach (var present in presents.Prepend(footballer))
            await connection.TestAddPresentBox(user, present, Time.UtcNow, Time.UtcNow.AddDays(30));
    }

    /// <summary>All developers follow one of them, who accepts the requests at each start.</summary>
    static async Task MeetOthers(ZRConnectionManager connection, Ulid user)
    {
        var other = Config.TestOtherPlayerUserKey;
        if (other == user)
        {
            foreach (var asking in (await connection.GetUnapprovedFollowRequestList())?.UserList ?? []) await connection.AllowUnapprovedFollowRequest(asking.Key);
        }
        else if (other != default && (await connection.GetFollowList())?.UserList?.Any(followed => followed.Key == other) != true
                 && await connection.SendFollowRequest(other) is not { Ok: true })
            Log.Info("デバッグ：フォロワー申請が通りませんでした。すでにフレンドかもしれません。");
    }

    /// <summary>
    /// Sends requests to those who talk in the chat. One of them has already asked to follow the user, and so accepts at once; the
    /// others take a few minutes.
    /// </summary>
    static async Task MeetTalkers(ZRConnectionManager connection)
    {
        if (await connection.GetFollowList() is { UserList.Length: > 0 }) return;
        var chat = await connection.SearchChatMessages(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, 0, 0);
        foreach (var talker in chat?.UserSimpleInfoList ?? []) await connection.SendFollowRequest(talker.Key);
    }
}
