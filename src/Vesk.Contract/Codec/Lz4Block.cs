using K4os.Compression.LZ4;

namespace Vesk.Contract;

/// <summary>Bare LZ4 blocks, whose uncompressed length travels beside them.</summary>
static class Lz4Block
{
    /// <summary>What is shorter than this travels uncompressed.</summary>
    public const int Threshold = 64;

    /// <summary>No honest message is longer than this once decompressed.</summary>
    const int MaximumLength = 64 * 1024 * 1024;

    /// <summary>A byte of a block stands for at most this many.</summary>
    const int MaximumRatio = 255;

    /// <summary>The compressed bytes, behind as many free ones as the caller's header needs.</summary>
    public static byte[] Compress(ReadOnlySpan<byte> body, int headerLength)
    {
        var block = new byte[headerLength + LZ4Codec.MaximumOutputSize(body.Length)];
        var length = LZ4Codec.Encode(body, block.AsSpan(headerLength));
        return block[..(headerLength + length)];
    }

    /// <summary>Makes room only for a length that the block can really hold.</summary>
    public static byte[] Decompress(ReadOnlySpan<byte> block, int length)
    {
        if (length < 0 || length > MaximumLength || length > (long)block.Length * MaximumRatio) throw new WireFormatException("圧縮データの展開に失敗しました");

        var body = new byte[length];
        if (LZ4Codec.Decode(block, body) != length) throw new WireFormatException("圧縮データの展開に失敗しました");
        return body;
    }
}
