/*
 * Puts raw texts into Preferences and checks that UserConfig turns bad ones into a fallback
 * instead of failing.
 */
using Kiln;
using Vesk.Contract;

namespace Vesk.Tests.Api;

public sealed class UserConfigTests : IDisposable
{
    readonly KilnHost host = new();

    /// <summary>
    /// A number outside the known languages gives EN, but a text that is no number gives null.
    /// </summary>
    [Theory]
    [InlineData("4", LANG_CODE.FR)]
    [InlineData("9", LANG_CODE.EN)]
    [InlineData("-1", LANG_CODE.EN)]
    [InlineData("abc", null)]
    [InlineData("", null)]
    public void A_stored_language_is_checked(string stored, LANG_CODE? expected)
    {
        Preferences.SetText("client_lang", stored);
        Assert.Equal(expected, UserConfig.ClientLang);
    }

    /// <summary>
    /// A key has 128 bits but 26 characters of 5 bits hold 130, so a first character above 7
    /// overflows.
    /// </summary>
    [Theory]
    [InlineData("01ARZ3NDEKTSV4RRFFQ69G5FAV", true)]
    [InlineData("81ARZ3NDEKTSV4RRFFQ69G5FAV", false)]
    [InlineData("", false)]
    public void What_is_no_key_counts_as_none(string stored, bool isKey)
    {
        Preferences.SetText("term_key", stored);
        Assert.Equal(isKey, UserConfig.TerminalKey != default);
    }

    public void Dispose() => host.Dispose();
}
