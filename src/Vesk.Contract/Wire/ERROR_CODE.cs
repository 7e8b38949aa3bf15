/*
 * Names the outcomes that RestResponse and WssrResponse carry in ErrorCode and that ZRAPIException
 * reports. The top hex digit holds the severity bits, two of which ZRAPIException.For tests to
 * pick an exception type. The other digits read as group, sub-group and number, so 0x00020A03 is
 * group 2, sub-group 10, number 3. Numbers count up instead of taking a bit each, so compare whole
 * codes: UserNameTooLong, 0x00020203, contains all the bits of UserNameEmpty, 0x00020201.
 */
namespace Vesk.Contract;

/// <summary>
/// Why a call failed. Bit 31: fatal, bit 30: warning, bit 28: system rather than a rule of the game;
/// then 12 bits of group, 8 of sub-group, 8 of number. Codes without a name here travel unchanged.
/// </summary>
[Flags]
public enum ERROR_CODE : uint
{
    /// <summary>
    /// The default of ErrorCode. RestResponse.ThrowIfFailed returns on this value alone, while
    /// WssrResponse.ThrowIfFailed goes by Status.
    /// </summary>
    Ok = 0x00000000,
    /// <summary>
    /// ZRAPIException.For tests this before the warning bit, so a code with both becomes a
    /// ZRAPIFatalException, whose constructor refuses codes without this bit.
    /// </summary>
    FatalErrorBit = 0x80000000,
    /// <summary>
    /// Selects ZRAPIWarningException when the fatal bit is clear. None of the codes named below has
    /// it set.
    /// </summary>
    WarningErrorBit = 0x40000000,
    /// <summary>
    /// ZRAPIException.For doesn't look at this bit: ServerError, 0x10010005, becomes a plain
    /// ZRAPIException, just like a code of the game's rules.
    /// </summary>
    SystemErrorBit = 0x10000000,

    // System: raised by the client itself.
    Error = 0x10000001,
    ConnectionError = 0x10010001,
    RequestTimeout = 0x10010004,
    ServerError = 0x10010005,
    UnknownHttpStatus = 0x10010006,
    ResponseDeserializeError = 0x10010007,

    // System: the session or the server's data is unusable.
    FatalError = 0x90000001,
    /// <summary>
    /// ZRAPIException.For checks this value before the fatal bit. Bit 31 is set, yet the result is
    /// a ZRAPIMaintenanceException, which doesn't derive from ZRAPIFatalException, so a catch of
    /// the fatal type misses it.
    /// </summary>
    Maintenance = 0x90010001,
    /// <summary>
    /// RestResponse.ThrowIfFailed turns this into a ZRAPIAuthenticationException before it reaches
    /// ZRAPIException.For; from WssrResponse it comes out as a plain ZRAPIFatalException. Both
    /// types need bit 31, which the leading 9 (binary 1001) contains.
    /// </summary>
    AuthenticationError = 0x90010004,
    /// <summary>
    /// Here WssrResponse has the special case: it throws a ZRAPIAccessTokenException with a fixed
    /// text in place of ErrorMessage, while RestResponse yields a plain ZRAPIFatalException.
    /// </summary>
    AccessTokenError = 0x90010005,
    MasterDataNotFound = 0x90020001,

    // Fatal refusals.
    UserInvalid = 0x80010001,
    NotTutorial = 0x80010101,
    TutorialStateFriendGameOutOfRange = 0x80010102,
    TutorialStateAlreadyHomeStadium = 0x80010103,
    TutorialCannotBeInstalledStadium = 0x80010104,
    TutorialCannotBeCreateDeck = 0x80010105,
    UserItemItemMasterIsUndefined = 0x80010201,
    UserItemUseMethodIsUndefined = 0x80010202,
    /// <summary>
    /// Differs from UserFriendPlayerLimitOfFriendPlayerCount, 0x00020501, only in bit 31, so
    /// stripping the severity bits would merge the two.
    /// </summary>
    FriendCreateError = 0x80020501,

    // Stadiums.
    UnknownStadium = 0x00010001,
    StadiumIsNotHomeStadium = 0x00010002,
    GetTileStadiumsListTimeout = 0x00010003,
    StadiumIsCannotBeSetHome = 0x00010004,
    StadiumNameEmpty = 0x00010005,
    StadiumNameHasInvalidChar = 0x00010006,
    StadiumNameTooLong = 0x00010007,
    NgStadiumName = 0x00010008,
    StadiumCheckinNotFound = 0x00010101,
    StadiumCheckinFarAway = 0x00010102,
    StadiumHasNotPosition = 0x00010201,
    StadiumHasNotPower = 0x00010202,
    StadiumAggregating = 0x00010301,

    // Users and what they own.
    UserIsNotFound = 0x00020001,
    UserThumbnailImageIsNotPngImage = 0x00020002,
    UserThumbnailGcpUploadError = 0x00020003,
    UserStateUpdateTimeIsNotUtc = 0x00020101,
    UserNameEmpty = 0x00020201,
    UserNameHasInvalidChar = 0x00020202,
    UserNameTooLong = 0x00020203,
    SameUserNameExists = 0x00020204,
    NgUserName = 0x00020205,
    UserHasNotPosition = 0x00020301,
    UserAlreadyHasFirstPosition = 0x00020302,
    UnknownUserPosition = 0x00020303,
    SamePosition = 0x00020304,
    UserAlreadyHasPosition = 0x00020305,
    /// <summary>
    /// Number 0 of sub-group 4. Membership is (code &amp; 0xFFFFFF00) == 0x00020400; HasFlag would
    /// also accept 0x00020501, because 5 contains the bit of 4.
    /// </summary>
    API_ERROR_USER_PRESENT_BOX_ERROR = 0x00020400,
    UserPresentBoxDataIsNotFound = 0x00020401,
    UserPresentBoxDataIsInvalid = 0x00020402,
    API_ERROR_USER_FRIEND_PLAYER_ERROR = 0x00020500,
    UserFriendPlayerLimitOfFriendPlayerCount = 0x00020501,
    UserFriendPlayerIsNotFound = 0x00020502,
    UserFriendPlayerIsLocked = 0x00020503,
    UserFriendPlayerExistsInDeck = 0x00020504,
    UserFriendPlayerLevelIsAlreadyMax = 0x00020505,
    API_ERROR_USER_ITEM_ERROR = 0x00020600,
    UserItemLimitOfItemTotalCount = 0x00020601,
    UserItemUseSceneIsIncorrect = 0x00020602,
    UserItemLimitOfOnceUseNumber = 0x00020603,
    UserItemLimitOfConcurrentUseNumber = 0x00020604,
    UserItemItemIsNotEnough = 0x00020605,
    UserItemOldEffectsAreOngoing = 0x00020606,
    UserItemStadiumIsInvalid = 0x00020607,
    UserItemStadiumIsNotFound = 0x00020608,
    UseItemNumIsZero = 0x00020609,
    ItemNotUse = 0x0002060A,
    NoInvitationTicket = 0x0002060B,
    UserItemLimitOfItemNum = 0x0002060C,
    UserAlreadyHasSpecialSkill = 0x00020701,
    UserHasNotPrerequisites = 0x00020702,
    UserSkillLevelNotEnough = 0x00020703,
    UserHasNotSpecialSkill = 0x00020704,
    UserDeckIsNotFound = 0x00020801,
    UserDeckLimitOfStockSize = 0x00020802,
    UserDeckUserNotIncluded = 0x00020803,
    UserDeckPlayerNotEnough = 0x00020804,
    UserDeckExistsInAnother = 0x00020805,
    UserDeckCannotBeDeleted = 0x00020806,
    UserDeckCannotRegisterSamePlayer = 0x00020807,
    UserDeckNotMutchPosition = 0x00020808,
    UserSupportTeamIsNotFound = 0x00020901,
    UserEmblemIsNotFound = 0x00020A01,
    UserAlreadyHasEmblem = 0x00020A02,
    UnknownEmblem = 0x00020A03,

    // Following and likes.
    UserFollowDataIsNotFound = 0x00030101,
    UserFollowDataIsInvalid = 0x00030102,
    UserFollowLimitOfFollowers = 0x00030103,
    UserFollowLimitOfFollowRequests = 0x00030104,
    UserFollowApplyingDataIsNotFound = 0x00030105,
    UserFollowGameResultNotFound = 0x00030106,
    UserFollowSelfFollow = 0x00030107,
    UserSendNiceLimitOfDay = 0x00030201,
    UserSendNiceMultiple = 0x00030202,

    // Training.
    TrainingItemNotEnough = 0x00040001,
    TrainingItemOutOfRange = 0x00040002,
    TrainingPointOutOfRange = 0x00040003,
    TrainingKeyNotFound = 0x00040004,

    // Special skills.
    SpecialSkillNotForUser = 0x00050001,
    SpecialSkillNotFound = 0x00050002,

    // Duels and decks.
    GameSessionIsInvalid = 0x00060001,
    GameMatchSessionIsInvalid = 0x00060002,
    GameMatchRoundIsInvalid = 0x00060003,
    GameSessionIsNotFound = 0x00060004,
    GameMatchSessionIsNotFound = 0x00060005,
    GameMatchRoundSessionIsNotFound = 0x00060006,
    GameMatchNoIsInvalid = 0x00060007,
    GameMatchRoundNoIsInvalid = 0x00060008,
    GameUserDeckIsInvalid = 0x00060009,
    GameOpponentDeckIsInvalid = 0x0006000A,
    GameOpponentIsInvalid = 0x0006000B,
    GameOpponentIsNotFound = 0x0006000C,
    GameExistsGameHistory = 0x0006000D,
    DeckNameIsEmpty = 0x0006000E,
    DeckNameHasInvalidChar = 0x0006000F,
    /// <summary>
    /// Number 16: in hexadecimal 0F is followed by 10, which still belongs to sub-group 0.
    /// </summary>
    DeckNameTooLong = 0x00060010,
    NgDeckName = 0x00060011,
    GameSessionCanNotStartBecauseTooManyFriends = 0x00060012,
    GameRematchNumLimit = 0x00060013,

    // Hearts of friend players.
    FriendBaseStateHeartIsNotEnough = 0x00070001,

    // Chat.
    ChatMessageIsEmpty = 0x00080001,
    ChatTypeIsInvalid = 0x00080002,
    ChatHasInvalidChar = 0x00080003,
    ChartTooLong = 0x00080004,
    NgChartWord = 0x00080005,
    LimitOfMuteUserNum = 0x00080006,

    // Shop and avatar.
    UserCoinNotEnough = 0x00090001,
    ShopItemMasterIsNotFound = 0x00090002,
    BillingTypeIsInvalid = 0x00090003,
    UserShoppingLimit = 0x00090004,
    UserShoppingDailyLimit = 0x00090005,
    ShopItemHasChildShopItems = 0x00090006,
    ShopTypeIsInvalid = 0x00090007,
    /// <summary>
    /// Group 9 is shared with the shop; the avatar codes are set apart by sub-group 4.
    /// </summary>
    AvatarTypeIsInvalid = 0x00090401,
    GenderIsInvalid = 0x00090402,
    HairPartsIsNullOrInvalid = 0x00090403,
    FacePartsIsNullOrInvalid = 0x00090404,
    EyePartsIsNullOrInvalid = 0x00090405,
    MouthPartsIsNullOrInvalid = 0x00090406,
    TopsPartsIsNullOrInvalid = 0x00090407,
    PantsPartsIsNullOrInvalid = 0x00090408,
    SocksPartsIsNullOrInvalid = 0x00090409,
    ShoesPartsIsNullOrInvalid = 0x0009040A,
    HairColorIsNullOrInvalid = 0x0009040B,
    EyeColorIsNullOrInvalid = 0x0009040C,
    MouthColorIsNullOrInvalid = 0x0009040D,
    SkinColorIsNullOrInvalid = 0x0009040E,
    HandIdIsInvalid = 0x0009040F,
    BrowColorIdIsInvalid = 0x00090410,

    // Rewards.
    RewardIsNotFound = 0x000A0001,

    // Terminals.
    TerminalNotFound = 0x000B0001,
    /// <summary>
    /// Has no severity bit, so ZRAPIException.For makes it a plain ZRAPIException, unlike
    /// MasterDataNotFound, 0x90020001, which is fatal.
    /// </summary>
    MasterDataHashIsOld = 0x000B0002,

    // First duel.
    NotFirstGameStart = 0x000C0001,

    // Player directory.
    NotFoundPlayerDirectory = 0x000D0001,
}
