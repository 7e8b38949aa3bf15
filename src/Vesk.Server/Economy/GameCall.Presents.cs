namespace Vesk.Server;

sealed partial class GameCall
{
    /// <summary>A new one pushes out the oldest.</summary>
    const int MostPresents = 300;

    static readonly TimeSpan PresentsWait = TimeSpan.FromDays(30);

    public async Task<PresentBoxListResponse?> GetPresentBoxList()
    {
        var seen = Read<ViewTimes>().Presents;
        return new()
        {
            ItemList =
            [
                .. WaitingPresents().Select(present => new PresentItem
                {
                    PresentBoxKey = present.Key,
                    Type = present.Type,
                    Id = present.Id,
                    Number = present.Number,
                    Message = present.Message,
                    CreateTime = present.Since,
                    LimitTime = present.Until,
                    NewFlag = present.Since > seen,
                }),
            ],
            LastTime = Now,
        };
    }

    public async Task<APIResponse?> OpenPresentBox(Ulid presentBoxKey)
    {
        var gift = TakePresent(presentBoxKey).Gift;
        if (CheckSpace([gift]).Fault is var fault and not ERROR_CODE.Ok)
            throw new Refusal(fault);
        Receive(gift);
        return new();
    }

    public async Task<APIResponse?> DropPresentBox(Ulid presentBoxKey)
    {
        TakePresent(presentBoxKey);
        return new();
    }

    /// <summary>All or nothing, since clients show all of them as received.</summary>
    public async Task<PresentBoxOpenAllResponse?> OpenAllPresentBox(bool dryRun)
    {
        PresentItemBase[] gifts = [.. WaitingPresents().Select(present => present.Gift)];
        var (need, fault) = CheckSpace(gifts);
        var answer = new PresentBoxOpenAllResponse
        {
            Ok = fault == ERROR_CODE.Ok,
            ErrorCode = fault,
            IsDryRun = dryRun,
            BagUsed = Read<Bag>().Used,
            BagMax = Room.Items,
            NeedBag = need.Bag,
            FriendBoxUsed = Read<FriendPlayers>().Cards.Count,
            FriendBoxMax = Room.FriendPlayers,
            NeedFriendBox = need.FriendPlayers,
        };
        if (dryRun || fault != ERROR_CODE.Ok || gifts.Length == 0)
            return answer;
        Edit<PresentBox>().Presents.Clear();
        foreach (var gift in gifts)
            Receive(gift);
        return answer;
    }

    /// <summary>Puts something into the asking user's present box.</summary>
    public void SendPresent(PRESENT_TYPE type, long id, int number, LanguageStringValue? message = null) =>
        PutIntoBox(new() { Type = type, Id = id, Number = number, Message = message, Since = Now, Until = Now + PresentsWait });

    public async Task TestClearPresentBox(Ulid userKey) => Anyone(userKey).Edit<PresentBox>().Presents.Clear();

    public async Task TestAddPresentBox(Ulid userKey, PresentItemBase present, DateTime createTime, DateTime limitTime)
    {
        if (present.Number is < 1 or > MostAtOnce || !CanReceive(present))
            throw new CallFailure(ERROR_CODE.UserPresentBoxDataIsInvalid);
        Anyone(userKey).PutIntoBox(new()
        {
            Type = present.Type,
            Id = present.Id,
            Number = present.Number,
            Since = createTime,
            Until = limitTime,
        });
    }

    /// <summary>Presents that came after this moment and wait.</summary>
    int NewPresents(DateTime since) => WaitingPresents().Count(present => present.Since > since);

    IEnumerable<PresentBox.Present> WaitingPresents() => Read<PresentBox>().Presents.Where(present => present.Until > Now && CanReceive(present.Gift));

    void PutIntoBox(PresentBox.Present present)
    {
        var presents = Edit<PresentBox>().Presents;
        presents.RemoveAll(old => old.Until <= Now);
        if (presents.Count == MostPresents)
            presents.RemoveAt(0);
        present.Key = Ulid.NewUlid();
        presents.Add(present);
        Notify(NOTIFICATION_TYPE.NewUserPresentBox);
    }

    PresentBox.Present TakePresent(Ulid key)
    {
        var present = WaitingPresents().FirstOrDefault(present => present.Key == key) ?? throw new Refusal(ERROR_CODE.UserPresentBoxDataIsNotFound);
        Edit<PresentBox>().Presents.RemoveAll(taken => taken.Key == key);
        return present;
    }

    /// <summary>What the gifts need, and what is wrong when there is no room for all of them.</summary>
    (Space Need, ERROR_CODE Fault) CheckSpace(IReadOnlyCollection<PresentItemBase> gifts)
    {
        var need = SpaceFor(gifts);
        if (!Fits(need with { FriendPlayers = 0 }))
            return (need, ERROR_CODE.UserItemLimitOfItemTotalCount);
        return (need, Fits(need) ? ERROR_CODE.Ok : ERROR_CODE.UserFriendPlayerLimitOfFriendPlayerCount);
    }
}
