/*
 * Answers the tutorial's remote operations by identifying the caller and handing the work to a
 * GameCall. Caller checks that the user belongs to the terminal, and Beginner also demands that
 * the user still needs the tutorial. The steps that set name, position, avatar or home go through
 * Beginner, while lookups go through Caller. Every GameCall made here gets the same Documents, so
 * its edits belong to the same unit of work. GetTutorialPlayers and GetBuildStadiumLimitArea
 * answer from the world's data alone.
 */
namespace Vesk.Server;

/// <summary>
/// The tutorial's operations. The keys of terminal and user identify the caller, since there is no access token yet; the
/// terminal's key is the secret one.
/// </summary>
sealed class TutorialCall(GameWorld world, Documents documents) : ITutorial
{
    public Task<UserChangeNameResponse?> CheckUserName(Ulid terminalKey, Ulid userKey, string name) =>
        Caller(terminalKey, userKey).CheckUserName(name);

    /// <summary>
    /// There is nothing to await: async wraps the finished result in a task and turns a thrown
    /// refusal into a failed task.
    /// </summary>
    public async Task<UserChangeNameResponse?> CreateUserName(Ulid terminalKey, Ulid userKey, string name) =>
        Beginner(terminalKey, userKey).CreateName(name);

    public async Task<APIResponse?> CreateUserPosition(Ulid terminalKey, Ulid userKey, POSITION_ID position) =>
        Beginner(terminalKey, userKey).CreatePosition(position);

    public async Task<APIResponse?> CreateUserDominant(Ulid terminalKey, Ulid userKey, DOMINANT_ID dominant) =>
        Beginner(terminalKey, userKey).CreateDominant(dominant);

    public async Task<APIResponse?> CreateUserGender(Ulid terminalKey, Ulid userKey, GENDER_ID gender) =>
        Beginner(terminalKey, userKey).CreateGender(gender);

    public async Task<TutorialPlayersResponse?> GetTutorialPlayers(Ulid terminalKey, Ulid userKey, double latitude, double longitude)
    {
        var growth = world.Growth;
        // The opponents keep the order by which SetEndTutorialDuel numbers them, so the first is
        // duel 1. The range 1..3 takes the entries at indexes 1 and 2, so Experiences has two
        // values, the first equal to Level2NeedExp, and UserLevels needs at least three entries.
        return new()
        {
            DuelPlayers = [.. growth.Start.TutorialOpponents.Select(world.Master.DuelPlayerOf)],
            Experiences = [.. growth.UserLevels[1..3].Select(level => level.NeedExp)],
            Level2NeedExp = growth.UserLevels[1].NeedExp,
        };
    }

    public Task<NoEntryZoneResponse?> GetNoEntryZoneList(Ulid terminalKey, Ulid userKey, double lat, double lon) =>
        Caller(terminalKey, userKey).GetNoEntryZoneList(lat, lon);

    public async Task<BuildStadiumResponse?> CreateHomeStadium(Ulid terminalKey, Ulid userKey, string stadiumName, double lat, double lon) =>
        await Beginner(terminalKey, userKey).CreateHome(stadiumName, lat, lon);

    public Task<TileStadiumsListResponse?> GetTileStadiumsListWaiting(Ulid terminalKey, Ulid userKey, double lat, double lon) =>
        Caller(terminalKey, userKey).GetTileStadiumsListWaiting(lat, lon, requestFullData: true);

    public async Task<APIResponse?> SelectSuppprtTeam(Ulid terminalKey, Ulid userKey, long supportTeamId) =>
        await Beginner(terminalKey, userKey).SelectTeam(supportTeamId);

    public async Task<APIResponse?> SetEndTutorialDuel(Ulid terminalKey, Ulid userKey, int duelNo) =>
        Beginner(terminalKey, userKey).EndTutorialDuel(duelNo);

    public async Task<APIResponse?> SelectHomeStadium(Ulid terminalKey, Ulid userKey, Ulid stadiumKey) =>
        await Beginner(terminalKey, userKey).SelectHome(stadiumKey);

    /// <summary>
    /// Uses Caller, so the state can still be asked for when the tutorial is over.
    /// </summary>
    public async Task<TutorialStateResponse?> GetTutorialState(Ulid terminalKey, Ulid userKey) =>
        new() { Status = Caller(terminalKey, userKey).Read<Profile>().Tutorial };

    /// <summary>
    /// With Beginner, a client that repeats this call after finishing would be refused; with Caller
    /// it gets the user's details again.
    /// </summary>
    public async Task<TutorialFinishResponse?> FinishTutorial(Ulid terminalKey, Ulid userKey) => Caller(terminalKey, userKey).EndTutorial();

    public Task<StadiumCheckinInfo?> GetStadiumCheckinInfo(Ulid terminalKey, Ulid userKey, Ulid stadiumKey) =>
        Caller(terminalKey, userKey).GetStadiumCheckinInfo(stadiumKey);

    public Task<int> GetStadiumUserCount(Ulid terminalKey, Ulid userKey, Ulid stadiumKey) =>
        Caller(terminalKey, userKey).GetStadiumUserCount(stadiumKey);

    public Task<UserAvatarIDValueResponse?> GetUserAvatarIDValue(Ulid terminalKey, Ulid userKey) =>
        Caller(terminalKey, userKey).GetUserAvatarIDValue();

    public Task<UserAvatarValueResponse?> CheckUserAvatarIDValue(
        Ulid terminalKey, Ulid userKey, AVATAR_TYPE type, UserAvatarIDValue avatarIDValue) =>
        Caller(terminalKey, userKey).CheckUserAvatarIDValue(type, avatarIDValue);

    public async Task<UserAvatarValueResponse?> SetUserAvatarIDValue(
        Ulid terminalKey, Ulid userKey, AVATAR_TYPE type, UserAvatarIDValue avatarIDValue) =>
        Beginner(terminalKey, userKey).CreateAvatar(type, avatarIDValue);

    public Task<UserThumbnailResponse?> SetUserThumbnailImage(Ulid terminalKey, Ulid userKey, USER_THUMBNAIL_FLAG thumbnailType, byte[] image) =>
        Caller(terminalKey, userKey).SetUserThumbnailImage(thumbnailType, image);

    /// <summary>
    /// The list is a copy, so the response doesn't hold the world's own collection.
    /// </summary>
    public async Task<StadiumBuildLimitAreaResponse?> GetBuildStadiumLimitArea() => new() { AreaList = [.. world.Operator.BuildLimits] };

    public async Task<APIResponse?> CheckCanBuildStadium(Ulid terminalKey, Ulid userKey, string stadiumName, double lat, double lon)
    {
        // The outcome is only whether this throws: reaching the return means that the stadium may
        // be built. Nothing is reserved, and CreateHome checks again.
        Beginner(terminalKey, userKey).CheckBuilding(stadiumName, lat, lon);
        return new();
    }

    public Task<FriendListResponse?> GetFriendList(Ulid terminalKey, Ulid userKey)
    {
        // One GameCall serves both steps, and the order matters: the newly won player has to be
        // handed over before the list is made, or it would be missing from the answer.
        var call = Caller(terminalKey, userKey);
        call.WelcomeTutorialPlayer();
        return call.GetFriendList();
    }

    public Task<APIResponse?> CreateChallengerDeck(Ulid terminalKey, Ulid userKey, DeckValue deck) =>
        Beginner(terminalKey, userKey).UpdateChallengerDeck(deck);

    /// <summary>
    /// A terminal that was never stored reads as a new object instead of failing, so the decision
    /// rests on its Users alone. The terminal is only read here, never edited.
    /// </summary>
    GameCall Caller(Ulid terminal, Ulid user) => documents.Read<Terminal>(terminal).Users.Contains(user)
        ? new GameCall(world, documents, user)
        : throw new CallFailure(ERROR_CODE.AuthenticationError);

    /// <summary>After the tutorial, these steps would be a way around paying for a new name or stadium.</summary>
    GameCall Beginner(Ulid terminal, Ulid user) =>
        Caller(terminal, user) is { NeedsTutorial: true } call ? call : throw new Refusal(ERROR_CODE.NotTutorial);
}
