using System.Security.Cryptography;
using System.Text;

namespace Vesk;

/// <summary>Enciphers texts so that nobody can read or change them without this installation's settings.</summary>
public static class Crypt
{
    const int NonceLength = 12, TagLength = 16;

    /// <returns>Base64 of a random nonce, a tag and the enciphered text: different each time.</returns>
    public static string Encrypt(string text)
    {
        var plain = Encoding.UTF8.GetBytes(text);
        var (nonce, tag, cipher) = (RandomNumberGenerator.GetBytes(NonceLength), new byte[TagLength], new byte[plain.Length]);
        using var aes = new AesGcm(KeyFor("text"), TagLength);
        aes.Encrypt(nonce, plain, cipher, tag);
        return Convert.ToBase64String([.. nonce, .. tag, .. cipher]);
    }

    /// <exception cref="FormatException">It is no Base64.</exception>
    /// <exception cref="CryptographicException">It was changed, or enciphered by another installation.</exception>
    public static string Decrypt(string text)
    {
        var bytes = Convert.FromBase64String(text).AsSpan();
        if (bytes.Length < NonceLength + TagLength) throw new CryptographicException("It is too short for an enciphered text.");
        var plain = new byte[bytes.Length - NonceLength - TagLength];
        using var aes = new AesGcm(KeyFor("text"), TagLength);
        aes.Decrypt(bytes[..NonceLength], bytes[(NonceLength + TagLength)..], bytes.Slice(NonceLength, TagLength), plain);
        return Encoding.UTF8.GetString(plain);
    }

    /// <summary>A name that tells nobody what the file is. The same each time.</summary>
    internal static string FileNameFor(string name) => Convert.ToHexString(HMACSHA256.HashData(KeyFor("name"), Encoding.UTF8.GetBytes(name)), 0, 16);

    static byte[] KeyFor(string use) =>
        HKDF.DeriveKey(HashAlgorithmName.SHA256, Encoding.UTF8.GetBytes(Config.RestSecret), 32, info: Encoding.UTF8.GetBytes("save file " + use));
}
