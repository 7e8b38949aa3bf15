/*
 * Checks the item and offer tables of the shop against each other and against the ids and types
 * listed here. The tests read arrays that Tables loads once, and hand rows with named conditions
 * to Rules.Hold or look for missing values with Except. Two helpers join offers to goods: OfferOf
 * finds one offer by id, and Alone maps an item to the offer that prices it by itself. The price
 * tests for sets and boosters both build on Alone, and nothing here changes the tables.
 */
using static Vesk.Town.Tests.Data.Tables;

namespace Vesk.Town.Tests.Data;

public class ShopTests
{
    /// <summary>
    /// A bare alternation, so the offers can allow one more kind of picture by appending another
    /// branch.
    /// </summary>
    const string Pictures = @"Icon_[A-Za-z]+|Formation_\d+|Flag_[A-Z][A-Z0-9_]";
    const int Ticket = 0x6004;
    const int Booster = 0x4006;
    const int Sets = 5;

    /// <summary>Items that the game asks for by number, with the type it expects (0: any).</summary>
    public static TheoryData<int, int> NamedItems => new()
    {
        { 1, 1 }, { 2, 2 }, { 3, 3 }, { 10001, 0x1001 }, { 10002, 0x1002 }, { 10003, 0x1002 }, { 10004, 0x1002 },
        { 10008, 0x2001 }, { 10009, 0x2001 }, { 10010, 0x2001 }, { 10011, 0x2002 }, { 10012, 0x2002 }, { 10013, 0x2002 },
        { 10014, 0x3001 }, { 10015, 0x3002 }, { 10019, 0x4004 }, { 10021, 0x3004 }, { 10023, 0x3005 }, { 10024, 0 }, { 21001, 0 },
        { 30002, 0 }, { 30003, 0x5005 }, { 30004, 0x4007 }, { 60001, Booster }, { 100752, 0x4001 },
        { 70001, 0x2003 }, { 70002, 0x2003 }, { 70003, 0x2003 }, { 70004, 0x2003 }, { 70005, 0x2003 }, { 70006, 0x2003 }, { 70007, 0x2003 }, { 70008, 0x2003 },
    };

    [Theory]
    [MemberData(nameof(NamedItems))]
    public void Items_that_the_game_names(int id, int type)
    {
        // Assert.Single fails on a missing id as well as on a duplicate, so a row with type 0
        // still proves that the item exists exactly once.
        var item = Assert.Single(Items, item => item.ItemId == id);
        if (type != 0) Assert.Equal(type, item.ItemType);
    }

    [Fact]
    public void Every_item()
    {
        // Sorting makes the order in the table irrelevant, while a missing, extra or repeated
        // category still fails.
        Assert.Equal([1, 2, 3, 4, 5, 6], ItemCategories.Select(category => category.CategoryId).Order());
        Rules.Unique(Items.Select(item => item.ItemId));
        // The meaning of ItemValue depends on ItemType, so the last condition picks its check by
        // type and lets types without a case pass. For 0x4001 the id is the country number plus
        // 100000: item 100752 must carry Value1 752, and country 752 must exist. For a ticket,
        // bits 24 to 27 of the id must give 1 to 8, 14 or 15, so an id of 0x0E000001 gives 14 and
        // passes. The pattern binds tighter than &&, so the category is required in all those
        // cases.
        Rules.Hold(Items, item => item.ItemId,
            ("has a category", item => ItemCategories.Any(category => category.CategoryId == item.CategoryId)),
            ("has a picture", item => item.Resource.Icon.Is(Pictures)),
            ("its texts have room", item => item.Names.Fits(34, 18) && item.Descriptions.Fits(92, 40)),
            ("its type finds the values it reads", item => item.ItemType switch
            {
                0x1002 => item.ItemValue is { Value1: 1 or 2 or 3, Rate: >= 1 },
                0x3001 or 0x3003 or 0x3006 => item.ItemValue.Minute > 0,
                0x4001 => item.ItemValue.Value1 == item.ItemId - 100000 && Countries.Any(country => country.CountryId == item.ItemValue.Value1),
                0x5002 or 0x5003 or 0x5004 => item.ItemValue.Value1 > 0,
                Ticket => (item.ItemId >> 24 & 15) is >= 1 and <= 8 or 14 or 15 && item.CategoryId == 3,
                _ => true,
            }));
        // Several items may share a value, hence Distinct, but each number from 1 to 15 needs at
        // least one item and no other number may occur.
        Assert.Equal(Enumerable.Range(1, 15), Items.Where(item => item.ItemType == 0x4002).Select(flag => flag.ItemValue.Value1).Distinct().Order());
        // The conditions by type hold trivially when no item has the type, so the presence of
        // these types is checked separately. ItemType is a short and needs the cast to be compared
        // with the int array.
        Assert.Empty(new[] { 0x3001, 0x3003, 0x3006, 0x6001, 0x6003 }.Except(Items.Select(item => (int)item.ItemType)));
    }

    [Fact]
    public void Every_offer()
    {
        Assert.Equal([1, 2, 3, 4, 5], OfferCategories.Select(category => category.ShopCategoryId).Order());
        Rules.Unique(Offers.Select(offer => offer.ShopItemId));
        // BillingTypeFlag must equal the sum of 1 for a free coin price and 2 for a paid one. An
        // offer at 100 free and 0 paid coins must carry 1, one with both prices 3, and one without
        // a price fails because 0 is out of range. Names and Descriptions may be null only when
        // the offer holds a single kind of goods; comparing with != false lets those nulls through
        // the check for room.
        Rules.Hold(Offers, offer => offer.ShopItemId,
            ("has a category", offer => OfferCategories.Any(category => category.ShopCategoryId == offer.ShopCategoryId)),
            ("holds goods", offer => offer.ItemList.Length > 0 && offer.ItemList.All(goods => goods.Number > 0 && Items.Any(item => item.ItemId == goods.ItemId))),
            ("has a price in the coins it names", offer => offer.BillingTypeFlag is > 0 and < 4
                && offer.BillingTypeFlag == (offer.FreeCoinPrice > 0 ? 1 : 0) + (offer.PaidCoinPrice > 0 ? 2 : 0)),
            ("has a picture", offer => offer.Resource.Icon.Is(Pictures + "|Set_[A-Za-z]+")),
            ("has words of its own if it holds several", offer => offer is { Names: not null, Descriptions: not null } || offer.ItemList.Length == 1),
            ("its texts have room", offer => offer.Names?.Fits(34, 18) != false && offer.Descriptions?.Fits(92, 40) != false));

        // Except leaves the ids that no offer has, so a failure shows just the missing ones.
        int[] asked = [1010014, 1040001, 1040003, 1040010, 1040020, 3010002, 3010003, 3010004, 13000000];
        Assert.Empty(asked.Except(Offers.Select(offer => offer.ShopItemId)));
        int[] types = [0x5004, 0x6001, 0x3006, 0x5002, 0x5003, 0x6003, 0x4004, 0x4001, 0x4002];
        Assert.Empty(types.Except(Offers.Select(offer => (int)offer.ShopItemType)));
    }

    [Fact]
    public void The_duel_sells_what_its_buttons_show()
    {
        // The offer id is the item id plus 3000000, so item 10002 is sold by offer 3010002. Goods
        // is a record and compares by value, which makes this check the item, the amount of one
        // and the absence of other goods together.
        Assert.All([10002, 10003, 10004], energy => Assert.Equal([new Goods(energy, 1)], OfferOf(3000000 + energy).ItemList));
        Assert.True(OfferOf(13000000).ItemList[0] is { ItemId: 10001, Number: > 1 });
    }

    [Fact]
    public void Sets_cost_less_than_their_pieces()
    {
        var alone = Alone();
        var tickets = Items.Where(item => item.ItemType == Ticket).Select(item => item.ItemId).ToHashSet();
        // Only offers in the Sets category with several goods are compared by price. The test for
        // goods missing from alone must stay before the calls of Pieces, which index that
        // dictionary and would throw for a ticket that is not sold singly. Both prices must be
        // strictly lower, so a set whose pieces add up to 0 in one of the coins fails.
        Rules.Hold(Offers, offer => offer.ShopItemId,
            ("sells things that can be had alone", offer => offer.ItemList.All(goods => alone.ContainsKey(goods.ItemId) || tickets.Contains(goods.ItemId))),
            ("costs less than its pieces", offer => offer.ShopCategoryId != Sets || offer.ItemList.Length == 1
                || offer.ItemList.Any(goods => !alone.ContainsKey(goods.ItemId))
                || offer.FreeCoinPrice < Pieces(offer, piece => piece.FreeCoinPrice) && offer.PaidCoinPrice < Pieces(offer, piece => piece.PaidCoinPrice)));

        // Scales the price of the single offer to the amount in the set: if 5 pieces cost 100
        // alone, 3 of them in a set count as 100 * 3 / 5 = 60. The cast to double comes first so
        // that the division keeps its fraction.
        double Pieces(Offer set, Func<Offer, int> price) =>
            set.ItemList.Sum(goods => (double)price(alone[goods.ItemId]) * goods.Number / alone[goods.ItemId].ItemList[0].Number);
    }

    [Fact]
    public void Boosters_come_in_sizes()
    {
        var alone = Alone();
        var boosters = Items.Where(item => item.ItemType == Booster).ToArray();
        var parents = Offers.Where(offer => offer.ChildShopItems.Length > 0).ToArray();
        // A booster with Value3 of 1 stands for one parent offer, so adding such an item without
        // an offer that lists children breaks this count.
        Assert.Equal(boosters.Count(booster => booster.ItemValue.Value3 == 1), parents.Length);
        // Value2 ties a parent to its boosters. The children must name their items in the order in
        // which the item table has them, so moving rows there can fail this test. The second
        // condition searches all offers, not just boosters, so any earlier offer with the same
        // Value2 fails it.
        Rules.Hold(parents, parent => parent.ShopItemId,
            ("lists its sizes in the order of the items", parent => parent.ChildShopItems.Select(child => OfferOf(child).ItemList[0].ItemId)
                .SequenceEqual(boosters.Where(booster => booster.ItemValue.Value2 == parent.ShopItemValue.Value2).Select(booster => booster.ItemId))),
            ("is the first offer of its rank", parent => Offers.First(offer => offer.ShopItemValue.Value2 == parent.ShopItemValue.Value2) == parent));
        // The price must reach 80 percent of Value1 * Value4: with 10 and 50 that is at least 400
        // free coins. A booster that no offer sells alone makes the lookup throw, which fails the
        // test too.
        Rules.Hold(boosters, booster => booster.ItemId,
            ("is no mint", booster => alone[booster.ItemId].FreeCoinPrice >= 0.8 * booster.ItemValue.Value1 * booster.ItemValue.Value4));
    }

    /// <summary>
    /// Fails the running test when the id is missing or occurs twice, so callers can use the result
    /// without a check.
    /// </summary>
    static Offer OfferOf(int id) => Assert.Single(Offers, offer => offer.ShopItemId == id);

    /// <summary>For each item the first offer that holds nothing else.</summary>
    static Dictionary<int, Offer> Alone() =>
        Offers.Where(offer => offer.ItemList.Length == 1).DistinctBy(offer => offer.ItemList[0].ItemId).ToDictionary(offer => offer.ItemList[0].ItemId);
}
