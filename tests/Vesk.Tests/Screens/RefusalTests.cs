/*
 * Keeps the error codes and their sentences in step. It gathers the refusals for which Refusal has
 * no sentence of its own and compares their names with the General list in both directions, so the
 * list must match exactly. A new code therefore fails the test until it gets a sentence or is
 * named in the list.
 */
using Vesk.Contract;

namespace Vesk.Tests.Screens;

public sealed class RefusalTests
{
    /// <summary>Players read the general sentence for these: their screens don't offer what would be refused so, or could say no more.</summary>
    const string General =
        """
        UnknownStadium StadiumIsNotHomeStadium GetTileStadiumsListTimeout StadiumIsCannotBeSetHome StadiumAggregating
        UserIsNotFound UserThumbnailImageIsNotPngImage UserThumbnailGcpUploadError UserStateUpdateTimeIsNotUtc
        UserHasNotPosition UserAlreadyHasFirstPosition UnknownUserPosition SamePosition UserAlreadyHasPosition
        API_ERROR_USER_PRESENT_BOX_ERROR UserPresentBoxDataIsNotFound UserPresentBoxDataIsInvalid
        API_ERROR_USER_FRIEND_PLAYER_ERROR UserFriendPlayerIsNotFound UserFriendPlayerIsLocked UserFriendPlayerExistsInDeck
        UserFriendPlayerLevelIsAlreadyMax API_ERROR_USER_ITEM_ERROR UserItemUseSceneIsIncorrect UserItemLimitOfOnceUseNumber
        UserItemLimitOfConcurrentUseNumber UserItemItemIsNotEnough UserItemOldEffectsAreOngoing UserItemStadiumIsInvalid
        UserItemStadiumIsNotFound UseItemNumIsZero ItemNotUse NoInvitationTicket UserAlreadyHasSpecialSkill
        UserHasNotPrerequisites UserSkillLevelNotEnough UserHasNotSpecialSkill UserDeckIsNotFound UserDeckLimitOfStockSize
        UserDeckUserNotIncluded UserDeckPlayerNotEnough UserDeckExistsInAnother UserDeckCannotBeDeleted
        UserDeckCannotRegisterSamePlayer UserDeckNotMutchPosition UserSupportTeamIsNotFound UserEmblemIsNotFound
        UserAlreadyHasEmblem UnknownEmblem UserFollowDataIsNotFound UserFollowLimitOfFollowRequests
        UserFollowApplyingDataIsNotFound UserFollowGameResultNotFound UserSendNiceMultiple TrainingItemOutOfRange
        TrainingPointOutOfRange SpecialSkillNotForUser SpecialSkillNotFound GameSessionIsInvalid GameMatchSessionIsInvalid
        GameMatchRoundIsInvalid GameSessionIsNotFound GameMatchSessionIsNotFound GameMatchRoundSessionIsNotFound
        GameMatchNoIsInvalid GameMatchRoundNoIsInvalid GameOpponentDeckIsInvalid GameOpponentIsInvalid GameOpponentIsNotFound
        GameExistsGameHistory GameSessionCanNotStartBecauseTooManyFriends GameRematchNumLimit FriendBaseStateHeartIsNotEnough
        ChatTypeIsInvalid ShopItemMasterIsNotFound BillingTypeIsInvalid ShopItemHasChildShopItems ShopTypeIsInvalid
        AvatarTypeIsInvalid GenderIsInvalid HairPartsIsNullOrInvalid FacePartsIsNullOrInvalid EyePartsIsNullOrInvalid
        MouthPartsIsNullOrInvalid TopsPartsIsNullOrInvalid PantsPartsIsNullOrInvalid SocksPartsIsNullOrInvalid
        ShoesPartsIsNullOrInvalid HairColorIsNullOrInvalid EyeColorIsNullOrInvalid MouthColorIsNullOrInvalid
        SkinColorIsNullOrInvalid HandIdIsInvalid BrowColorIdIsInvalid RewardIsNotFound TerminalNotFound MasterDataHashIsOld
        NotFirstGameStart NotFoundPlayerDirectory UserInvalid NotTutorial TutorialStateFriendGameOutOfRange
        TutorialStateAlreadyHomeStadium TutorialCannotBeCreateDeck UserItemItemMasterIsUndefined UserItemUseMethodIsUndefined
        FriendCreateError
        """;

    /// <summary>
    /// When this fails, the items reported are the names to deal with: the first check names codes
    /// missing from the list, the second names entries that don't belong there.
    /// </summary>
    [Fact]
    public void Whoever_adds_a_refusal_gives_it_words_or_names_it_above()
    {
        // A null separator splits at white space, so blanks and line breaks both part the names
        // and the list can be wrapped freely.
        var general = General.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        // The fallback comes back when a code has no sentence, which marks it as wordless. Codes
        // with SystemErrorBit are passed over, and so are those whose lower 28 bits are all zero:
        // 0x20000000 masked gives 0 and is left out, while 0x20000001 gives 1 and is a refusal
        // unless that bit is set in it.
        var wordless = Enum.GetValues<ERROR_CODE>().Where(IsRefusal).Where(code => Refusal.Of(new(code), otherwise: "") == "").Select(code => $"{code}").ToArray();
        Assert.Empty(wordless.Except(general));
        // The other direction catches stale entries: a name whose code has since got its own
        // sentence, that was misspelt, or whose code no longer exists must leave the list.
        Assert.Empty(general.Except(wordless));

        // The connection tells the others.
        static bool IsRefusal(ERROR_CODE code) => !code.HasFlag(ERROR_CODE.SystemErrorBit) && ((uint)code & 0x0FFFFFFF) != 0;
    }
}
