/*
 * Checks that results are compressed by size and that another MessagePack extension is not
 * mistaken for a compressed one.
 */
namespace Vesk.Contract.Tests.Codec;

public class ResultTests
{
    /// <summary>
    /// The header of a short byte array takes 2 bytes, so 61 make 63 and stay plain (C4), while 62
    /// make 64 and become an extension (C7) with type 99 and the unpacked size.
    /// </summary>
    [Theory]
    [InlineData(61, 0xC4)]
    [InlineData(62, 0xC7)]
    public void Results_are_compressed_from_64_bytes_on(int length, byte firstByte)
    {
        var result = Enumerable.Range(0, length).Select(i => (byte)i).ToArray();

        var packed = ResultCodec.Pack(result);

        Assert.Equal(firstByte, packed[0]);
        if (firstByte == 0xC7) Assert.Equal([99, 0xD2, 0, 0, 0, 64], packed[2..8]);
        Assert.Equal(result, ResultCodec.Unpack<byte[]>(packed));
    }

    [Fact]
    public void A_time_is_no_compressed_result()
    {
        // MessagePack writes a time as an extension too, so Unpack has to look at the type and not
        // just at the kind of value.
        var time = new DateTime(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);

        Assert.Equal(time, ResultCodec.Unpack<DateTime>(ResultCodec.Pack(time)));
    }
}
