/*
 * Lists the awards a user has won, lets them pick the one to show, and grants new ones.
 * CountForEmblems takes the total of a deed, asks the game data which awards it earns and hands
 * each to GiveEmblem. An emblem stores only the award's number; its type, rank and name are looked
 * up when it is described.
 */
namespace Vesk.Server;

/// <content>Emblems are the awards from the game data that users have won.</content>
sealed partial class GameCall
{
    public async Task<EmblemListResponse?> GetEmblemList(EMBLEM_TYPE type, EMBLEM_RANK rank) => new()
    {
        EmblemList =
        [
            .. Read<Emblems>().Won.Select(DescribeEmblem)
                .Where(emblem => type == EMBLEM_TYPE.None || emblem.Type == type)
                .Where(emblem => rank == EMBLEM_RANK.None || emblem.Rank == rank),
        ],
    };

    public async Task<UserDetailResponse?> SetEmblem(Ulid emblemKey)
    {
        var emblems = Edit<Emblems>();
        // The client sends the key of a won emblem, but Shown holds the award's number, which
        // Describe looks up.
        var chosen = emblems.Won.Find(emblem => emblem.Key == emblemKey) ?? throw new Refusal(ERROR_CODE.UserEmblemIsNotFound);
        emblems.Shown = chosen.Award;
        return new() { UserDetail = Detail(User) };
    }

    /// <summary>Gives the calling user an award, once, along with some paid coins. The first one is shown beside their name.</summary>
    public void GiveEmblem(int award)
    {
        // Without this, a repeated award would be listed twice and pay its coins again.
        if (Read<Emblems>().Won.Exists(emblem => emblem.Award == award)) return;
        var emblems = Edit<Emblems>();
        emblems.Won.Add(new() { Key = Ulid.NewUlid(), Award = award, Time = Now });
        // Zero means none is shown yet, so later awards leave the user's choice alone.
        if (emblems.Shown == 0) emblems.Shown = award;
        GiveCoins(COIN_TYPE.Paid, (int)World.Awards.All[award].Rank * World.Growth.Income.AwardPaidCoinsPerRank);
    }

    void CountForEmblems(Deed deed, int total)
    {
        foreach (var award in World.Awards.WonBy(deed, total))
            GiveEmblem(award.AwardId);
    }

    EmblemValue DescribeEmblem(Emblems.Emblem emblem)
    {
        var award = World.Awards.All[emblem.Award];
        return new() { EmblemKey = emblem.Key, Type = award.Type, Rank = award.Rank, Name = award.Name, Time = emblem.Time };
    }
}
