using System.Text;

namespace Vesk;

/// <summary>
/// Stores a list of numbers as Base64 of the ".NET Remoting: Binary Format" (MS-NRBF). That format can name any type to be created;
/// here everything but the numbers is fixed, and no type name is ever looked up.
/// </summary>
static class StoredList
{
    const byte PrimitiveArray = 15, Int32 = 8, MessageEnd = 11;

    static readonly byte[] head = MakeHead();

    public static string Write(IReadOnlyList<int> list)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(head);
        writer.Write(list.Count);
        writer.Write(list.Count); // The list's version: how often it was changed.
        writer.Write(PrimitiveArray);
        writer.Write(2);
        writer.Write(list.Count);
        writer.Write(Int32);
        foreach (var number in list) writer.Write(number);
        writer.Write(MessageEnd);
        return Convert.ToBase64String(stream.ToArray());
    }

    /// <summary>Anything but such a list is read as an empty one.</summary>
    public static List<int> Read(string text)
    {
        if (text.Length == 0) return [];
        try
        {
            using var reader = new BinaryReader(new MemoryStream(Convert.FromBase64String(text)));
            if (!reader.ReadBytes(head.Length).AsSpan().SequenceEqual(head)) throw new FormatException("It is no list of numbers.");
            var count = reader.ReadInt32();
            reader.ReadInt32();
            if ((reader.ReadByte(), reader.ReadInt32()) != (PrimitiveArray, 2) || reader.ReadInt32() < count || reader.ReadByte() != Int32)
                throw new FormatException("Its numbers are missing.");
            var list = new List<int>();
            for (var i = 0; i < count; i++) list.Add(reader.ReadInt32());
            return list;
        }
        catch (Exception e) when (e is FormatException or EndOfStreamException)
        {
            Log.Warn($"A stored list can't be read: {e.Message}");
            return [];
        }
    }

    /// <summary>The header, and the class of the list with its three members: a reference to its numbers, their count and its version.</summary>
    static byte[] MakeHead()
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        writer.Write([0, 1, 0, 0, 0, 255, 255, 255, 255, 1, 0, 0, 0, 0, 0, 0, 0]);
        writer.Write([4, 1, 0, 0, 0]);
        writer.Write("System.Collections.Generic.List`1[[System.Int32, mscorlib, Version=4.0.0.0, Culture=neutral, PublicKeyToken=b77a5c561934e089]]");
        writer.Write(3);
        foreach (var member in new[] { "_items", "_size", "_version" }) writer.Write(member);
        writer.Write([7, 0, 0, Int32, Int32, Int32]);
        writer.Write([9, 2, 0, 0, 0]);
        return stream.ToArray();
    }
}
