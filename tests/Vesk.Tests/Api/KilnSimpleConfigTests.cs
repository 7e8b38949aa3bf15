/*
 * Checks that KilnSimpleConfig binds its texts to Config.RestSecret, and that what cannot be
 * deciphered yields an empty string instead of an exception.
 */
namespace Vesk.Tests.Api;

public sealed class KilnSimpleConfigTests
{
    [Fact]
    public void An_enciphered_text_is_read_here_and_nowhere_else()
    {
        Config.RestSecret = "this installation";
        var text = KilnSimpleConfig.GetEncryptString("秘密 and more than a block of it");
        Assert.Equal("秘密 and more than a block of it", KilnSimpleConfig.GetDecryptString(text));

        Config.RestSecret = "another one";
        Assert.Equal("", KilnSimpleConfig.GetDecryptString(text));
    }

    /// <summary>
    /// The last case is valid Base64, but of three bytes only.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("no Base64")]
    [InlineData("AAAA")]
    public void What_is_no_enciphered_text_counts_as_empty(string? text) => Assert.Equal("", KilnSimpleConfig.GetDecryptString(text));
}
