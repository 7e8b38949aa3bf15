namespace Vesk.DevTools;

/// <summary>
/// Plays sequences of server operations as a client would, and reports what broke. Each step is a method that says what it
/// expects; an expected refusal passes. Needs a server in developer mode and a connection.
/// </summary>
public sealed partial class APITest : Component
{
    const string NG_NAME = "123456789abcdef123456789abcdef";
    const POSITION_ID SET_POSITION = POSITION_ID.ST, SET_POSITION2 = POSITION_ID.CM;

    /// <summary>A key that doesn't exist.</summary>
    static readonly Ulid nobody = Ulid.MaxValue;

    readonly string OK_NAME = $"debugName_{Time.UtcNow:HH:mm}";
    readonly HashSet<Ulid> _ignoreFriendBattleList = [];
    UserDetail user = null!;
    Ulid _stadiumPlayerKey = nobody, _deckKey = nobody, _otherDeckKey;

    /// <summary>A new one for each category.</summary>
    public ApiJudge Judge { get; private set; } = new();

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    static MasterDataManager Tables => MasterDataManager.Instance!;

    Ulid _stadiumKey => user.HomeStadium!.StadiumKey;

    /// <summary>The second user, who joins when a step needs one.</summary>
    OtherPlayer Other => other ?? throw new InvalidOperationException("Nobody else has joined.");

    OtherPlayer? other;

    /// <summary>Runs a category to its end, or to the first wrong answer.</summary>
    /// <returns>Null, or what broke.</returns>
    public async Task<string?> Run(Category category)
    {
        Judge = new();
        try
        {
            await Own(Play(category));
            return null;
        }
        catch (ApiTestException e)
        {
            return e.Message;
        }
        catch (Exception e) when (e is not OperationCanceledException || this.IsAlive())
        {
            return $"{Judge.Step}: {e.GetType().Name}: {e.Message}";
        }
        finally
        {
            if (other != null) await other.DisposeAsync();
            other = null;
        }
    }

    async Task<UserDetail> GetUserDetailSelfTest()
    {
        Judge.Begin(nameof(GetUserDetailSelfTest));
        return user = await Judge.Does(Server.GetUserDetail(), detail => detail.Key == UserConfig.UserKey && detail.HomeStadium != null);
    }

    async Task<ItemListResponse> GetItemList()
    {
        Judge.Begin(nameof(GetItemList));
        return await Judge.Does(Server.GetItemList());
    }

    async Task<FriendListResponse> GetFriendList()
    {
        Judge.Begin(nameof(GetFriendList));
        return await Judge.Does(Server.GetFriendList(), list => list.FriendList!.All(friend => list.FriendBaseList!.Any(known => known.BaseId == friend.BaseMasterId)));
    }

    async Task<PresentBoxListResponse> GetPresentBoxListSuccess()
    {
        Judge.Begin(nameof(GetPresentBoxListSuccess));
        return await Judge.Does(Server.GetPresentBoxList());
    }

    async Task TestSetUserItem(int itemId, int number)
    {
        Judge.Begin(nameof(TestSetUserItem));
        await Server.TestSetUserItem(UserConfig.UserKey, itemId, number);
    }

    async Task<int> Held(int itemId) => (await GetItemList()).ItemCategoryList!.SelectMany(category => category.ItemList!).FirstOrDefault(item => item.ItemId == itemId)?.Number ?? 0;
}
