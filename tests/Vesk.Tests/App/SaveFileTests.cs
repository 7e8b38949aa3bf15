/*
 * Checks that saved keys, encrypted texts and packed bytes come back unchanged. Encryption depends
 * on Config.RestSecret, which is static: the constructor sets it before anything is saved, and
 * Dispose puts it back for the tests that follow.
 */
using System.Security.Cryptography;
using Kiln;

namespace Vesk.Tests;

public sealed class SaveFileTests : IDisposable
{
    readonly KilnHost host = new();

    public SaveFileTests() => Config.RestSecret = "one";

    [Fact]
    public void Keys_come_back_and_only_to_their_own_installation()
    {
        // A key that was never saved reads as an empty text, not as null.
        Assert.Equal("", SaveFileManager.GetValue(SaveFileManager.Keys.TerminalKey));
        SaveFileManager.SetValue(SaveFileManager.Keys.UserKey, "ユーザー");
        SaveFileManager.SetValue(SaveFileManager.Keys.TerminalKey, "terminal");
        Assert.Equal(("ユーザー", "terminal"), (SaveFileManager.GetValue(SaveFileManager.Keys.UserKey), SaveFileManager.GetValue(SaveFileManager.Keys.TerminalKey)));

        var text = Crypt.Encrypt("secret");
        // The same text is encrypted differently each time, so two results can't be compared to
        // see whether their texts are equal.
        Assert.NotEqual(text, Crypt.Encrypt("secret"));
        Config.RestSecret = "another";
        Assert.ThrowsAny<CryptographicException>(() => Crypt.Decrypt(text));
    }

    /// <summary>
    /// Covers empty input and a long one of random bytes, which hardly shrink when packed.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(300_000)]
    public void What_was_packed_comes_back(int length)
    {
        var bytes = new byte[length];
        Random.Shared.NextBytes(bytes);
        Assert.Equal(bytes, CompressUtility.UnCompressBytes(CompressUtility.CompressBytes(bytes)));
        // The two bytes are é in UTF-8. This pair of methods packs to Base64 and unpacks to text.
        Assert.Equal("é", CompressUtility.UnCompressBytesDeflate(Convert.FromBase64String(CompressUtility.CompressBytesDeflate([0xc3, 0xa9]))));
    }

    public void Dispose()
    {
        host.Dispose();
        Config.RestSecret = "";
    }
}
