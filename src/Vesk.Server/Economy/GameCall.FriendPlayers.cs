/*
 * Keeps the calling user's friend player cards, the bond points on them and the hearts held per
 * footballer. A new card records deeds and a topic and, from rank S, notifies others. Points
 * gained by use or by hearts pass through GainPoints and TellBonds, which report the bond status
 * before and after. Cards whose footballer is missing from the game data are kept apart in Absent,
 * since ranks and descriptions look the footballer up without a check.
 */
namespace Vesk.Server;

/// <content>The calling user's friend players, for all features.</content>
sealed partial class GameCall
{
    /// <summary>
    /// Created on first use and then kept, so calls that touch no bonds don't build it.
    /// </summary>
    Friendship Friendship => field ??= new(Master.Config);

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<FriendPlayer> FriendPlayers() => [.. Read<FriendPlayers>().Cards.Select(DescribeCard<FriendPlayer>)];

    /// <summary>Also null for one that only another version of the game knows.</summary>
    public FriendPlayer? FindFriendPlayer(Ulid friendKey) =>
        Read<FriendPlayers>().Cards.Find(card => card.Key == friendKey && IsKnown(card)) is { } card ? DescribeCard<FriendPlayer>(card) : null;

    public bool HasFriendPlayer(long masterId) => Read<FriendPlayers>().Cards.Exists(card => card.MasterId == masterId);

    public bool HasRoomForFriendPlayer() => Fits(new(0, 1));

    /// <summary>Makes a footballer the user's friend, if they aren't already. Returns the card's key.</summary>
    public Ulid GiveFriendPlayer(long masterId)
    {
        // A card the user already has ends the method before anything is edited, so a repeated
        // gift records no deeds, topic or notice.
        if (Read<FriendPlayers>().Cards.Find(card => card.MasterId == masterId) is { } known) return known.Key;
        var player = Master.Players[masterId];
        var cards = Edit<FriendPlayers>().Cards;
        cards.Add(new() { Key = Ulid.NewUlid(), MasterId = masterId, Since = Now });

        Count(Deed.FriendPosition, (int)player.Position);
        // The list already holds the new card here, so these totals include it: a second S card
        // gives 2 for FriendRankS.
        Count(Deed.FriendPlayers, cards.Count);
        Count(Deed.FriendRankS, cards.Count(card => RankOf(card) >= ABILITY_ID.S));
        Count(Deed.FriendRankSSS, cards.Count(card => RankOf(card) >= ABILITY_ID.SSS));
        Capture(masterId);
        AddTopic(TOPIC_TYPE.FriendPlayer, masterId);
        if (player.Ability >= ABILITY_ID.S) BoastOf(player);
        return cards[^1].Key;
    }

    /// <summary>Users who go back to an older version of the game keep newer cards, but see them only in the newer version.</summary>
    void UpdateAbsentPlayers()
    {
        var players = Read<FriendPlayers>();
        if (players.Cards.All(IsKnown) && !players.Absent.Any(IsKnown)) return;
        // ToLookup runs at once, so both new lists come from the old contents. Cards that are
        // known again return from Absent.
        var all = players.Cards.Concat(players.Absent).ToLookup(IsKnown);
        (Edit<FriendPlayers>().Cards, Edit<FriendPlayers>().Absent) = ([.. all[true]], [.. all[false]]);
    }

    bool IsKnown(FriendPlayers.Card card) => Master.Players.Find(card.MasterId) is not null;

    /// <summary>
    /// A negative number spends hearts. There is no floor here, so a caller that spends must first
    /// compare with HeartsFor, as HeartToFriendshipPoint does.
    /// </summary>
    public void GiveHearts(long baseId, int hearts)
    {
        var held = Edit<FriendPlayers>().Hearts;
        held[baseId] = held.GetValueOrDefault(baseId) + hearts;
    }

    /// <summary>Records that a friend player has played for the user, and lets the friendship grow.</summary>
    public GameResultFriendBonds GainBonds(Ulid friendKey, int points)
    {
        var card = EditFriendPlayer(friendKey);
        card.Uses++;
        return GainPoints(card, points);
    }

    void BoastOf(MD_PlayerMaster player)
    {
        var name = new LanguageStringValue { EN = player.Names!.EN, JA = player.Names.JA };
        foreach (var follower in Followed())
            For(follower).Notify(NOTIFICATION_TYPE.UserGetSRankFriend, Read<Profile>().Name, name);
    }

    GameResultFriendBonds GainPoints(FriendPlayers.Card card, int points)
    {
        var before = Friendship.StatusOf(card.Points, card.Breaks);
        // Adding as long keeps a huge gain from overflowing before the cap applies. With 90
        // points, a gain of 50 and a cap of 100, the card ends at 100.
        card.Points = (int)Math.Min((long)card.Points + points, Friendship.MostPoints(card.Breaks));
        return TellBonds(card, before);
    }

    /// <summary>
    /// The caller must take the earlier status before it changes Points or Breaks, or a rise in
    /// level would go uncounted.
    /// </summary>
    GameResultFriendBonds TellBonds(FriendPlayers.Card card, LevelStatusValue before)
    {
        var after = Friendship.StatusOf(card.Points, card.Breaks);
        if (after.Level > before.Level) Count(Deed.BondLevel, after.Level);
        return new() { FriendKey = card.Key, BeforeBonds = before, AfterBonds = after };
    }

    FriendPlayers.Card EditFriendPlayer(Ulid friendKey) =>
        Edit<FriendPlayers>().Cards.Find(card => card.Key == friendKey) ?? throw new Refusal(ERROR_CODE.UserFriendPlayerIsNotFound);

    ABILITY_ID RankOf(FriendPlayers.Card card) => Master.Players[card.MasterId].Ability;

    T DescribeCard<T>(FriendPlayers.Card card)
        where T : FriendPlayer, new()
    {
        var player = Master.Players[card.MasterId].DuelParameter!;
        var level = Friendship.StatusOf(card.Points, card.Breaks).Level;
        return new()
        {
            FriendKey = card.Key,
            MasterId = card.MasterId,
            BondsLevel = level,
            BondsPoint = card.Points,
            MaxCp = player.MaxCp,
            Cp = Friendship.CpAt(level, player),
            SpecialSkills = player.SpecialSkills,
        };
    }
}
