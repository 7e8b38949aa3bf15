/*
 * Converts between bytes and text by passing bits through a small buffer. Encode takes in eight
 * bits and gives out five at a time, Decode the reverse; in both, pending counts the bits not yet
 * given out.
 */
using System.Text;

namespace Vesk.Contract;

/// <summary>Encodes bytes as text, five bits per character, without padding. User codes have this form.</summary>
public static class Base32
{
    /// <summary>
    /// Without a, i, l and o, 32 characters remain. Decode accepts no capitals.
    /// </summary>
    const string CODE = "0123456789bcdefghjkmnpqrstuvwxyz";

    public static string Encode(IEnumerable<byte> byteEnumerable)
    {
        ArgumentNullException.ThrowIfNull(byteEnumerable);
        var text = new StringBuilder();
        var (bits, pending) = (0, 0);
        foreach (var value in byteEnumerable)
        {
            // At most 4 bits are left over from before, so 12 are enough.
            bits = (bits << 8 | value) & 0xFFF;
            for (pending += 8; pending >= 5; pending -= 5)
                text.Append(CODE[bits >> pending - 5 & 31]);
        }

        // Fills the last character with zero bits: the byte 255 becomes 31 and 28, thus "zw".
        if (pending > 0) text.Append(CODE[bits << 5 - pending & 31]);
        return text.ToString();
    }

    public static byte[] Decode(IEnumerable<char> charEnumerable)
    {
        ArgumentNullException.ThrowIfNull(charEnumerable);
        var bytes = new List<byte>();
        var (bits, pending) = (0, 0);
        foreach (var letter in charEnumerable)
        {
            var value = CODE.IndexOf(letter);
            if (value < 0) throw new InvalidOperationException($"Base32範囲外の文字 {letter} が含まれています");
            bits = (bits << 5 | value) & 0xFFF;
            pending += 5;
            if (pending < 8) continue;
            pending -= 8;
            bytes.Add((byte)(bits >> pending));
        }

        // Fewer than eight leftover bits are dropped unchecked.
        return [.. bytes];
    }
}
