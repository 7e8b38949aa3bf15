/*
 * Checks when a present yields a footballer's card. Both tests serialize one shared card into the
 * Value of a BonusItemValue and call GetFriendPlayer, which goes by the Type and then reads the
 * Value.
 */
namespace Vesk.Contract.Tests.Items;

public class BonusItemValueTests
{
    static readonly PresentFriendPlayer card = new()
    {
        TransactionKey = Ulid.NewUlid(),
        FriendKey = Ulid.NewUlid(),
        MasterId = 5168797258015055873,
        SpecialSkills = [new PlayerSpecialSkillValue { Type = POWER_TYPE.Blue, Id = 1282 }],
    };

    [Fact]
    public void A_player_comes_with_its_whole_card()
    {
        var present = new BonusItemValue { Type = PRESENT_TYPE.FriendPlayer, Value = Wire.Write(card) };

        // The card was written with one key more than a FriendPlayer has.
        var player = present.GetFriendPlayer();

        // Equality of types rather than a type test, so a PresentFriendPlayer would fail here.
        Assert.Equal(typeof(FriendPlayer), player?.GetType());
        Assert.True(player!.Equals((FriendPlayer)card));
    }

    [Fact]
    public void Only_players_bring_a_card()
    {
        // The bytes are a good card, so it is the Type that makes the answer null. A player
        // without a Value is an error instead.
        Assert.Null(new BonusItemValue { Type = PRESENT_TYPE.Item, Value = Wire.Write(card) }.GetFriendPlayer());

        var empty = new BonusItemValue { Type = PRESENT_TYPE.FriendPlayer };
        Assert.Equal(ERROR_CODE.Error, Assert.Throws<ZRAPIException>(empty.GetFriendPlayer).APIErrorCode);
    }
}
