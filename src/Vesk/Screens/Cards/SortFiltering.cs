namespace Vesk;

/// <summary>
/// What a list of player cards shows, and in which order. Choices within a window widen the list, several windows narrow it; a
/// window without a choice lets everybody through. It is a value, so each list keeps its own.
/// </summary>
public sealed partial record SortFiltering
{
    // Members of each group of positions, as ranges of FilterType.
    static readonly (FilterType Group, FilterType First, FilterType Last)[] groups =
    [
        (FilterType.Front, FilterType.St, FilterType.Rw), (FilterType.Center, FilterType.Cam, FilterType.Cdm), (FilterType.Defence, FilterType.Lwb, FilterType.Gk)
    ];

    /// <summary>Whether the list is for picking a team rather than looking after one's teammates.</summary>
    public bool IsForTeam { get; init; }

    /// <summary>Whether its rows are single cards.</summary>
    public bool IsOfCards { get; init; }

    /// <summary>Whether "in use" means how often a card has played rather than whether it is in a team.</summary>
    public bool CountsUses => IsForTeam && IsOfCards;

    public SortType Type { get; init; } = SortType.CP;
    public SortOrder Order { get; init; } = SortOrder.Descending;

    /// <summary>A bit for each <see cref="FilterType"/>, so that equal choices are equal records.</summary>
    int Chosen { get; init; }

    public bool IsFiltering => Chosen != 0;

    public bool Has(FilterType type) => (Chosen >> (int)type & 1) != 0;

    public SortFiltering Flipped() => this with { Order = Order == SortOrder.Ascend ? SortOrder.Descending : SortOrder.Ascend };

    public SortFiltering WithoutFilter() => this with { Chosen = 0 };

    /// <summary>A group of positions is never chosen with its own members.</summary>
    public SortFiltering With(FilterType type, bool isOn)
    {
        if (!isOn) return this with { Chosen = Chosen & ~Bit(type) };
        var others = 0;
        foreach (var (group, first, last) in groups)
        {
            if (type == group) others |= Bits(first, last);
            else if (type >= first && type <= last) others |= Bit(group);
        }
        return this with { Chosen = Chosen & ~others | Bit(type) };
    }

    /// <summary>The rows that pass, sorted. Equal ones keep their order. A footballer is judged by his strongest card.</summary>
    public IReadOnlyList<FriendDetailData> Apply(IEnumerable<FriendDetailData> rows)
    {
        var kept = rows.Where(row => Filtering(row.GetPlayerDetail()));
        return Type switch
        {
            SortType.Use when CountsUses => Sort(kept, row => row.GetPlayerDetail().UseCount),
            SortType.Use => Sort(kept, row => row.GetUseDeckStatus(), thenByCp: !IsForTeam),
            SortType.Favorite => Sort(kept, row => row.GetLockStatus(), thenByCp: !IsForTeam),
            SortType.Date when IsOfCards && !IsForTeam => Sort(kept, row => row.GetPlayerDetail().CreateTime),
            SortType.Date => Sort(kept, row => row.GetLatestFriendKey()),
            _ => Sort(kept, row => row.GetPlayerDetail().Cp)
        };
    }

    FriendDetailData[] Sort<TKey>(IEnumerable<FriendDetailData> rows, Func<FriendDetailData, TKey> key, bool thenByCp = false)
    {
        var sorted = Order == SortOrder.Descending ? rows.OrderByDescending(key) : rows.OrderBy(key);
        return [.. thenByCp ? sorted.ThenByDescending(row => row.GetPlayerDetail().Cp) : sorted];
    }

    static int Bit(FilterType type) => 1 << (int)type;

    static int Bits(FilterType first, FilterType last) => Enumerable.Range((int)first, last - first + 1).Sum(type => 1 << type);
}
