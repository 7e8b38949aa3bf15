using System.Buffers.Binary;

namespace Vesk.Server;

/// <summary>A user's picture in one size, as the client drew it. Its key combines the user's key and the size.</summary>
sealed class Thumbnail
{
    /// <summary>A little more than the uncompressed pixels take.</summary>
    const int LargestFile = 300 * 1024;

    static ReadOnlySpan<byte> Start => [0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A, 0, 0, 0, 13, (byte)'I', (byte)'H', (byte)'D', (byte)'R'];

    static ReadOnlySpan<byte> End => [0, 0, 0, 0, (byte)'I', (byte)'E', (byte)'N', (byte)'D', 0xAE, 0x42, 0x60, 0x82];

    public byte[] Png { get; set; } = [];

    /// <summary>Changes with the picture, so clients can cache it.</summary>
    public string Version { get; set; } = "";

    public static string KeyOf(Ulid user, USER_THUMBNAIL_FLAG size) => $"{user}/{(int)size}";

    /// <summary>Whether this is a complete PNG file of exactly this size.</summary>
    public static bool IsPng(ReadOnlySpan<byte> file, int width, int height) =>
        file.Length is > 45 and <= LargestFile
        && file.StartsWith(Start)
        && file.EndsWith(End)
        && BinaryPrimitives.ReadInt32BigEndian(file[16..]) == width
        && BinaryPrimitives.ReadInt32BigEndian(file[20..]) == height;
}
