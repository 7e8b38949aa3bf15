using K4os.Compression.LZ4;

namespace Vesk.Contract;

/// <summary>Bare LZ4 blocks, whose uncompressed length is sent alongside.</summary>
static class Lz4Block
{
    /// <summary>Anything shorter than this is sent uncompressed.</summary>
    public const int Threshold = 64;

    /// <summary>No honest message is longer than this once decompressed.</summary>
    const int MaximumLength = 64 * 1024 * 1024;

    /// <summary>The most bytes that one byte of a block can decompress to.</summary>
    const int MaximumRatio = 255;

    /// <summary>The compressed bytes, preceded by free space for the caller's header.</summary>
    public static byte[] Compress(ReadOnlySpan<byte> body, int headerLength)
    {
        var block = new byte[headerLength + LZ4Codec.MaximumOutputSize(body.Length)];
        var length = LZ4Codec.Encode(body, block.AsSpan(headerLength));
        return block[..(headerLength + length)];
    }

    /// <summary>Only allocates memory for a length that the block can really hold.</summary>
    public static byte[] Decompress(ReadOnlySpan<byte> block, int length)
    {
        if (length < 0 || length > MaximumLength || length > (long)block.Length * MaximumRatio) throw new WireFormatException("圧縮データの展開に失敗しました");

        var body = new byte[length];
        if (LZ4Codec.Decode(block, body) != length) throw new WireFormatException("圧縮データの展開に失敗しました");
        return body;
    }
}
