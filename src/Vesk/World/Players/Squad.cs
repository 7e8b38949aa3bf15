namespace Vesk;

/// <summary>
/// The user, their player cards and their teams as last received from the server. It is never edited: after changing something on
/// the server, load the next one, <c>WorldManager.Instance!.Squad = await Own(Squad.Load())</c>, and redraw.
/// </summary>
public sealed class Squad
{
    public UserDetail User { get; private init; } = new();

    /// <summary>In the server's order, the newest last.</summary>
    public IReadOnlyList<FriendPlayerDetail> Cards { get; private init; } = [];

    /// <summary>The user's cards, a row for each footballer.</summary>
    public IReadOnlyList<FriendDetailData> Players { get; private init; } = [];

    public IReadOnlyList<DeckValue> Street { get; private init; } = [];
    public IReadOnlyList<DeckValue> Elevens { get; private init; } = [];

    public static async Task<Squad> Load()
    {
        var server = ZRConnectionManager.Instance!;
        var (user, friends) = (server.GetUserDetail(), server.GetFriendList());
        var (street, elevens) = (server.GetGameDeckList(DECK_TYPE.Challenger), server.GetGameDeckList(DECK_TYPE.Game11));
        await Task.WhenAll(user, friends, street, elevens);
        if (user.Outcome() != null) WorldManager.Instance?.UserDetail = user.Outcome();
        return new()
        {
            User = user.Outcome() ?? new(),
            Cards = friends.Outcome()?.FriendList ?? [],
            Players = FriendDetailData.Group(friends.Outcome()),
            Street = street.Outcome()?.DeckList ?? [],
            Elevens = elevens.Outcome()?.DeckList ?? []
        };
    }

    public FriendPlayerDetail? Card(Ulid friendKey) => Cards.FirstOrDefault(card => card.FriendKey == friendKey);

    /// <summary>The team member with this key: the user or one of their cards. Null for a free place and for somebody who has left.</summary>
    public Footballer? Member(Ulid key) =>
        key == default ? null : key == User.Key ? Footballer.Of(User) : Card(key) is { } card ? Footballer.Of(card) : null;

    public IReadOnlyList<DeckValue> TeamsOf(DECK_TYPE type) => type == DECK_TYPE.Game11 ? Elevens : Street;
}
