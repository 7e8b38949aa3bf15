using System.Security.Cryptography;
using System.Text;

namespace Vesk.Contract;

/// <summary>Derives keys from a password. Password, salt and iterations are fixed once the first bytes are derived.</summary>
public sealed class PBKDF2
{
    const int MinimumSaltLength = 8;

    byte[]? password;
    byte[] salt = [];
    int iteration;
    Func<int, byte[]>? derive;
    int position;

    public string? Password
    {
        set => password = value is null ? password : Encoding.UTF8.GetBytes(value);
    }

    public string? Salt
    {
        set
        {
            if (value is not null) SetSalt(Encoding.UTF8.GetBytes(value));
        }
    }

    public int Iteration
    {
        set => iteration = value > 0 ? value : iteration;
    }

    /// <summary>A short salt is padded with zeros.</summary>
    public void SetSalt(byte[] salt)
    {
        ArgumentNullException.ThrowIfNull(salt);
        this.salt = [.. salt, .. new byte[Math.Max(0, MinimumSaltLength - salt.Length)]];
    }

    /// <summary>The next bytes of the derived stream.</summary>
    public byte[] GetBytes(int size)
    {
        derive ??= Start();
        var bytes = derive(position + size)[position..];
        position += size;
        return bytes;
    }

    Func<int, byte[]> Start()
    {
        var (from, with, times) = (password, salt, iteration);
        if (from is null || times == 0) throw new ArgumentException("Password or iterations are missing.");
        return length => Rfc2898DeriveBytes.Pbkdf2(from, with, times, HashAlgorithmName.SHA1, length);
    }
}
