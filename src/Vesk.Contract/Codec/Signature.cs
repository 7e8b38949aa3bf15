using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Vesk.Contract;

/// <summary>Signs REST calls with the secret that client and server share.</summary>
public static class Signature
{
    /// <summary>Separates the signed texts.</summary>
    const string CRLF = "<|vk|>";

    /// <summary>The signature of a call: its path from "/api" on, and when it was built.</summary>
    public static byte[] ForCall(string secret, string path, long requestTick) =>
        Build(secret, path, CRLF, "POST", CRLF, requestTick.ToString(CultureInfo.InvariantCulture));

    /// <summary>Signs the texts as one; nulls are ignored.</summary>
    public static byte[] Build(string secret, params IEnumerable<string?> args)
    {
        ArgumentNullException.ThrowIfNull(secret);
        ArgumentNullException.ThrowIfNull(args);
        return HMACSHA256.HashData(Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(string.Concat(args)));
    }
}
