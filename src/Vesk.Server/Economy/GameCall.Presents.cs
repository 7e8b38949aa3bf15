namespace Vesk.Server;

sealed partial class GameCall
{
    /// <summary>Expired presents are removed only when there are more than this: a wrong clock may have made them expire.</summary>
    const int ManyPresents = 300;

    static readonly DateTime never = DateTime.SpecifyKind(DateTime.MaxValue, DateTimeKind.Utc);

    public async Task<PresentBoxListResponse?> GetPresentBoxList()
    {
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
                    NewFlag = IsNew(present),
                }),
            ],
            LastTime = Now,
        };
    }

    /// <summary>If room is scarce, part of the present stays in the box.</summary>
    public async Task<APIResponse?> OpenPresentBox(Ulid presentBoxKey)
    {
        var present = EditPresent(presentBoxKey);
        return TakeWhatFits(present) > 0 ? new() : throw new Refusal(LackFor(SpaceFor([present.Gift])));
    }

    public async Task<APIResponse?> DropPresentBox(Ulid presentBoxKey)
    {
        Edit<PresentBox>().Presents.Remove(EditPresent(presentBoxKey));
        return new();
    }

    /// <summary>Hands over whatever fits. The answer says how much room the rest needs; if nothing fits, it is a refusal.</summary>
    public async Task<PresentBoxOpenAllResponse?> OpenAllPresentBox(bool dryRun)
    {
        var taken = dryRun ? 0 : WaitingPresents().Select(present => present.Key).ToList().Sum(key => TakeWhatFits(EditPresent(key)));
        var need = SpaceFor([.. WaitingPresents().Select(present => present.Gift)]);
        var fault = taken > 0 ? ERROR_CODE.Ok : LackFor(need);
        return new()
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
    }

    /// <summary>Puts something into the calling user's present box, where it never expires.</summary>
    public void SendPresent(PRESENT_TYPE type, long id, int number, LanguageStringValue? message = null) =>
        PutIntoBox(new() { Type = type, Id = id, Number = number, Message = message, Since = Now, Until = never });

    public async Task TestClearPresentBox(Ulid userKey) => Anyone(userKey).Edit<PresentBox>().Presents.Clear();

    public async Task TestAddPresentBox(Ulid userKey, PresentItemBase present, DateTime createTime, DateTime limitTime)
    {
        if (present.Number is < 1 or > MostAtOnce || !CanReceive(present)) throw new CallFailure(ERROR_CODE.UserPresentBoxDataIsInvalid);
        Anyone(userKey).PutIntoBox(new()
        {
            Type = present.Type,
            Id = present.Id,
            Number = present.Number,
            Since = createTime,
            Until = limitTime,
        });
    }

    int NewPresents() => WaitingPresents().Count(IsNew);

    /// <summary>Counts presents that came while the clock was ahead, too, so that nobody overlooks them.</summary>
    bool IsNew(PresentBox.Present present) => present.Since > PastOrNever(Read<ViewTimes>().Presents);

    IEnumerable<PresentBox.Present> WaitingPresents() => Read<PresentBox>().Presents.Where(present => present.Until > Now && CanReceive(present.Gift));

    /// <summary>Equal presents share a row, so the box never overflows. The newest comes last.</summary>
    void PutIntoBox(PresentBox.Present present)
    {
        var presents = Edit<PresentBox>().Presents;
        if (presents.Count > ManyPresents) presents.RemoveAll(old => old.Until <= Now);
        present.Key = Ulid.NewUlid();
        if (presents.Find(other => (other.Type, other.Id, other.Until, other.Message?.EN) == (present.Type, present.Id, present.Until, present.Message?.EN)) is { } equal)
        {
            presents.Remove(equal);
            (present.Key, present.Number) = (equal.Key, present.Number + equal.Number);
        }
        else
        {
            Notify(NOTIFICATION_TYPE.NewUserPresentBox);
        }

        presents.Add(present);
    }

    PresentBox.Present EditPresent(Ulid key) => WaitingPresents().Any(present => present.Key == key)
        ? Edit<PresentBox>().Presents.Find(present => present.Key == key)!
        : throw new Refusal(ERROR_CODE.UserPresentBoxDataIsNotFound);

    int TakeWhatFits(PresentBox.Present present)
    {
        var number = ReceiveWhatFits(present.Gift);
        present.Number -= number;
        if (present.Number == 0) Edit<PresentBox>().Presents.Remove(present);
        return number;
    }

    /// <summary>Why this much doesn't fit, or Ok if it does.</summary>
    ERROR_CODE LackFor(Space need) =>
        !Fits(need with { FriendPlayers = 0 }) ? ERROR_CODE.UserItemLimitOfItemTotalCount
        : !Fits(need) ? ERROR_CODE.UserFriendPlayerLimitOfFriendPlayerCount
        : ERROR_CODE.Ok;
}
