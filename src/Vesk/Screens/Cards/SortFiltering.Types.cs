/*
 * Numbers the ways to sort and filter. The values of FilterType matter most: each is the place of
 * a bit in Chosen, and their order forms the ranges that the filter works with.
 */
namespace Vesk;

public sealed partial record SortFiltering
{
    /// <summary>Cards are sorted by the first four, awards by date and rank, stadiums by the last three.</summary>
    public enum SortType
    {
        CP = 0,
        Use = 1,
        Favorite = 2,
        Date = 3,
        Rank = 4,
        warpCount = 5,
        playerLv = 6,
        stadiumLv = 7
    }

    public enum SortOrder
    {
        Ascend = 0,
        Descending = 1
    }

    /// <summary>
    /// The values run from 0 to 30 and so fit into an int below its sign bit. Types of one window,
    /// and positions of one group, must stay next to each other. The positions up to Gk also need
    /// the names of POSITION_ID, apart from case, because they are parsed from one to the other.
    /// </summary>
    public enum FilterType
    {
        St = 0,
        Cf = 1,
        Lw = 2,
        Rw = 3,
        Cam = 4,
        Cm = 5,
        Lm = 6,
        Rm = 7,
        Cdm = 8,
        Lwb = 9,
        Rwb = 10,
        Cb = 11,
        Lb = 12,
        Rb = 13,
        Gk = 14,
        Front = 15,
        Center = 16,
        Defence = 17,
        Asia = 18,
        Europe = 19,
        Africa = 20,
        NorthAmerica = 21,
        SouthAmerica = 22,
        Zantor = 23,
        Use = 24,
        UnUsed = 25,
        Favorite = 26,
        NonFavorite = 27,
        HighCP = 28,
        MiddleCP = 29,
        LowCP = 30
    }

    /// <summary>
    /// Counted from Rank1, so an emblem of Rank1 matches the first value.
    /// </summary>
    public enum AwardFilterType
    {
        one = 0,
        two = 1,
        three = 2,
        four = 3,
        five = 4
    }
}
