/*
 * Checks how the id of an invitation ticket decides what the ticket fixes. The tests go through
 * the helper Create, which gives all tickets the same effect value, so differences come from the
 * id alone.
 */
using static Vesk.Contract.INVITATION_TICKET_ABIRITY;

namespace Vesk.Contract.Tests.Items;

public class InvitationItemEffectValueTests
{
    /// <summary>
    /// The second hex digit chooses the kind: 1 and 8 fix a rank, E a team, F a player, and 0, 9
    /// and D make no ticket. With a rank, the third digit adds area or country and role or
    /// position; 0, 4 and F add nothing. 0x71601234 shows that the first digit and the low four do
    /// not count.
    /// </summary>
    [Theory]
    [InlineData(0x0100_0000, HasRank)]
    [InlineData(0x0110_0000, HasRank | HasArea)]
    [InlineData(0x0820_0000, HasRank | HasArea | HasPositionRole)]
    [InlineData(0x0130_0000, HasRank | HasArea | HasPosition)]
    [InlineData(0x0140_0000, HasRank)]
    [InlineData(0x0150_0000, HasRank | HasCountry | HasPositionRole)]
    [InlineData(0x7160_1234, HasRank | HasCountry | HasPosition)]
    [InlineData(0x01F0_0000, HasRank)]
    [InlineData(0x0E30_0000, Team)]
    [InlineData(0x0F30_0000, PlayerMaster)]
    [InlineData(0x0030_0000, null)]
    [InlineData(0x0930_0000, null)]
    [InlineData(0x0D30_0000, null)]
    public void The_item_id_tells_what_a_ticket_fixes(int itemId, INVITATION_TICKET_ABIRITY? expected) =>
        Assert.Equal(expected, Create(itemId)?.Ability);

    [Fact]
    public void Other_items_are_no_tickets() =>
        Assert.Null(InvitationItemEffectValue.Create(0x0130_0000, ITEM_TYPE.PositionFlag, new ItemEffectValue()));

    /// <summary>
    /// The effect value names CB in all cases, so None shows that the position is held back unless
    /// the id fixes one.
    /// </summary>
    [Theory]
    [InlineData(0x0130_0000, POSITION_ID.CB)]
    [InlineData(0x0120_0000, POSITION_ID.None)]
    [InlineData(0x0E30_0000, POSITION_ID.None)]
    public void Only_a_ticket_that_fixes_a_position_has_one(int itemId, POSITION_ID expected) =>
        Assert.Equal(expected, Create(itemId)?.Position);

    static InvitationItemEffectValue? Create(int itemId) =>
        InvitationItemEffectValue.Create(
            itemId, ITEM_TYPE.InvitationTicket, new ItemEffectValue { Value1 = (int)POSITION_ID.CB });
}
