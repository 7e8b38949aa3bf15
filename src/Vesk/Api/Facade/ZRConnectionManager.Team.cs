/*
 * Manages the user's friend players, their decks, training and the player directory. Training
 * takes two steps, for special skills and positions alike: the start call names the stadium, what
 * to learn and the candies to use, and the end call names the training by its own key and brings
 * the points. Decks come in two families, of which only the game decks carry a DECK_TYPE. Two
 * static helpers shape arguments before they are sent: SkillIdFromBaseId packs a skill's id, and
 * Candies builds the item list.
 */
namespace Vesk.Api;

/// <content>Friend players, decks, training and the player directory.</content>
public sealed partial class ZRConnectionManager
{
    public Task<FriendListResponse?> GetFriendList(bool isLock = true) => Ask(hub => hub.GetFriendList(), isLock);

    public Task<MyFriendMenuResponse?> GetMyFriendMenu() => Ask(hub => hub.GetMyFriendMenu());

    public Task<APIResponse?> UpdateFriendListViewTime() => ReportViewTime((hub, now) => hub.UpdateFriendListViewTime(now));

    /// <summary>
    /// All keys travel in one request object, so dropping many friends takes one call. An empty
    /// array is sent like any other.
    /// </summary>
    public Task<FriendDropResponse?> DropFriends(Ulid[] friendKeys) => Ask(hub => hub.DropFriends(new() { UlidList = friendKeys }));

    public Task<LockFriendResponse?> LockFriend(Ulid friendKey, bool lockFlag) => Ask(hub => hub.LockFriend(friendKey, lockFlag));

    public Task<FriendBondsResult?> UseLimitBreakItem(Ulid friendKey) => Ask(hub => hub.UseLimitBreakItem(friendKey));

    public Task<FriendBondsResult?> HeartToFriendshipPoint(Ulid friendKey, int hartCount) =>
        Ask(hub => hub.HeartToFriendshipPoint(friendKey, hartCount));

    public Task<InvitationTicketResponse?> GetInvitationTicket(Ulid friendKey) => Ask(hub => hub.GetInvitationTicket(friendKey));

    public Task<InvitationFriendResponse?> UseInvitationTicket(int ticketId) => Ask(hub => hub.UseInvitationTicket(ticketId));

    public Task<DeckListResponse?> GetGameDeckList(DECK_TYPE deckType) => Ask(hub => hub.GetGameDeckList(deckType));

    public Task<APIResponse?> UpdateGameDeck(DECK_TYPE deckType, DeckValue deckValue) =>
        Ask(hub => hub.UpdateGameDeck(deckType, deckValue));

    public Task<APIResponse?> SetGameActiveDeck(DECK_TYPE deckType, Ulid deckKey) => Ask(hub => hub.SetGameActiveDeck(deckType, deckKey));

    public Task<APIResponse?> DeleteGameDeck(DECK_TYPE deckType, Ulid deckKey) => Ask(hub => hub.DeleteGameDeck(deckType, deckKey));

    public Task<FormationCardListResponse?> GetFormationCardList(DECK_TYPE deckType) => Ask(hub => hub.GetFormationCardList(deckType));

    public Task<DeckListResponse?> GetChallengerDeckList() => Ask(hub => hub.GetChallengerDeckList());

    public Task<DeckResultListResponse?> GetChallengerDeckResultList() => Ask(hub => hub.GetChallengerDeckResultList());

    public Task<APIResponse?> UpdateChallengerDeck(DeckValue deck) => Ask(hub => hub.UpdateChallengerDeck(deck));

    public Task<APIResponse?> SetChallengerActiveDeck(Ulid deckKey) => Ask(hub => hub.SetChallengerActiveDeck(deckKey));

    public Task<APIResponse?> DeleteChallengerDeck(Ulid deckKey) => Ask(hub => hub.DeleteChallengerDeck(deckKey));

    /// <summary>
    /// The hub wants the colour first and then the combined id, the reverse of the order here.
    /// SkillIdFromBaseId shifts the family up by eight bits and puts the colour in the low byte:
    /// family 3 with a colour of value 2 gives 3 * 256 + 2 = 770. The colour has just that one
    /// byte, so values from 0 to 255 fit.
    /// </summary>
    public Task<SpecialSkillListResponse?> SetSpecialSkill(int baseId, POWER_TYPE type) =>
        Ask(hub => hub.SetSpecialSkill(type, SkillIdFromBaseId(baseId, type)));

    /// <summary>Without a stadium, returns what the user has learned, wherever they are.</summary>
    public Task<SpecialSkillTrainingListResult?> GetSpecialSkillTrainingList(Ulid stadiumKey = default) =>
        Ask(hub => hub.GetSpecialSkillTrainingList(stadiumKey));

    /// <summary>
    /// The number of candies comes before the kind here, but Candies takes the kind first, so the
    /// two are passed on in reverse. Both are ints, and a mix-up would compile.
    /// </summary>
    public Task<StartSpecialSkillTrainingResponse?> StartSpecialSkillTraining(
        Ulid stadiumKey, int specialSkillId, int useMotivationCandyNum = 0, int candy = LocalItemUtility.MOTIVATION_CANDY) =>
        Ask(hub => hub.StartSpecialSkillTraining(stadiumKey, specialSkillId, Candies(candy, useMotivationCandyNum)));

    public Task<EndSpecialSkillTrainingResponse?> EndSpecialSkillTraining(Ulid trainingKey, int expPoint) =>
        Ask(hub => hub.EndSpecialSkillTraining(trainingKey, expPoint));

    /// <inheritdoc cref="GetSpecialSkillTrainingList"/>
    public Task<PositionTrainingListResponse?> GetPositionTrainingList(Ulid stadiumKey = default) =>
        Ask(hub => hub.GetPositionTrainingList(stadiumKey));

    /// <summary>
    /// Works as StartSpecialSkillTraining does, with a position in place of the skill. Both build
    /// their items with Candies, so a change there reaches both.
    /// </summary>
    public Task<StartPositionTrainingResponse?> StartPositionTraining(
        Ulid stadiumKey, POSITION_ID positionId, int useMotivationCandyNum = 0, int candy = LocalItemUtility.MOTIVATION_CANDY) =>
        Ask(hub => hub.StartPositionTraining(stadiumKey, positionId, Candies(candy, useMotivationCandyNum)));

    public Task<EndPositionTrainingResponse?> EndPositionTraining(Ulid traningKey, int expPoint) =>
        Ask(hub => hub.EndPositionTraining(traningKey, expPoint));

    public Task<PlayerDirectoryProgressListResponse?> GetPlayerDirectoryProgressList(bool isLock = true) =>
        Ask(hub => hub.GetPlayerDirectoryProgressList(), isLock);

    public Task<PlayerDirectoryProgressInfoResponse?> GetPlayerDirectoryProgressInfo(int directoryId) =>
        Ask(hub => hub.GetPlayerDirectoryProgressInfo(directoryId));

    /// <summary>Combines a special skill's family and its colour into its id.</summary>
    public static int SkillIdFromBaseId(int baseId, POWER_TYPE power) => baseId << 8 | (byte)power;

    /// <summary>
    /// Makes one entry even when the number is 0: a training started without candies still sends
    /// the candy's id with Number 0, not an empty list. Item 7 and number 3 give a single entry
    /// with ItemId 7 and Number 3.
    /// </summary>
    static GameUseItems Candies(int item, int number) => new() { UseItems = [new() { ItemId = item, Number = number }] };
}
