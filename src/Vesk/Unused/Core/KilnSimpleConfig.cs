using System.Security.Cryptography;
using System.Text;

namespace Vesk;

/// <summary>Enciphers texts that shouldn't be readable in the preferences. Only this installation can read them again.</summary>
public static class KilnSimpleConfig
{
    const string Salt = "vesk preferences";
    const int Iterations = 164;

    public static string GetEncryptString(string primitiveString)
    {
        var plain = Encoding.UTF8.GetBytes(primitiveString);
        return Convert.ToBase64String(GetAES().Encrypto(plain, 0, plain.Length));
    }

    /// <summary>What can't be read counts as empty.</summary>
    public static string GetDecryptString(string? encryptedString)
    {
        if (string.IsNullOrEmpty(encryptedString)) return "";
        try
        {
            var enciphered = Convert.FromBase64String(encryptedString);
            return Encoding.UTF8.GetString(GetAES().Decrypto(enciphered, 0, enciphered.Length));
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            Log.Warn($"An enciphered text can't be read: {e.Message}");
            return "";
        }
    }

    static AES128 GetAES() => AES128.FromPassword(Config.RestSecret, Salt, Iterations);
}
