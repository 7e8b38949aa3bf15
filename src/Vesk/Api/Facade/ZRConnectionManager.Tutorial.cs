/*
 * Sets up a new user step by step: name, look, position, team, home stadium and first deck.
 * Requests go through AskTutorial, which gives the lambda a server, a terminal and a user in place
 * of the hub that Ask gives. Terminal and user go first in the server's arguments and say who is
 * asking. Several requests have a twin for connected users, such as GetStadiumCheckinInfo for
 * TutorialGetStadiumCheckinInfo. All of them share one class, so twins with the same parameters
 * need different names.
 */
namespace Vesk.Api;

/// <content>What a new user does before the realtime connection.</content>
public sealed partial class ZRConnectionManager
{
    /// <summary>
    /// The server method is called CheckUserName, but that name with a single string is already
    /// taken in this class by the hub's version.
    /// </summary>
    public Task<UserChangeNameResponse?> CheckName(string userName) =>
        AskTutorial((server, terminal, user) => server.CheckUserName(terminal, user, userName));

    public Task<UserChangeNameResponse?> CreateName(string userName) =>
        AskTutorial((server, terminal, user) => server.CreateUserName(terminal, user, userName));

    public Task<APIResponse?> CreateGender(GENDER_ID gender) =>
        AskTutorial((server, terminal, user) => server.CreateUserGender(terminal, user, gender));

    public Task<APIResponse?> CreateDominant(DOMINANT_ID dominant) =>
        AskTutorial((server, terminal, user) => server.CreateUserDominant(terminal, user, dominant));

    public Task<APIResponse?> CreatePosition(POSITION_ID pos) =>
        AskTutorial((server, terminal, user) => server.CreateUserPosition(terminal, user, pos));

    public Task<UserAvatarIDValueResponse?> GetTutorialUserAvatarIDValue() =>
        AskTutorial((server, terminal, user) => server.GetUserAvatarIDValue(terminal, user));

    /// <summary>
    /// Takes the same arguments and gives the same response type as CheckUserAvatarIDValue, so an
    /// avatar screen can serve both stages if it picks the method that fits the connection.
    /// </summary>
    public Task<UserAvatarValueResponse?> CheckTutorialUserAvatarIDValue(AVATAR_TYPE type, UserAvatarIDValue avatarIDValue) =>
        AskTutorial((server, terminal, user) => server.CheckUserAvatarIDValue(terminal, user, type, avatarIDValue));

    public Task<UserAvatarValueResponse?> SetTutorialUserAvatarIDValue(AVATAR_TYPE type, UserAvatarIDValue avatarIDValue) =>
        AskTutorial((server, terminal, user) => server.SetUserAvatarIDValue(terminal, user, type, avatarIDValue));

    public Task<UserThumbnailResponse?> SetTutorialUserThumbnailImage(USER_THUMBNAIL_FLAG thumbnailType, byte[] image) =>
        AskTutorial((server, terminal, user) => server.SetUserThumbnailImage(terminal, user, thumbnailType, image));

    /// <summary>
    /// The server method is spelled SelectSuppprtTeam, so a search for the usual spelling won't
    /// find this call.
    /// </summary>
    public Task<APIResponse?> SelectSupportTeam(long supportTeamId) =>
        AskTutorial((server, terminal, user) => server.SelectSuppprtTeam(terminal, user, supportTeamId));

    public Task<TutorialPlayersResponse?> GetTutorialPlayers(double lat, double lon, bool isLock = true) =>
        AskTutorial((server, terminal, user) => server.GetTutorialPlayers(terminal, user, lat, lon), isLock);

    public Task<APIResponse?> SetEndTutorialDuel(int duelNo) =>
        AskTutorial((server, terminal, user) => server.SetEndTutorialDuel(terminal, user, duelNo));

    /// <summary>
    /// Needs nothing from the caller, since terminal and user already tell the server whose state
    /// is meant.
    /// </summary>
    public Task<TutorialStateResponse?> GetTutorialState() =>
        AskTutorial((server, terminal, user) => server.GetTutorialState(terminal, user));

    /// <summary>
    /// Has no requestFullData, unlike GetTileStadiumsListWaiting, so callers can't ask for it at
    /// this stage.
    /// </summary>
    public Task<TileStadiumsListResponse?> TutorialGetTileStadiumsListWaiting(double lat, double lon, bool isLock = false) =>
        AskTutorial((server, terminal, user) => server.GetTileStadiumsListWaiting(terminal, user, lat, lon), isLock);

    public Task<NoEntryZoneResponse?> TutorialGetNoEntryZoneList(double lat, double lng, bool isLock = false) =>
        AskTutorial((server, terminal, user) => server.GetNoEntryZoneList(terminal, user, lat, lng), isLock);

    /// <summary>
    /// Drops the terminal and the user, because the server method takes no arguments. It is the one
    /// call here that doesn't say who is asking.
    /// </summary>
    public Task<StadiumBuildLimitAreaResponse?> GetBuildStadiumLimitArea() =>
        AskTutorial((server, _, _) => server.GetBuildStadiumLimitArea());

    /// <summary>
    /// Takes the same three values in the same order as TutorialCreateHomeStadium, so what was
    /// checked can be sent on unchanged. Keep the two in step.
    /// </summary>
    public Task<APIResponse?> CheckCanBuildStadium(string stadiumName, double lat, double lon) =>
        AskTutorial((server, terminal, user) => server.CheckCanBuildStadium(terminal, user, stadiumName, lat, lon));

    public Task<BuildStadiumResponse?> TutorialCreateHomeStadium(string stadiumName, double lat, double lng) =>
        AskTutorial((server, terminal, user) => server.CreateHomeStadium(terminal, user, stadiumName, lat, lng));

    /// <summary>
    /// Takes the key of a stadium that already exists, where TutorialCreateHomeStadium takes a name
    /// and a position for a new one.
    /// </summary>
    public Task<APIResponse?> SelectHomeStadium(Ulid stadiumKey) =>
        AskTutorial((server, terminal, user) => server.SelectHomeStadium(terminal, user, stadiumKey));

    public Task<StadiumCheckinInfo?> TutorialGetStadiumCheckinInfo(Ulid stadiumKey) =>
        AskTutorial((server, terminal, user) => server.GetStadiumCheckinInfo(terminal, user, stadiumKey));

    public Task<int> TutorialGetStadiumUserCount(Ulid stadiumKey) =>
        AskTutorial((server, terminal, user) => server.GetStadiumUserCount(terminal, user, stadiumKey));

    public Task<FriendListResponse?> TutorialGetFriendList() =>
        AskTutorial((server, terminal, user) => server.GetFriendList(terminal, user));

    /// <summary>
    /// Once the user is connected, UpdateChallengerDeck takes the same DeckValue through the hub.
    /// </summary>
    public Task<APIResponse?> CreateChallengerDeck(DeckValue deckValue) =>
        AskTutorial((server, terminal, user) => server.CreateChallengerDeck(terminal, user, deckValue));
}
