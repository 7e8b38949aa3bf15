namespace Vesk.Server;

/// <summary>The footballers who may come to stadiums.</summary>
sealed class Cast
{
    readonly int ranksShown;
    readonly MD_PlayerMaster[] players;
    readonly MasterTable<long, MD_PlayerBaseMaster> people;

    /// <summary>By place and rank. Each footballer has one place, so nobody appears twice.</summary>
    readonly ILookup<(int Place, ABILITY_ID Rank), MD_PlayerMaster> regulars;

    /// <summary>The user levels at which newcomers start to appear, by base id.</summary>
    readonly Dictionary<long, int> newcomers;

    public Cast(MasterData master, Growth growth)
    {
        ranksShown = growth.RanksShown;
        newcomers = growth.UserLevels.Where(level => level.Newcomer != 0).ToDictionary(level => level.Newcomer, level => level.Level);
        players = [.. master.Players.Rows];
        people = master.PlayerBases;
        regulars = players.ToLookup(player => (SlotOf(player), player.Ability));
    }

    /// <summary>Whether a user of this level can meet this footballer. Some appear late, so that users keep meeting new ones.</summary>
    public bool Comes(MD_PlayerMaster player, int level) => newcomers.GetValueOrDefault(player.BaseId) <= level;

    /// <summary>Draws a footballer for a place. The second-highest rank is the most common.</summary>
    /// <param name="level">The user's.</param>
    /// <param name="rate">Likelihood of the top two ranks, in percent of that without supporters.</param>
    /// <param name="isTaken">Whether a footballer is already at the stadium, in which case the one closest in rank comes instead.</param>
    public MD_PlayerMaster DrawRegular(ref Dice dice, int place, GrowthLevel level, int rate, Func<MD_PlayerMaster, bool> isTaken)
    {
        var highest = level.HighestRank;
        var candidates = Enumerable.Range(0, ranksShown)
            .Select(below => regulars[(place, highest - (short)below)].Where(player => Comes(player, level.Level)).ToArray()).ToArray();
        Span<int> weights = stackalloc int[ranksShown];
        for (var below = 0; below < ranksShown; below++)
        {
            if (candidates[below].Length > 0) weights[below] = (ranksShown - Math.Abs(below - 1)) * (below < 2 ? rate : 100);
        }

        var rank = candidates[dice.NextOf(weights)];
        var drawn = rank[dice.Next(rank.Length)];
        return isTaken(drawn)
            ? players.Where(player => SlotOf(player) == place && Comes(player, level.Level) && !isTaken(player))
                .OrderBy(player => player.Ability > highest).ThenBy(player => Math.Abs(player.Ability - drawn.Ability)).First()
            : drawn;
    }

    /// <summary>Draws a footballer called by a flag. If none is of a rank shown to the user, the closest one comes.</summary>
    /// <param name="turn">Steps through the called footballers in turn, for the same lot.</param>
    public MD_PlayerMaster? DrawGuest(ref Dice dice, StadiumItems.Flag flag, GrowthLevel level, Func<MD_PlayerMaster, bool> isTaken, long turn = 0)
    {
        var highest = level.HighestRank;
        var called = players.Where(player => IsCalled(player, flag)).ToArray();
        var people = called.Where(player => player.Ability <= highest && player.Ability > highest - (short)ranksShown && Comes(player, level.Level))
            .GroupBy(player => player.BaseId).ToArray();
        var first = people.Length > 0 ? (int)((dice.Next(people.Length) + turn) % people.Length) : 0;
        var next = people[first..].Concat(people[..first]).FirstOrDefault(person => !isTaken(person.First()))?.ToArray();
        return next?[dice.Next(next.Length)] ?? called.Where(player => !isTaken(player)).MinBy(player => (!Comes(player, level.Level), Math.Abs(player.Ability - highest)));
    }

    bool IsCalled(MD_PlayerMaster player, StadiumItems.Flag flag) =>
        flag.Value == (flag.Reason == PLAYER_TRANSACTION_CLASS.Nationality ? people[player.BaseId].Nationality : (int)player.Position);

    static int SlotOf(MD_PlayerMaster player) => (int)(player.BaseId % Programme.Slots);
}
