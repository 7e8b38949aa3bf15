/*
 * Checks what LocalPositionUtility answers for positions and for numbers that are none. The first
 * test goes from ST to GK in three languages; the second takes numbers outside that range and
 * expects empty texts, None or null rather than an exception.
 */
using Vesk.Contract;

namespace Vesk.Tests;

public sealed class PositionTests : ManagerTest
{
    [Theory]
    [InlineData(LANG_CODE.EN)]
    [InlineData(LANG_CODE.DE)]
    [InlineData(LANG_CODE.JA)]
    public void Every_position_has_a_name_a_role_and_its_marks(LANG_CODE language)
    {
        // Set before the loop, so that the names are looked up in this language.
        Language.SetGameLanguage(language);
        for (var position = POSITION_ID.ST; position <= POSITION_ID.GK; position++)
        {
            Assert.NotEmpty(LocalPositionUtility.GetPositionName(position));
            Assert.NotEqual(POSITION_ROLE_ID.None, LocalPositionUtility.GetPositionRoleID(position));
            Assert.NotNull(LocalPositionUtility.GetPositionIconSmall(position));
            Assert.NotNull(LocalPositionUtility.GetPositionIconBig(position));
            Assert.NotNull(LocalPositionUtility.GetPositionIconInvitation(position));
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(16)]
    [InlineData(-1)]
    public void What_is_no_position_has_nothing(short number)
    {
        // A cast to an enum is not checked by the language, so such numbers can reach the utility.
        var position = (POSITION_ID)number;
        Assert.Equal((POSITION_ID.None, POSITION_ROLE_ID.None), (LocalPositionUtility.ConvertPositionID(position), LocalPositionUtility.GetPositionRoleID(position)));
        Assert.Equal(("", ""), (LocalPositionUtility.GetPositionName(position), LocalPositionUtility.GetPositionResouce(position)));
        Assert.Equal("", LocalPositionUtility.GetPositionWord(position));
        Assert.Null(LocalPositionUtility.GetPositionIconBig(position));
    }
}
