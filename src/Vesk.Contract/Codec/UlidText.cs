using System.Buffers;

namespace Vesk.Contract;

/// <summary>Reads ULIDs from text.</summary>
public static class UlidText
{
    static readonly SearchValues<char> alphabet =
        SearchValues.Create("0123456789ABCDEFGHJKMNPQRSTVWXYZabcdefghjkmnpqrstvwxyz");

    /// <summary>
    /// Rejects what the library would mistake for a different key: characters outside the
    /// alphabet, and values beyond 128 bits.
    /// </summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Ulid ulid)
    {
        ulid = default;
        return text.Length == 26
            && text[0] <= '7'
            && !text.ContainsAnyExcept(alphabet)
            && Ulid.TryParse(text, out ulid);
    }
}
