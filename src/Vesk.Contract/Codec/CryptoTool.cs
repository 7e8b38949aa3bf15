/*
 * Joins two texts, each preceded by its length, encrypts them with AES128 and returns Base64;
 * DecodeSecrect reverses these steps. Both must be given the same password and salt.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Text;

namespace Vesk.Contract;

/// <summary>Encrypts two texts as one, for secrets that are kept in a file.</summary>
public static class CryptoTool
{
    /// <summary>
    /// Part of the key derivation: after a change, secrets already stored can't be decrypted.
    /// </summary>
    const int Iterations = 997;

    public static string EncodeSecret(int password, string salt, string first, string second)
    {
        // "ab" and "c" become 02 00 61 62 01 00 63.
        byte[] plain = [.. WithLength(first), .. WithLength(second)];
        return Convert.ToBase64String(Cipher(password, salt).Encrypto(plain, 0, plain.Length));
    }

    public static (string First, string Second) DecodeSecrect(int password, string salt, string secret)
    {
        var enciphered = Convert.FromBase64String(secret);
        ReadOnlySpan<byte> plain = Cipher(password, salt).Decrypto(enciphered, 0, enciphered.Length);
        // Each call moves plain past the text it read, so the order must match that in
        // EncodeSecret.
        return (ReadText(ref plain), ReadText(ref plain));
    }

    static AES128 Cipher(int password, string salt) =>
        AES128.FromPassword(password.ToString(CultureInfo.InvariantCulture), salt, Iterations);

    static byte[] WithLength(string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        var length = new byte[2];
        // Texts over 32767 bytes in UTF-8 throw an OverflowException instead of storing a wrong
        // length.
        BinaryPrimitives.WriteInt16LittleEndian(length, checked((short)bytes.Length));
        return [.. length, .. bytes];
    }

    static string ReadText(ref ReadOnlySpan<byte> plain)
    {
        if (!BinaryPrimitives.TryReadInt16LittleEndian(plain, out var length) || length < 0 || length > plain.Length - 2)
            throw new WireFormatException("The secret is cut short.");
        var text = Encoding.UTF8.GetString(plain.Slice(2, length));
        plain = plain[(2 + length)..];
        return text;
    }
}
