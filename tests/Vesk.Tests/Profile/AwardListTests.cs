/*
 * Checks the order, the filters and the pages of AwardList on made-up awards. Shown always
 * reflects the last Flip or Apply, so the steps of the first test build on one another.
 */
using Vesk.Contract;
using Vesk.Profile;

namespace Vesk.Tests.Profile;

using static SortFiltering;

public sealed class AwardListTests
{
    [Fact]
    public void Awards_come_as_received_until_they_are_sorted_and_equal_ones_keep_their_order()
    {
        var list = new AwardList([Award("b", 2, 1), Award("a", 1, 3), Award("c", 2, 2), Award("d", 0, 4)]);
        Assert.Equal("bacd", Names(list));
        list.Flip();
        // Their days are now 1, 2, 3, 4.
        Assert.Equal("bcad", Names(list));
        list.Apply(SortType.Rank, []);
        Assert.Equal("dabc", Names(list));
        list.Flip();
        // A mere reversal of "dabc" would give "cbad". Equal ranks keep the order in which they
        // were received, so b stays before c.
        Assert.Equal("bcad", Names(list));
        list.Apply(SortType.Rank, [AwardFilterType.one, AwardFilterType.five]);
        Assert.Equal("a", Names(list));
        list.Apply(SortType.Date, [AwardFilterType.five]);
        // An empty list still has one page.
        Assert.Equal(("", 1), (Names(list), list.PageCount));
    }

    [Theory]
    [InlineData(0, 1, 0), InlineData(100, 1, 100), InlineData(101, 2, 1)]
    public void A_page_holds_a_hundred(int count, int pages, int onLast)
    {
        var list = new AwardList([.. Enumerable.Range(0, count).Select(i => Award("x", 1, i))]);
        // Pages count from 0, so pages - 1 is the last: 101 awards leave one on page 1.
        Assert.Equal((pages, onLast), (list.PageCount, list.PageOf(pages - 1).Count));
    }

    static EmblemValue Award(string name, int rank, int day) =>
        new() { Name = new() { EN = name }, Rank = (EMBLEM_RANK)rank, Time = new DateTime(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc).AddDays(day) };

    static string Names(AwardList list) => string.Concat(list.Shown.Select(award => award.Name!.EN));
}
