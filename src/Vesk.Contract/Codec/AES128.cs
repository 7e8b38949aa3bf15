using System.Security.Cryptography;

namespace Vesk.Contract;

/// <summary>AES with a 128-bit key.</summary>
public sealed class AES128 : CryptoBase
{
    public const int KEY_SIZE = 128;
    public const int IV_SIZE = 128;

    /// <summary>Derives the key and the initialisation vector from a password.</summary>
    public static AES128 FromPassword(string password, string salt, int iterations)
    {
        var derivation = new PBKDF2 { Password = password, Salt = salt, Iteration = iterations };
        return new AES128 { Key = derivation.GetBytes(KEY_SIZE / 8), IV = derivation.GetBytes(IV_SIZE / 8) };
    }

    protected override int KeySize => KEY_SIZE;

    protected override int IVSize => IV_SIZE;

    protected override SymmetricAlgorithm CreateCryptoInstance() => Aes.Create();
}
