using System.Security.Cryptography;

namespace Vesk.Contract;

/// <summary>AES with a key of 128 bits.</summary>
public sealed class AES128 : CryptoBase
{
    public const int KEY_SIZE = 128;
    public const int IV_SIZE = 128;

    protected override int KeySize => KEY_SIZE;

    protected override int IVSize => IV_SIZE;

    protected override SymmetricAlgorithm CreateCryptoInstance() => Aes.Create();
}
