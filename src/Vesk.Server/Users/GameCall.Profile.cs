/*
 * Shows users to themselves and to others, and changes their name, position and supported club.
 * Detail starts from Describe and adds OwnState for the calling user or StateOf for anybody else,
 * so coins and limits are shown only to their owner. AcceptName checks a name without storing it;
 * TakeName then keeps the TakenName record and Profile.Name in step.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    /// <summary>
    /// An empty key stands for the calling user. An unknown one gives null, not a refusal.
    /// </summary>
    public async Task<UserDetail?> GetUserDetail(Ulid userKey) =>
        userKey == default ? Detail(User) : UserExists(userKey) ? Detail(userKey) : null;

    /// <summary>
    /// A number that nobody has reads as a record with an empty key, which becomes null here.
    /// </summary>
    public async Task<UserDetail?> GetUserDetailById(long userId) =>
        Documents.Read<UserNumber>(userId.ToString()).User is var found && found != default ? Detail(found) : null;

    public async Task<MyPageResponse?> GetMyPage()
    {
        Count(Deed.OpenMyPage);
        return new() { UserDetail = Detail(User), ItemListResponse = await GetItemList([]) };
    }

    /// <summary>
    /// Stores nothing and takes no ticket: FilteredName is the name as ChangeUserName would store
    /// it, and NeedItem is the price.
    /// </summary>
    public async Task<UserChangeNameResponse?> CheckUserName(string name) => new()
    {
        Name = name,
        FilteredName = AcceptName(name),
        NeedItem = new() { ItemId = OneOf(ITEM_TYPE.NameTicket), Number = 1 },
    };

    public async Task<UserChangeNameResponse?> ChangeUserName(string name)
    {
        TakeItem(OneOf(ITEM_TYPE.NameTicket), 1);
        return new() { Name = name, FilteredName = TakeName(name) };
    }

    public async Task<APIResponse?> ChangeUserPosition(POSITION_ID newPosition)
    {
        var profile = Edit<Profile>();
        // A client can send any number as an enum, so values outside the range are refused before
        // they are compared or looked up.
        if (newPosition is POSITION_ID.None or > POSITION_ID.MAX or < 0) throw new Refusal(ERROR_CODE.UnknownUserPosition);
        if (profile.Position == newPosition) throw new Refusal(ERROR_CODE.SamePosition);
        if (!HasLearned(newPosition)) throw new Refusal(ERROR_CODE.UserHasNotPosition);
        profile.Position = newPosition;
        return new();
    }

    public async Task<APIResponse?> ChangeSupportTeam(long supportTeamId)
    {
        if (Master.Teams.Find(supportTeamId) is null) throw new Refusal(ERROR_CODE.UserSupportTeamIsNotFound);
        Edit<Profile>().SupportTeam = supportTeamId;
        return new();
    }

    /// <summary>Gives the calling user a name and frees the old one. Returns the name as stored.</summary>
    string TakeName(string name)
    {
        var profile = Edit<Profile>();
        var accepted = AcceptName(name);
        // The key is the folded name, so "José" and "JOSE" both lead to the record "jose" and
        // can't belong to two users.
        var taken = Documents.Edit<TakenName>(TextRules.Fold(accepted));
        // The old record goes only if its key differs. A change from "José" to "JOSE" keeps the
        // key, and removing it would delete the record that is about to get its owner. A user
        // without a name has nothing to free.
        if (profile.Name != "" && TextRules.Fold(profile.Name) != TextRules.Fold(accepted)) Documents.Remove<TakenName>(TextRules.Fold(profile.Name));
        taken.User = User;
        profile.Name = accepted;
        return accepted;
    }

    /// <summary>The name as it would be stored. Refuses names that aren't allowed or belong to another user.</summary>
    string AcceptName(string name)
    {
        var accepted = World.TextRules.Accept(name, TextLimits.UserName);
        var owner = Documents.Read<TakenName>(TextRules.Fold(accepted)).User;
        // A free name has an empty owner. The user's own name passes too, so they can change just
        // its capitals or accents.
        return owner == default || owner == User ? accepted : throw new Refusal(ERROR_CODE.SameUserNameExists);
    }

    /// <summary>A user as the calling user may see them: their own account in full, others with the relation to them.</summary>
    UserDetail Detail(Ulid user)
    {
        var profile = Documents.Read<Profile>(user);
        var detail = Describe<UserDetail>(user);
        detail.Position = profile.Position;
        detail.Dominant = profile.Dominant;
        detail.DuelParameter = StrengthOf(user);
        detail.HomeStadium = SimpleInfoOf(profile.HomeStadium);
        if (user == User) detail.UserState = OwnState(profile);
        else detail.OtherUserState = StateOf(user, profile);
        return detail;
    }

    /// <summary>
    /// Each Max is what the user has room for now, and its MaxLimit comes from the growth rules.
    /// </summary>
    UserState OwnState(Profile profile)
    {
        var (wallet, room, likes) = (Read<Wallet>(), Room, Likes());
        return new()
        {
            FreeCoin = wallet.FreeCoins,
            PaidCoin = wallet.PaidCoins,
            Exp = World.Growth.StatusFor(profile.Exp),
            FriendPlayerMax = room.FriendPlayers,
            FriendPlayerMaxLimit = World.Growth.Limits.FriendPlayers,
            ItemBoxMax = room.Items,
            ItemBoxMaxLimit = World.Growth.Limits.ItemBox,
            DeckStockMax = room.Teams,
            DeckStockMaxLimit = World.Growth.Limits.Teams,
            TutorialState = profile.Tutorial,
            TotalNice = likes.Total,
            NiceRemain = likes.Remain,
            IsTutorialMission = !HasDoneTutorialMissions(),
            IsEnabledGame11 = HasDoneTutorialMissions(),
        };
    }

    /// <summary>
    /// Likes and StreetTeam work on the user of their call, so For switches to the other user. The
    /// relation is described from the caller's side. LastSeen is also set on arrival, so LogoutTime
    /// means a departure only while the user is offline.
    /// </summary>
    OtherUserState StateOf(Ulid user, Profile profile)
    {
        var state = new OtherUserState
        {
            Exp = World.Growth.StatusFor(profile.Exp),
            IsLogin = IsOnline(user),
            LogoutTime = Documents.Read<Presence>(user).LastSeen,
            TotalNice = For(user).Likes().Total,
            Deck = For(user).StreetTeam(),
        };
        DescribeRelation(state, user);
        return state;
    }
}
