/*
 * Manages what makes up a user's team: the friend players and their bonds, the decks, and the
 * special skills and positions gained by training. Ordinary decks are kept by DECK_TYPE, while the
 * challenger decks have their own set of calls without a type. Training runs in two steps, a start
 * at a stadium and an end that reports the points.
 */
namespace Vesk.Contract;

public partial interface IHubMethod
{
    Task<FriendListResponse?> GetFriendList();
    Task<MyFriendMenuResponse?> GetMyFriendMenu();
    Task<APIResponse?> UpdateFriendListViewTime(DateTime time);
    Task<FriendDropResponse?> DropFriends(UlidListValue friendKeys);
    /// <summary>
    /// The flag decides the direction: true locks the friend and false unlocks it.
    /// </summary>
    Task<LockFriendResponse?> LockFriend(Ulid friendKey, bool lockFlag);
    Task<FriendBondsResult?> UseLimitBreakItem(Ulid friendKey);
    Task<FriendBondsResult?> HeartToFriendshipPoint(Ulid friendKey, int heartCount);
    Task<InvitationTicketResponse?> GetInvitationTicket(Ulid friendKey);
    /// <summary>
    /// Takes the number of a ticket, not the friend key with which GetInvitationTicket asks for
    /// one.
    /// </summary>
    Task<InvitationFriendResponse?> UseInvitationTicket(int ticketId);

    Task<DeckListResponse?> GetGameDeckList(DECK_TYPE deckType);
    Task<APIResponse?> UpdateGameDeck(DECK_TYPE deckType, DeckValue deck);
    Task<APIResponse?> SetGameActiveDeck(DECK_TYPE deckType, Ulid deckKey);
    Task<APIResponse?> DeleteGameDeck(DECK_TYPE deckType, Ulid deckKey);
    Task<FormationCardListResponse?> GetFormationCardList(DECK_TYPE deckType);

    Task<DeckListResponse?> GetChallengerDeckList();
    Task<DeckResultListResponse?> GetChallengerDeckResultList();
    Task<APIResponse?> UpdateChallengerDeck(DeckValue deck);
    Task<APIResponse?> SetChallengerActiveDeck(Ulid deckKey);
    Task<APIResponse?> DeleteChallengerDeck(Ulid deckKey);

    Task<SpecialSkillListResponse?> SetSpecialSkill(POWER_TYPE type, int specialSkillId);

    /// <summary>An empty key returns the user's progress in all skills, wherever they are.</summary>
    Task<SpecialSkillTrainingListResult?> GetSpecialSkillTrainingList(Ulid stadiumKey);

    Task<StartSpecialSkillTrainingResponse?> StartSpecialSkillTraining(
        Ulid stadiumKey, int specialSkillId, GameUseItems useItems);

    /// <summary>
    /// Names the training by its own key, not by stadium and skill, so the caller has to keep that
    /// key from the start to the end. The points are reported by the caller.
    /// </summary>
    Task<EndSpecialSkillTrainingResponse?> EndSpecialSkillTraining(Ulid trainingKey, int expPoint);

    /// <summary>An empty key returns the user's progress in all positions, wherever they are.</summary>
    Task<PositionTrainingListResponse?> GetPositionTrainingList(Ulid stadiumKey);

    Task<StartPositionTrainingResponse?> StartPositionTraining(
        Ulid stadiumKey, POSITION_ID position, GameUseItems useItems);

    /// <summary>
    /// Works like the end of a skill training: the key of the training stands for the stadium and
    /// the position chosen at the start.
    /// </summary>
    Task<EndPositionTrainingResponse?> EndPositionTraining(Ulid trainingKey, int expPoint);

    Task<PlayerDirectoryProgressListResponse?> GetPlayerDirectoryProgressList();
    Task<PlayerDirectoryProgressInfoResponse?> GetPlayerDirectoryProgressInfo(int directoryId);
}
