/*
 * Wraps a symmetric algorithm in CBC mode with PKCS7 padding. A subclass supplies the algorithm
 * and its sizes; Key and IV must be set before the first call, or the algorithm uses random ones.
 */
using System.Security.Cryptography;

namespace Vesk.Contract;

/// <summary>A block cipher whose every call starts afresh from key and initialisation vector.</summary>
public abstract class CryptoBase
{
    readonly SymmetricAlgorithm cryptoInstance;

    protected CryptoBase()
    {
        // Runs before the subclass's constructor body, so the overrides can't rely on anything set
        // there.
        cryptoInstance = CreateCryptoInstance();
        cryptoInstance.KeySize = KeySize;
        cryptoInstance.BlockSize = IVSize;
        cryptoInstance.Mode = CipherMode.CBC;
        cryptoInstance.Padding = PaddingMode.PKCS7;
    }

    public byte[] Key { set => cryptoInstance.Key = value; }

    public byte[] IV { set => cryptoInstance.IV = value; }

    /// <summary>In bits.</summary>
    protected abstract int KeySize { get; }

    /// <summary>In bits; also the size of a block.</summary>
    protected abstract int IVSize { get; }

    /// <summary>
    /// Padding is always added: with 16-byte blocks, 16 bytes become 32.
    /// </summary>
    public byte[] Encrypto(byte[] data, int offset, int length)
    {
        using var transform = cryptoInstance.CreateEncryptor();
        return transform.TransformFinalBlock(data, offset, length);
    }

    public byte[] Decrypto(byte[] data, int offset, int length)
    {
        using var transform = cryptoInstance.CreateDecryptor();
        return transform.TransformFinalBlock(data, offset, length);
    }

    protected abstract SymmetricAlgorithm CreateCryptoInstance();
}
