namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<DeckListResponse?> GetGameDeckList(DECK_TYPE deckType) => new();

    public async Task<APIResponse?> UpdateGameDeck(DECK_TYPE deckType, DeckValue deck) => new();

    public async Task<APIResponse?> SetGameActiveDeck(DECK_TYPE deckType, Ulid deckKey) => new();

    public async Task<APIResponse?> DeleteGameDeck(DECK_TYPE deckType, Ulid deckKey) => new();

    public async Task<FormationCardListResponse?> GetFormationCardList(DECK_TYPE deckType) => new();

    public async Task<DeckListResponse?> GetChallengerDeckList() => new();

    public async Task<DeckResultListResponse?> GetChallengerDeckResultList() => new();

    public async Task<APIResponse?> UpdateChallengerDeck(DeckValue deck) => new();

    public async Task<APIResponse?> SetChallengerActiveDeck(Ulid deckKey) => new();

    public async Task<APIResponse?> DeleteChallengerDeck(Ulid deckKey) => new();
}
