/*
 * Takes a new user from choosing a name to the finished tutorial over plain requests. No access
 * token exists yet, so nearly every call passes both the terminal key and the user key. Name,
 * position, dominant and gender are set one by one, next to calls for the avatar, the support
 * team, the home stadium, the duels and the first deck. GetTutorialState reports the progress, and
 * FinishTutorial returns the token with which the realtime connection can begin.
 */
namespace Vesk.Contract;

/// <summary>What a new user does before the first realtime connection.</summary>
[OperationGroup("tutorial")]
public interface ITutorial
{
    /// <summary>
    /// Shares its arguments and its type of answer with CreateUserName, so a name can be tried
    /// before it is taken.
    /// </summary>
    [Operation("check_user_name")]
    Task<UserChangeNameResponse?> CheckUserName(Ulid terminalKey, Ulid userKey, string name);

    [Operation("create_user_name")]
    Task<UserChangeNameResponse?> CreateUserName(Ulid terminalKey, Ulid userKey, string name);

    [Operation("create_user_position")]
    Task<APIResponse?> CreateUserPosition(Ulid terminalKey, Ulid userKey, POSITION_ID position);

    [Operation("create_user_dominant")]
    Task<APIResponse?> CreateUserDominant(Ulid terminalKey, Ulid userKey, DOMINANT_ID dominant);

    [Operation("create_user_gender")]
    Task<APIResponse?> CreateUserGender(Ulid terminalKey, Ulid userKey, GENDER_ID gender);

    [Operation("get_tutorial_players")]
    Task<TutorialPlayersResponse?> GetTutorialPlayers(
        Ulid terminalKey,
        Ulid userKey,
        double latitude,
        double longitude);

    /// <summary>
    /// Offers before the connection what the hub method of the same name offers after it, with the
    /// two keys added because no connection identifies the user.
    /// </summary>
    [Operation("get_no_entry_zone_list")]
    Task<NoEntryZoneResponse?> GetNoEntryZoneList(Ulid terminalKey, Ulid userKey, double lat, double lon);

    /// <summary>
    /// One of two ways to a home stadium: this one builds a new stadium at a position, while
    /// SelectHomeStadium picks an existing one by key.
    /// </summary>
    [Operation("create_home_stadium")]
    Task<BuildStadiumResponse?> CreateHomeStadium(
        Ulid terminalKey,
        Ulid userKey,
        string stadiumName,
        double lat,
        double lon);

    [Operation("get_tile_stadiums_list_waiting")]
    Task<TileStadiumsListResponse?> GetTileStadiumsListWaiting(Ulid terminalKey, Ulid userKey, double lat, double lon);

    [Operation("select_suppprt_team")]
    Task<APIResponse?> SelectSuppprtTeam(Ulid terminalKey, Ulid userKey, long supportTeamId);

    /// <summary>
    /// Records one duel at a time by its number, so it is called once for each duel that ends.
    /// </summary>
    [Operation("set_end_tutorial_duel")]
    Task<APIResponse?> SetEndTutorialDuel(Ulid terminalKey, Ulid userKey, int duelNo);

    [Operation("select_home_stadium")]
    Task<APIResponse?> SelectHomeStadium(Ulid terminalKey, Ulid userKey, Ulid stadiumKey);

    [Operation("get_tutorial_state")]
    Task<TutorialStateResponse?> GetTutorialState(Ulid terminalKey, Ulid userKey);

    [Operation("finish_tutorial")]
    Task<TutorialFinishResponse?> FinishTutorial(Ulid terminalKey, Ulid userKey);

    [Operation("get_stadium_checkin_info")]
    Task<StadiumCheckinInfo?> GetStadiumCheckinInfo(Ulid terminalKey, Ulid userKey, Ulid stadiumKey);

    [Operation("get_stadium_user_count")]
    Task<int> GetStadiumUserCount(Ulid terminalKey, Ulid userKey, Ulid stadiumKey);

    [Operation("get_user_avatar_id_value")]
    Task<UserAvatarIDValueResponse?> GetUserAvatarIDValue(Ulid terminalKey, Ulid userKey);

    /// <summary>
    /// Takes the same arguments as SetUserAvatarIDValue and answers with the same type, so the
    /// caller can see the avatar that the ids make before setting it.
    /// </summary>
    [Operation("check_user_avatar_id_value")]
    Task<UserAvatarValueResponse?> CheckUserAvatarIDValue(
        Ulid terminalKey,
        Ulid userKey,
        AVATAR_TYPE type,
        UserAvatarIDValue avatarIDValue);

    [Operation("set_user_avatar_id_value")]
    Task<UserAvatarValueResponse?> SetUserAvatarIDValue(
        Ulid terminalKey,
        Ulid userKey,
        AVATAR_TYPE type,
        UserAvatarIDValue avatarIDValue);

    /// <summary>
    /// Sends one picture per call, and thumbnailType says which size it is; two sizes need two
    /// calls.
    /// </summary>
    [Operation("set_user_thumbnail_image")]
    Task<UserThumbnailResponse?> SetUserThumbnailImage(
        Ulid terminalKey,
        Ulid userKey,
        USER_THUMBNAIL_FLAG thumbnailType,
        byte[] image);

    /// <summary>
    /// Needs no keys, since the area does not depend on the user.
    /// </summary>
    [Operation("get_build_stadium_limit_area")]
    Task<StadiumBuildLimitAreaResponse?> GetBuildStadiumLimitArea();

    /// <summary>
    /// Takes the same arguments as CreateHomeStadium, so name and place can be tried before
    /// building.
    /// </summary>
    [Operation("check_can_build_stadium")]
    Task<APIResponse?> CheckCanBuildStadium(Ulid terminalKey, Ulid userKey, string stadiumName, double lat, double lon);

    [Operation("get_friend_list")]
    Task<FriendListResponse?> GetFriendList(Ulid terminalKey, Ulid userKey);

    [Operation("create_challenger_deck")]
    Task<APIResponse?> CreateChallengerDeck(Ulid terminalKey, Ulid userKey, DeckValue deck);
}
