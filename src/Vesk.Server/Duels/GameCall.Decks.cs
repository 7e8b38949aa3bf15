/*
 * Lists, saves, activates and deletes a user's teams: street teams of three, or elevens with a
 * formation. The Challenger methods only fill in the deck type and pass on to the general ones. To
 * save, UpdateGameDeck first checks the whole line-up, then finds or adds the team and replaces
 * its members. Changes are made in place on the list taken from Edit, so a Refusal at any step
 * undoes them with the rest of the call.
 */
using System.Globalization;

namespace Vesk.Server;

sealed partial class GameCall
{
    const int MostStreetTeams = 10;

    public async Task<DeckListResponse?> GetGameDeckList(DECK_TYPE deckType) =>
        new() { DeckList = [.. Read<Teams>().Of(deckType).Select(team => DescribeTeam(team, deckType))] };

    /// <summary>Creates a new team if the deck has no key.</summary>
    public async Task<APIResponse?> UpdateGameDeck(DECK_TYPE deckType, DeckValue deck)
    {
        var teams = Edit<Teams>().Of(deckType);
        var members = deckType == DECK_TYPE.Challenger ? StreetMembers(deck) : ElevenMembers(deck);
        var team = deck.DeckKey == default ? AddTeam(teams, deckType) : FindTeam(teams, deck.DeckKey);
        // An empty name keeps the present one, which for a new team is the number that AddTeam
        // gave it.
        if (!string.IsNullOrEmpty(deck.DeckName)) team.Name = World.TextRules.Accept(deck.DeckName, TextLimits.TeamName);
        // Street teams store 0, whatever formation the client sends.
        team.Formation = deckType == DECK_TYPE.Game11 ? deck.FormationId : 0;
        team.Members = members;
        if (deckType == DECK_TYPE.Challenger) Count(Deed.SaveStreetTeam);
        return new();
    }

    public async Task<APIResponse?> SetGameActiveDeck(DECK_TYPE deckType, Ulid deckKey)
    {
        var teams = Edit<Teams>().Of(deckType);
        Activate(teams, FindTeam(teams, deckKey));
        return new();
    }

    /// <summary>The active eleven can't be deleted, nor the last street team, which others may challenge at any time.</summary>
    public async Task<APIResponse?> DeleteGameDeck(DECK_TYPE deckType, Ulid deckKey)
    {
        var teams = Edit<Teams>().Of(deckType);
        var team = FindTeam(teams, deckKey);
        if (deckType == DECK_TYPE.Game11 ? team.IsActive : teams.Count == 1) throw new Refusal(ERROR_CODE.UserDeckCannotBeDeleted);
        teams.Remove(team);
        // Only a street team can still be active here, and another remains because the last one is
        // refused above. The team has already left the list, so the last of the others takes over.
        if (team.IsActive) Activate(teams, teams[^1]);
        return new();
    }

    /// <summary>
    /// Formations whose card the user lacks are listed too, with a count of 0.
    /// </summary>
    public async Task<FormationCardListResponse?> GetFormationCardList(DECK_TYPE deckType) => new()
    {
        CardList =
        [
            .. Master.Formations.Rows.Where(formation => formation.DeckType == deckType).Select(formation => new FormationCardValue
            {
                FormationId = formation.FormationId,
                ItemId = (int)formation.CardItemId,
                Count = CountItem((int)formation.CardItemId),
            }),
        ],
    };

    public Task<DeckListResponse?> GetChallengerDeckList() => GetGameDeckList(DECK_TYPE.Challenger);

    /// <summary>Not used by any client.</summary>
    public async Task<DeckResultListResponse?> GetChallengerDeckResultList() => new() { DeckList = [] };

    public Task<APIResponse?> UpdateChallengerDeck(DeckValue deck) => UpdateGameDeck(DECK_TYPE.Challenger, deck);

    public Task<APIResponse?> SetChallengerActiveDeck(Ulid deckKey) => SetGameActiveDeck(DECK_TYPE.Challenger, deckKey);

    public Task<APIResponse?> DeleteChallengerDeck(Ulid deckKey) => DeleteGameDeck(DECK_TYPE.Challenger, deckKey);

    /// <summary>The user's teams of either kind that include this friend player.</summary>
    FriendPlayerInDeckValue[] DecksWith(Ulid friendPlayer)
    {
        var teams = Read<Teams>();
        return [.. With(teams.Street, DECK_TYPE.Challenger), .. With(teams.Eleven, DECK_TYPE.Game11)];

        IEnumerable<FriendPlayerInDeckValue> With(List<Teams.Team> all, DECK_TYPE type) =>
            all.Where(team => team.Members.Exists(member => member.Key == friendPlayer))
                .Select(team => new FriendPlayerInDeckValue { Type = type, DeckKey = team.Key });
    }

    static Teams.Team FindTeam(List<Teams.Team> teams, Ulid key) =>
        teams.Find(team => team.Key == key) ?? throw new Refusal(ERROR_CODE.UserDeckIsNotFound);

    /// <summary>
    /// The team must be in the list, or none would be active afterwards.
    /// </summary>
    static void Activate(List<Teams.Team> teams, Teams.Team active)
    {
        foreach (var team in teams)
            team.IsActive = team == active;
    }

    /// <summary>Clients announce a new team by the number after the last team's, even if earlier ones are free.</summary>
    Teams.Team AddTeam(List<Teams.Team> teams, DECK_TYPE type)
    {
        if (teams.Count >= (type == DECK_TYPE.Challenger ? MostStreetTeams : Room.Teams)) throw new Refusal(ERROR_CODE.UserDeckLimitOfStockSize);
        // After "#04" comes 5. If the last team has a name of another form, such as "Lions" or
        // "#+5", or its number can't be raised without overflow, counting starts at 1.
        var number = teams is [.., { Name: ['#', .. var digits] }] && int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var last) && last < int.MaxValue ? last + 1 : 1;
        // With "#01", "#02" and "Lions", counting starts at 1 and stops at the first free name,
        // "#03".
        while (teams.Exists(team => team.Name == NameOf(number)))
            number++;
        // The first team of its kind is active at once.
        var added = new Teams.Team { Key = Ulid.NewUlid(), Name = NameOf(number), Created = Now, IsActive = teams.Count == 0 };
        teams.Add(added);
        return added;

        static string NameOf(int number) => $"#{number:D2}";
    }

    /// <summary>
    /// Exactly three: the user once, and two different friend players.
    /// </summary>
    List<Teams.Member> StreetMembers(DeckValue deck)
    {
        var members = Members(deck, 3, 3);
        if (members.Count(member => member.Type == DUEL_PLAYER_TYPE.User) != 1) throw new Refusal(ERROR_CODE.UserDeckUserNotIncluded);
        CheckPeople(members);
        return members;
    }

    List<Teams.Member> ElevenMembers(DeckValue deck)
    {
        const int substitutes = 7;
        // The formation must be one for elevens, and the user must own its card.
        if (Master.Formations.Find(deck.FormationId) is not { DeckType: DECK_TYPE.Game11 } formation || CountItem((int)formation.CardItemId) == 0)
            throw new Refusal(ERROR_CODE.UserItemItemIsNotEnough);
        var positions = formation.Positions!;
        // The first players fill the formation's positions in order, and the rest are the bench:
        // 11 positions allow 11 to 18 players.
        var members = Members(deck, positions.Length, positions.Length + substitutes);
        var isUserOnBench = members.Skip(positions.Length).Any(member => member.Type == DUEL_PLAYER_TYPE.User);
        // Zip ends with the positions, so friend players on the bench may have any position. The
        // user may be left out, but can only start, and only in the position of the profile.
        if (isUserOnBench || !positions.Zip(members).All(slot => slot.First.Position == PositionOf(slot.Second)))
            throw new Refusal(ERROR_CODE.UserDeckNotMutchPosition);
        CheckPeople(members);
        return members;
    }

    List<Teams.Member> Members(DeckValue deck, int fewest, int most) =>
        deck.Players is { } players && players.Length >= fewest && players.Length <= most
            ? [.. players.Select(Accept)]
            : throw new Refusal(ERROR_CODE.UserDeckPlayerNotEnough);

    /// <summary>Clients often leave out the user's own key, and send no player for an empty slot.</summary>
    Teams.Member Accept(DeckPlayerValue? player)
    {
        if (player?.PlayerType == DUEL_PLAYER_TYPE.User) return new(DUEL_PLAYER_TYPE.User, User);
        // An empty slot arrives as null and is refused here too, so past this line there is a
        // player with a key.
        if (player?.PlayerType != DUEL_PLAYER_TYPE.FriendPlayer || player.PlayerKey == default) throw new Refusal(ERROR_CODE.UserDeckPlayerNotEnough);
        return FindFriendPlayer(player.PlayerKey) is not null
            ? new(DUEL_PLAYER_TYPE.FriendPlayer, player.PlayerKey)
            : throw new Refusal(ERROR_CODE.UserFriendPlayerIsNotFound);
    }

    /// <summary>No footballer may play twice, not even as two cards.</summary>
    void CheckPeople(List<Teams.Member> members)
    {
        // The user counts as 0, so naming the user twice is refused as well. Two cards with the
        // same BaseId leave two distinct people among three members, which is too few.
        if (members.DistinctBy(member => member.Type == DUEL_PLAYER_TYPE.User ? 0 : Card(member).BaseId).Count() < members.Count)
            throw new Refusal(ERROR_CODE.UserDeckCannotRegisterSamePlayer);
    }

    POSITION_ID PositionOf(Teams.Member member) =>
        member.Type == DUEL_PLAYER_TYPE.User ? Read<Profile>().Position : Card(member).Position;

    /// <summary>
    /// Only for friend players that Accept has let through: it has made sure that the key is found.
    /// Callers must handle the user first.
    /// </summary>
    MD_PlayerMaster Card(Teams.Member member) => Master.Players[FindFriendPlayer(member.Key)!.MasterId];

    static DeckValue DescribeTeam(Teams.Team team, DECK_TYPE type) => new()
    {
        DeckKey = team.Key,
        DeckType = type,
        DeckName = team.Name,
        CreateTime = team.Created,
        ActiveDeck = team.IsActive,
        FormationId = team.Formation,
        Players = [.. team.Members.Select(member => new DeckPlayerValue { PlayerType = member.Type, PlayerKey = member.Key })],
    };
}
