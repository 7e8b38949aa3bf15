namespace Vesk.Profile;

using static SortFiltering;

/// <summary>All the user's awards, and which of them are shown in which order: as the server sends them, until the user sorts or filters.</summary>
sealed class AwardList(IReadOnlyList<EmblemValue> all)
{
    public const int PageSize = 100;

    IReadOnlyList<EmblemValue>? shown;

    public IReadOnlyList<EmblemValue> Shown => shown ?? all;
    public SortType Type { get; private set; } = SortType.Date;
    public SortOrder Order { get; private set; } = SortOrder.Descending;

    /// <summary>Without any, all ranks are shown.</summary>
    public IReadOnlyCollection<AwardFilterType> Filter { get; private set; } = [];

    public int PageCount => Math.Max(1, (Shown.Count + PageSize - 1) / PageSize);

    public IReadOnlyList<EmblemValue> PageOf(int page) => [.. Shown.Skip(page * PageSize).Take(PageSize)];

    public void Apply(SortType type, IReadOnlyCollection<AwardFilterType> filter)
    {
        (Type, Filter) = (type, filter);
        shown = Sort(all.Where(award => AwardFiltering(filter, award)));
    }

    /// <summary>Reverses the order. Equal awards keep theirs.</summary>
    public void Flip()
    {
        Order = Order == SortOrder.Ascend ? SortOrder.Descending : SortOrder.Ascend;
        shown = Sort(Shown);
    }

    IReadOnlyList<EmblemValue> Sort(IEnumerable<EmblemValue> awards) => Type == SortType.Rank ? Sort(awards, award => award.Rank) : Sort(awards, award => award.Time);

    IReadOnlyList<EmblemValue> Sort<TKey>(IEnumerable<EmblemValue> awards, Func<EmblemValue, TKey> key) =>
        [.. Order == SortOrder.Descending ? awards.OrderByDescending(key) : awards.OrderBy(key)];
}
