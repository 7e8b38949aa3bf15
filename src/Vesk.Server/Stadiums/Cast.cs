namespace Vesk.Server;

/// <summary>The footballers who may come to stadiums.</summary>
sealed class Cast
{
    readonly int ranksShown;
    readonly MD_PlayerMaster[] players;
    readonly MasterTable<long, MD_PlayerBaseMaster> people;

    /// <summary>By place and rank: nobody can stand on two places at once.</summary>
    readonly ILookup<(int Place, ABILITY_ID Rank), MD_PlayerMaster> regulars;

    public Cast(MasterData master, int ranksShown)
    {
        this.ranksShown = ranksShown;
        players = [.. master.Players.Rows];
        people = master.PlayerBases;
        regulars = players.ToLookup(player => (PlaceOf(player), player.Ability));
    }

    /// <summary>Draws somebody for a place. The second rank from above is the most common one.</summary>
    /// <param name="rate">How much more likely the upper two ranks are than without supporters, in percent.</param>
    /// <param name="isTaken">Whether this footballer is at the stadium already. Then the one nearest in rank comes instead.</param>
    public MD_PlayerMaster DrawRegular(ref Lot lot, int place, ABILITY_ID highest, int rate, Func<MD_PlayerMaster, bool> isTaken)
    {
        Span<int> weights = stackalloc int[ranksShown];
        for (var below = 0; below < ranksShown; below++)
        {
            if (regulars.Contains((place, highest - (short)below)))
                weights[below] = (ranksShown - Math.Abs(below - 1)) * (below < 2 ? rate : 100);
        }

        MD_PlayerMaster[] candidates = [.. regulars[(place, highest - (short)lot.NextOf(weights))]];
        var drawn = candidates[lot.Next(candidates.Length)];
        return isTaken(drawn)
            ? players.Where(player => PlaceOf(player) == place && !isTaken(player))
                .OrderBy(player => player.Ability > highest).ThenBy(player => Math.Abs(player.Ability - drawn.Ability)).First()
            : drawn;
    }

    /// <summary>Draws one whom a flag calls. If nobody of them is of a rank that the user sees, whoever comes closest.</summary>
    public MD_PlayerMaster? DrawGuest(ref Lot lot, StadiumItems.Flag flag, ABILITY_ID highest, Func<MD_PlayerMaster, bool> isTaken)
    {
        var all = players.Where(player => IsCalled(player, flag) && !isTaken(player)).ToArray();
        var shown = all.Where(player => player.Ability <= highest && player.Ability > highest - (short)ranksShown).ToArray();
        return shown.Length > 0 ? shown[lot.Next(shown.Length)] : all.MinBy(player => Math.Abs(player.Ability - highest));
    }

    bool IsCalled(MD_PlayerMaster player, StadiumItems.Flag flag) =>
        flag.Value == (flag.Reason == PLAYER_TRANSACTION_CLASS.Nationality ? people[player.BaseId].Nationality : (int)player.Position);

    static int PlaceOf(MD_PlayerMaster player) => (int)(player.BaseId % Programme.Places);
}
