/*
 * Checks sorting and filtering on five fixed rows, without a server or a screen. Names sends the
 * rows through Apply and joins the result into words, so an expected order reads as a plain
 * string. The rows stand as weak, loved, both, played, strong, which differs from the default
 * result and so shows where ties fall back on it.
 */
using static Vesk.SortFiltering;

namespace Vesk.Tests.Screens;

public sealed class SortFilteringTests
{
    /// <summary>
    /// The index is the BaseId handed to Row: Row(4, ...) is "weak".
    /// </summary>
    static readonly string[] names = ["strong", "played", "loved", "both", "weak"];

    static readonly FriendDetailData[] rows = [Row(4, 100, uses: 9), Row(2, 900, locked: true), Row(3, 900, inDeck: true, locked: true, uses: 3), Row(1, 1600, inDeck: true), Row(0, 3200)];

    /// <summary>
    /// Loved and both have 900 CP each and keep their order either way. Without IsForTeam, ties in
    /// Use or Favorite go by falling CP; with it they stay as in rows. IsOfCards lets Use compare
    /// UseCount (9, 3, 0) instead of InDeck.
    /// </summary>
    [Theory]
    [InlineData(SortType.CP, SortOrder.Descending, "strong played loved both weak")]
    [InlineData(SortType.CP, SortOrder.Ascend, "weak loved both played strong")]
    [InlineData(SortType.Use, SortOrder.Descending, "played both strong loved weak")]
    [InlineData(SortType.Favorite, SortOrder.Ascend, "strong played weak loved both")]
    [InlineData(SortType.Use, SortOrder.Descending, "both played weak loved strong", true)]
    [InlineData(SortType.Use, SortOrder.Descending, "weak both loved played strong", true, true)]
    [InlineData(SortType.Favorite, SortOrder.Descending, "loved both weak played strong", true, true)]
    public void Rows_are_sorted_and_equal_ones_keep_their_order(SortType type, SortOrder order, string expected, bool forTeam = false, bool ofCards = false) =>
        Assert.Equal(expected, Names(new SortFiltering { Type = type, Order = order, IsForTeam = forTeam, IsOfCards = ofCards }));

    [Theory]
    [InlineData("strong played loved both weak")]
    [InlineData("played both", FilterType.Use)]
    [InlineData("strong played loved both weak", FilterType.Use, FilterType.UnUsed)]
    [InlineData("both", FilterType.Use, FilterType.Favorite)]
    [InlineData("strong played", FilterType.MiddleCP)]
    [InlineData("", FilterType.HighCP, FilterType.Favorite)]
    public void Choices_in_a_window_widen_the_list_and_windows_narrow_it(string expected, params FilterType[] choices)
    {
        // Use and UnUsed widen each other to all five, while Use and Favorite leave only "both",
        // which is in the deck and locked.
        var chosen = choices.Aggregate(new SortFiltering(), (filter, type) => filter.With(type, true));
        Assert.Equal(expected, Names(chosen));
        Assert.Equal("strong played loved both weak", Names(choices.Aggregate(chosen, (filter, type) => filter.With(type, false))));
    }

    [Fact]
    public void A_group_of_positions_and_its_members_take_each_others_place()
    {
        // Front drops its member Lw but not Gk, and St then drops Front.
        var filter = new SortFiltering().With(FilterType.Lw, true).With(FilterType.Gk, true).With(FilterType.Front, true);
        Assert.Equal((false, true, true), (filter.Has(FilterType.Lw), filter.Has(FilterType.Gk), filter.Has(FilterType.Front)));
        Assert.False(filter.With(FilterType.St, true).Has(FilterType.Front));
    }

    static string Names(SortFiltering filter) => string.Join(' ', filter.Apply(rows).Select(row => names[row.BasePlayer.BaseId]));

    static FriendDetailData Row(int person, int cp, bool inDeck = false, bool locked = false, int uses = 0) =>
        new(new() { BaseId = person }, [new() { Cp = cp, InDeck = inDeck, Locked = locked, UseCount = uses }]);
}
