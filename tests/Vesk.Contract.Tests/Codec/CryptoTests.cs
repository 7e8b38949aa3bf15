/*
 * Checks signature, cipher, key derivation and kept secrets, the first and third against the
 * platform's own functions and the others by going there and back.
 */
using System.Security.Cryptography;
using System.Text;

namespace Vesk.Contract.Tests.Codec;

public class CryptoTests
{
    /// <summary>
    /// The null is left out and the rest joined without separators, then read as UTF-8.
    /// </summary>
    [Fact]
    public void A_signature_covers_the_joined_texts() =>
        Assert.Equal(
            HMACSHA256.HashData("secret"u8, "aé/b"u8),
            Signature.Build("secret", "a", null, "é/", "b"));

    /// <summary>
    /// Padding adds at least one byte, so 16 bytes grow to a full second block and even empty input
    /// fills one.
    /// </summary>
    [Theory]
    [InlineData(0, 16)]
    [InlineData(15, 16)]
    [InlineData(16, 32)]
    public void The_cipher_pads_and_gives_back_what_it_took(int length, int enciphered)
    {
        var cipher = new AES128 { Key = new byte[16], IV = new byte[16] };
        var data = Enumerable.Range(1, length).Select(i => (byte)i).ToArray();

        var result = cipher.Encrypto(data, 0, length);

        Assert.Equal(enciphered, result.Length);
        Assert.Equal(data, cipher.Decrypto(result, 0, result.Length));
    }

    [Fact]
    public void Derived_bytes_are_one_stream_that_later_settings_leave_alone()
    {
        var derivation = new PBKDF2 { Password = "word", Salt = "abc", Iteration = 3 };
        // An iteration count of 0 leaves the earlier 3 in force, as the expected bytes show.
        derivation.Iteration = 0;
        var first = derivation.GetBytes(16);
        derivation.Password = "other";
        var second = derivation.GetBytes(16);

        // The salt is filled up with zeros to 8 bytes. SHA-1 yields 20 bytes a block, so the
        // second call has to go on inside the first block.
        var expected = Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes("word"), "abc\0\0\0\0\0"u8, 3, HashAlgorithmName.SHA1, 32);
        Assert.Equal(expected, first.Concat(second));
    }

    [Fact]
    public void A_kept_secret_opens_only_with_its_password()
    {
        var kept = CryptoTool.EncodeSecret(42, "salt", "", "秘密");

        Assert.Equal(("", "秘密"), CryptoTool.DecodeSecrect(42, "salt", kept));
        // Just the number differs, so it alone has to keep the secret shut.
        Assert.ThrowsAny<Exception>(() => CryptoTool.DecodeSecrect(43, "salt", kept));
    }
}
