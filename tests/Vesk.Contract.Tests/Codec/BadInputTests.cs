/*
 * Feeds damaged and lying bytes to the decoders and checks that they end in a value or a
 * WireFormatException. The table kinds pairs good bytes with the reader for each format, and the
 * tests pick from it by name. ReadOrRefuse lets the one permitted exception pass, so another one
 * fails the test. Where memory is measured, a first read comes before the measured one, to keep
 * one-time costs such as set-up out of the count.
 */
using System.Buffers.Binary;

namespace Vesk.Contract.Tests.Codec;

/// <summary>Whatever a peer sends ends in a value or in one kind of exception, and costs no more than it weighs.</summary>
public class BadInputTests
{
    /// <summary>
    /// The most bytes that reading a short or broken message may allocate, 1 MiB.
    /// </summary>
    const int Generous = 1 << 20;

    static readonly Dictionary<string, (byte[] Good, Action<byte[]> Read)> kinds = new()
    {
        ["record"] = (
            Wire.Write((StadiumDetail)Sample.Of(typeof(StadiumDetail))),
            bytes => Wire.Read<StadiumDetail>(bytes)),
        ["result"] = (
            ResultCodec.Pack((TileStadiumsListResponse)Sample.Of(typeof(TileStadiumsListResponse))),
            bytes => ResultCodec.Unpack<TileStadiumsListResponse>(bytes)),
        ["rows"] = (
            MessagePackArray.Serialize((MD_PlayerMaster[])Sample.Of(typeof(MD_PlayerMaster[]))),
            bytes => MessagePackArray.Deserialize<MD_PlayerMaster>(bytes)),
        ["parameters"] = (
            Parameters((DeckValue)Sample.Of(typeof(DeckValue))),
            bytes => new RequestParametersDecoder(bytes).Required<DeckValue>(0)),
        ["envelope"] = (
            Envelope((RestResponse)Sample.Of(typeof(RestResponse))),
            bytes => ZR1.Deserialize<RestResponse>(bytes, 0, bytes.Length)),
    };

    [Theory]
    [InlineData("record")]
    [InlineData("result")]
    [InlineData("rows")]
    [InlineData("parameters")]
    [InlineData("envelope")]
    public void Damaged_bytes_are_read_or_refused(string kind)
    {
        var (good, read) = kinds[kind];
        // The undamaged bytes have to be readable, or the rounds below would prove little.
        read(good);
        // The fixed seed gives the same damage in each run, so a failure can be repeated.
        var random = new Random(20260101);
        for (var round = 0; round < 3000; round++)
        {
            // Even rounds keep the length, odd ones cut it, down to nothing at times. The range
            // copies the array, so the good bytes in the table stay good. Then up to three bytes
            // are overwritten.
            var bytes = good[..(round % 2 == 0 ? good.Length : random.Next(good.Length))];
            for (var damage = random.Next(4); damage > 0 && bytes.Length > 0; damage--)
                bytes[random.Next(bytes.Length)] = (byte)random.Next(256);
            ReadOrRefuse(read, bytes);
        }
    }

    /// <summary>
    /// In the result cases C7 0A 63 opens an extension of 10 bytes with type 99, and the number
    /// after it announces the unpacked size, here up to 2147483647 or negative. The record case is
    /// a map with the key "locations" and an array said to hold 2147483647 elements. Parameters
    /// beginning with 01 announce their size in three bytes, here 16777215.
    /// </summary>
    [Theory]
    [InlineData("result", "C70A63 D27FFFFFFF 0000000000")]
    [InlineData("result", "C70A63 D203000000 0000000000")]
    [InlineData("result", "C70A63 D2FFFFFFFF 0000000000")]
    [InlineData("result", "C70363 D27FFF")]
    [InlineData("result", "C70A63 CEFFFFFFFF 0000000000")]
    [InlineData("rows", "CEFFFFFFFF C0")]
    [InlineData("parameters", "01FFFFFF 0000000000")]
    [InlineData("parameters", "0100")]
    [InlineData("parameters", "")]
    [InlineData("rows", "CE7FFFFFFF C0")]
    [InlineData("rows", "FF")]
    [InlineData("record", "81 A9 6C6F636174696F6E73 DD7FFFFFFF")]
    public void An_announced_length_makes_no_room(string kind, string hex)
    {
        var read = kinds[kind].Read;
        var bytes = Convert.FromHexString(hex.Replace(" ", ""));

        Assert.Throws<WireFormatException>((Action)(() => read(bytes)));
        // Counts what this thread allocates, so tests running beside it do not disturb the number.
        var before = GC.GetAllocatedBytesForCurrentThread();
        ReadOrRefuse(read, bytes);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, Generous);
    }

    [Fact]
    public void Small_arguments_cannot_unfold_to_a_memory_full_of_objects()
    {
        // Four million equal bytes shrink to at most 16 KiB, so the size of the message gives no
        // warning. The constructor itself has to refuse them, while 256 KiB still come through.
        var bytes = Parameters(new byte[4_000_000]);
        Assert.InRange(bytes.Length, 0, 16 * 1024);
        Assert.Throws<WireFormatException>(() => new RequestParametersDecoder(bytes));
        Assert.Equal(256 * 1024, new RequestParametersDecoder(Parameters(new byte[256 * 1024])).Required<byte[]>(0).Length);
    }

    [Fact]
    public void A_long_array_that_ends_early_makes_room_for_what_came()
    {
        var bytes = new byte[Generous];
        bytes.AsSpan().Fill(0xC1);
        // A map of one entry, the key "list" and the mark of an array with a four-byte count: 7
        // bytes, and the count fills the next 4.
        Convert.FromHexString("81A46C697374DD").CopyTo(bytes, 0);
        // The count equals the bytes that follow, 1048565, so a check of count against remaining
        // bytes lets it through. 0xC1 is not used in MessagePack, so the first element already
        // fails, and room made beforehand for all the keys would break the limit.
        BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(7), bytes.Length - 11);

        ReadOrRefuse(b => Wire.Read<UlidListValue>(b), bytes);
        var before = GC.GetAllocatedBytesForCurrentThread();
        ReadOrRefuse(b => Wire.Read<UlidListValue>(b), bytes);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, Generous);
    }

    [Fact]
    public void Depth_under_an_unknown_key_costs_no_stack()
    {
        // The unknown key x holds a million arrays, each inside the one before, with nil in the
        // innermost. Skipping them by recursion would overflow the stack, which no catch can stop.
        byte[] bytes = [0x81, 0xA1, (byte)'x', .. Enumerable.Repeat((byte)0x91, Generous), 0xC0];

        Assert.Equal(new APIResponse { Ok = false }, Wire.Read<APIResponse>(bytes));
    }

    static void ReadOrRefuse(Action<byte[]> read, byte[] bytes)
    {
        try
        {
            read(bytes);
        }
        catch (WireFormatException)
        {
        }
    }

    static byte[] Parameters<T>(T argument)
    {
        var encoder = new RequestParametersEncoder { ParameterCount = 1 };
        encoder.AddParameter(argument);
        return encoder.CompressedBuffer;
    }

    static byte[] Envelope<T>(T value)
    {
        var stream = new MemoryStream();
        ZR1.Serialize(value, stream);
        return stream.ToArray();
    }
}
