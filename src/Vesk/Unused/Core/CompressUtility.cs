using System.IO.Compression;
using System.Text;

namespace Vesk;

/// <summary>Packs bytes as a gzip file does, or, under "Deflate", without its head and check sum.</summary>
public static class CompressUtility
{
    public static byte[] CompressBytes(byte[] bytes) => Pack(bytes, static stream => new GZipStream(stream, CompressionMode.Compress, leaveOpen: true));

    public static byte[] UnCompressBytes(byte[] bytes) => Unpack(bytes, static stream => new GZipStream(stream, CompressionMode.Decompress));

    /// <returns>The packed bytes in Base64.</returns>
    public static string GZipCompress(byte[] bytes) => Convert.ToBase64String(CompressBytes(bytes));

    /// <returns>The text that was packed.</returns>
    public static string GZipDecompress(byte[] bytes) => Encoding.UTF8.GetString(UnCompressBytes(bytes));

    /// <returns>The packed bytes in Base64.</returns>
    public static string CompressBytesDeflate(byte[] bytes) =>
        Convert.ToBase64String(Pack(bytes, static stream => new DeflateStream(stream, CompressionMode.Compress, leaveOpen: true)));

    /// <returns>The text that was packed.</returns>
    public static string UnCompressBytesDeflate(byte[] bytes) =>
        Encoding.UTF8.GetString(Unpack(bytes, static stream => new DeflateStream(stream, CompressionMode.Decompress)));

    static byte[] Pack(byte[] bytes, Func<Stream, Stream> packer)
    {
        using var packed = new MemoryStream();
        using (var stream = packer(packed)) stream.Write(bytes);
        return packed.ToArray();
    }

    static byte[] Unpack(byte[] bytes, Func<Stream, Stream> unpacker)
    {
        using var stream = unpacker(new MemoryStream(bytes));
        using var plain = new MemoryStream();
        stream.CopyTo(plain);
        return plain.ToArray();
    }
}
