using System.Globalization;

namespace Vesk.Team;

/// <summary>
/// A street team or an eleven while the user changes it: who stands on which place, first those of the pitch, then the bench.
/// The server's own data stays as it is; after each save <see cref="GoOn"/> takes over the new state.
/// </summary>
sealed class TeamDraft
{
    public const int Substitutes = 7;
    const int StreetPlaces = 3;

    /// <summary>A key for each place; the default for a free one.</summary>
    readonly Ulid[] places;

    Ulid[] begun;

    /// <param name="stored">Empty for a new team.</param>
    /// <param name="formation">Null for a street team.</param>
    public TeamDraft(Squad squad, DeckValue stored, MD_FormationMaster? formation = null)
    {
        (Squad, Formation, DeckKey) = (squad, formation, stored.DeckKey);
        Name = string.IsNullOrEmpty(stored.DeckName) ? NextName(squad.TeamsOf(DeckType)) : stored.DeckName;
        PitchPlaces = formation?.Positions?.Length ?? StreetPlaces;
        places = new Ulid[PitchPlaces + (formation == null ? 0 : Substitutes)];
        var members = (stored.Players ?? []).Select(KeyOf).ToArray();
        for (var i = 0; i < Math.Min(places.Length, members.Length); i++)
            if (!places.Contains(members[i]) && squad.Member(members[i]) != null && (members[i] == squad.User.Key || CanStand(members[i], i))) places[i] = members[i];
        if (members.Length == 0) SeatUser();
        begun = [.. places];
    }

    /// <summary>A saved eleven.</summary>
    public static TeamDraft OfEleven(Squad squad, DeckValue stored) => new(squad, stored, MasterDataManager.Instance!.GetFormationMaster(stored.FormationId));

    public Squad Squad { get; private set; }
    public MD_FormationMaster? Formation { get; }

    /// <summary>Empty until a new team has been saved.</summary>
    public Ulid DeckKey { get; private set; }

    /// <summary>The user may have chosen it: show it literally.</summary>
    public string Name { get; set; }

    public DECK_TYPE DeckType => Formation == null ? DECK_TYPE.Challenger : DECK_TYPE.Game11;

    /// <summary>The places behind these are on the bench.</summary>
    public int PitchPlaces { get; }

    public int Count => places.Length;

    /// <summary>The pitch is full: the team can be saved.</summary>
    public bool IsComplete => places.Take(PitchPlaces).All(key => key != default);

    /// <summary>Changed and changed back is not changed.</summary>
    public bool IsChanged => !places.SequenceEqual(begun);

    /// <summary>The players on the pitch, without free places.</summary>
    public IEnumerable<Footballer> Lineup => Enumerable.Range(0, PitchPlaces).Select(place => this[place]).OfType<Footballer>();

    public int TotalCp => Lineup.Sum(player => player.Cp);

    /// <summary>Null on a free place.</summary>
    public Footballer? this[int place] => Squad.Member(places[place]);

    /// <summary>The position that a player there must have learned; none where anyone can play.</summary>
    public POSITION_ID PositionAt(int place) => place < PitchPlaces ? Formation?.Positions?[place].Position ?? POSITION_ID.None : POSITION_ID.None;

    /// <summary>Whether a card of this footballer has a place already.</summary>
    public bool Has(long baseMasterId) => places.Any(key => Squad.Card(key)?.BaseMasterId == baseMasterId);

    /// <summary>The user's footballers with those of their cards that can play there.</summary>
    public IEnumerable<FriendDetailData> CandidatesFor(int place)
    {
        var position = PositionAt(place);
        if (position == POSITION_ID.None) return Squad.Players;
        return Squad.Players
            .Select(player => player with { PlayerDetailList = [.. player.PlayerDetailList.Where(card => Footballer.Of(card).Position == position)] })
            .Where(player => player.PlayerDetailList.Count > 0);
    }

    /// <returns>The text that tells why the card can't go there; null if it can.</returns>
    public string? WhyNot(int place, FriendPlayerDetail card) =>
        places[place] == Squad.User.Key ? "TeamEdit_Alert" : Has(card.BaseMasterId) ? "TeamEdit_DubAlert" : null;

    public void Put(int place, FriendPlayerDetail card) => places[place] = card.FriendKey;

    /// <summary>Whether the players in two places can swap. One of the places may be free.</summary>
    public bool CanSwap(int one, int other) =>
        one != other && (places[one] != default || places[other] != default) && CanStand(places[one], other) && CanStand(places[other], one);

    public void Swap(int one, int other) => (places[one], places[other]) = (places[other], places[one]);

    /// <summary>
    /// Moves a user who plays another position than when the team was saved, because the server wouldn't store them there again. If
    /// no place for that position is free, the user leaves the team.
    /// </summary>
    public void MoveUser()
    {
        var place = Array.IndexOf(places, Squad.User.Key);
        if (place < 0 || CanStand(Squad.User.Key, place)) return;
        places[place] = default;
        SeatUser();
        begun = [.. places];
    }

    /// <summary>What the server stores.</summary>
    public DeckValue ToDeck() => new()
    {
        DeckKey = DeckKey,
        DeckType = DeckType,
        // The server names new teams.
        DeckName = DeckKey == default ? "" : Name,
        FormationId = Formation?.FormationId ?? 0,
        Players = [.. places.Where((key, place) => place < PitchPlaces || key != default).Select(MemberOf)]
    };

    /// <summary>Takes over new data after a save or a look at a card. Whoever has left since then is removed.</summary>
    /// <param name="isKept">The team has been stored as it is.</param>
    public void GoOn(Squad next, bool isKept)
    {
        if (isKept)
        {
            var before = Squad.TeamsOf(DeckType).Select(team => team.DeckKey).ToHashSet();
            var stored = next.TeamsOf(DeckType).LastOrDefault(team => DeckKey == default ? !before.Contains(team.DeckKey) : team.DeckKey == DeckKey);
            (DeckKey, Name) = (stored?.DeckKey ?? DeckKey, stored?.DeckName ?? Name);
            begun = [.. places];
        }
        Squad = next;
        for (var i = 0; i < places.Length; i++)
            if (next.Member(places[i]) == null) places[i] = default;
    }

    /// <summary>One more than the last team's number, as a guess: the server decides.</summary>
    static string NextName(IReadOnlyList<DeckValue> teams)
    {
        var digits = string.Concat((teams.LastOrDefault()?.DeckName ?? "").Where(char.IsAsciiDigit));
        var last = int.TryParse(digits, CultureInfo.InvariantCulture, out var number) && number < int.MaxValue ? number : teams.Count;
        return $"#{last + 1:D2}";
    }

    void SeatUser()
    {
        for (var i = 0; i < PitchPlaces; i++)
        {
            if (places[i] != default || !CanStand(Squad.User.Key, i)) continue;
            places[i] = Squad.User.Key;
            return;
        }
    }

    /// <summary>At times the user's own key is missing.</summary>
    Ulid KeyOf(DeckPlayerValue? member) => member?.PlayerType == DUEL_PLAYER_TYPE.User ? Squad.User.Key : member?.PlayerKey ?? default;

    DeckPlayerValue? MemberOf(Ulid key) => key == default ? null : new()
    {
        PlayerType = key == Squad.User.Key ? DUEL_PLAYER_TYPE.User : DUEL_PLAYER_TYPE.FriendPlayer,
        PlayerKey = key
    };

    bool CanStand(Ulid key, int place) =>
        key == default || Formation == null || (place < PitchPlaces ? Squad.Member(key)?.Position == PositionAt(place) : key != Squad.User.Key);
}
