/*
 * Checks that a signed 64-bit number and a user code of 13 characters turn into each other.
 */
using Vesk.Social;

namespace Vesk.Tests.Social;

public sealed class UserCodeTests
{
    /// <summary>
    /// Thirteen characters of five bits hold 65, so the number stands one bit to the left: 255
    /// becomes 510 = 15 * 32 + 30, written g and y.
    /// </summary>
    [Theory]
    [InlineData(0, "0000000000000")]
    [InlineData(1, "0000000000002")]
    [InlineData(255, "00000000000gy")]
    [InlineData(-1, "zzzzzzzzzzzzy")]
    public void A_number_becomes_a_code_and_back(long id, string code)
    {
        Assert.Equal(code, FollowersController.ConvertIDToString(id));
        Assert.Equal((id, true), FollowersController.ConvertStrToID(code));
        Assert.Equal((id, true), FollowersController.ConvertStrToID(code + "z"));
    }

    [Theory]
    [InlineData(""), InlineData("000000000000"), InlineData("00000000000GY"), InlineData("0000 00000000"), InlineData("👋👋👋👋👋👋👋👋👋👋👋👋👋")]
    public void Anything_else_is_no_code(string text) => Assert.Equal((0, false), FollowersController.ConvertStrToID(text));
}
