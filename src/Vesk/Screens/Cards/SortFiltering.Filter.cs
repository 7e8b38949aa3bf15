/*
 * Decides whether a card passes the user's choices. FitsOf turns the card into a set of bits, one
 * for each FilterType it matches, and Filtering compares that set with Chosen, window by window.
 * The tables of master data supply the position and the country; the rest comes from the card
 * itself.
 */
namespace Vesk;

public sealed partial record SortFiltering
{
    /// <summary>
    /// The limits include each other: a card with 1600 matches both MiddleCP and LowCP. SortPage
    /// writes the same numbers on its buttons, so change them together.
    /// </summary>
    const int HighCp = 3000, MiddleCp = 1500, LowCp = 500;

    /// <summary>
    /// Both ends belong to the window. The ranges follow the numbering of FilterType, and a type
    /// outside them would have no effect on the filter.
    /// </summary>
    static readonly (FilterType First, FilterType Last)[] windows =
    [
        (FilterType.St, FilterType.Defence), (FilterType.Asia, FilterType.Zantor), (FilterType.Use, FilterType.UnUsed),
        (FilterType.Favorite, FilterType.NonFavorite), (FilterType.HighCP, FilterType.LowCP)
    ];

    /// <summary>Whether the card is shown.</summary>
    public bool Filtering(FriendPlayerDetail card)
    {
        if (Chosen == 0) return true;
        var fits = FitsOf(card);
        foreach (var (first, last) in windows)
        {
            // With Cb and Europe chosen, a centre back from Africa passes the first window but has
            // no bit in common with the second, so he is left out. A window without a choice is
            // skipped.
            var window = Bits(first, last);
            if ((Chosen & window) != 0 && (Chosen & window & fits) == 0) return false;
        }
        return true;
    }

    /// <summary>Every choice that would show the card.</summary>
    static int FitsOf(FriendPlayerDetail card)
    {
        var tables = MasterDataManager.Instance;
        var fits = Bit(card.InDeck ? FilterType.Use : FilterType.UnUsed) | Bit(card.Locked ? FilterType.Favorite : FilterType.NonFavorite);
        if (card.Cp >= HighCp) fits |= Bit(FilterType.HighCP);
        if (card.Cp >= MiddleCp) fits |= Bit(FilterType.MiddleCP);
        if (card.Cp >= LowCp) fits |= Bit(FilterType.LowCP);
        // A player missing from the tables can't be judged by them, so he stays visible.
        fits |= tables?.GetPlayerMaster(card.MasterId) is { } master ? PositionOf(master.Position) : Bits(FilterType.St, FilterType.Defence);
        // A player who is in the tables but whose area CountryOf doesn't list gets no bit, so any
        // choice of country hides him.
        fits |= tables?.GetPlayerBaseMaster(card.BaseMasterId) is { } player ? CountryOf(player.NationalityArea) : Bits(FilterType.Asia, FilterType.Zantor);
        return fits;
    }

    static int PositionOf(POSITION_ID position)
    {
        // Matched by name, ignoring case: CB becomes Cb and yields the bits of Cb and Defence. A
        // position without such a name, like None, yields 0 and is hidden by any choice of
        // position.
        if (!Enum.TryParse<FilterType>(position.ToString(), ignoreCase: true, out var type)) return 0;
        return Bit(type) | Bit(groups.First(group => type >= group.First && type <= group.Last).Group);
    }

    static int CountryOf(ASSOCIATION_AREA area) => area switch
    {
        ASSOCIATION_AREA.AFC_OFC => Bit(FilterType.Asia),
        ASSOCIATION_AREA.UEFA => Bit(FilterType.Europe),
        ASSOCIATION_AREA.CAF => Bit(FilterType.Africa),
        ASSOCIATION_AREA.CONCACAF => Bit(FilterType.NorthAmerica),
        ASSOCIATION_AREA.CONMEBOL => Bit(FilterType.SouthAmerica),
        ASSOCIATION_AREA.SPECIAL or ASSOCIATION_AREA.ZANTOR => Bit(FilterType.Zantor),
        _ => 0
    };

    /// <summary>The award list's own filter, by rank.</summary>
    public static bool AwardFiltering(IReadOnlyCollection<AwardFilterType> filter, EmblemValue emblem) =>
        filter.Count == 0 || filter.Contains((AwardFilterType)((int)emblem.Rank - (int)EMBLEM_RANK.Rank1));
}
