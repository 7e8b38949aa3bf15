/*
 * Pins the MessagePack bytes themselves, which a round trip can't do, since a change made to
 * writer and reader alike would go unnoticed there. Writing is compared with hex text; reading is
 * tried with maps that are empty, or hold unknown and repeated keys.
 */
using System.Buffers;
using MessagePack;

namespace Vesk.Contract.Tests.Records;

/// <summary>The exact bytes that peers rely on.</summary>
public class WireFormTests
{
    /// <summary>
    /// Numbers take the shortest form that holds them: -33 needs D0 because the one-byte form ends
    /// at -32, and 65536 needs CE because two bytes end at 65535. Times count seconds from 1970:
    /// 3B9ACA00 is 1,000,000,000. One tick more is 100 nanoseconds, which needs the 64-bit form,
    /// and a time before 1970 the 96-bit form with signed seconds.
    /// </summary>
    public static TheoryData<object?, string> Values => new()
    {
        { null, "C0" },
        { new LevelStatusValue { Point = 150, Level = 2, BasePoint = -33, NextPoint = 65536 }, "84 A5706F696E74 CC96 A56C6576656C 02 A462617365 D0DF A46E657874 CE00010000" },
        { new PlayerNameValue { EN = "Ann" }, "82 A26A61 C0 A2656E A3416E6E" },
        { new APIResponse(ERROR_CODE.Maintenance), "82 A26F6B C2 A86572725F636F6465 CE90010001" },
        { new UlidListValue { UlidList = [] }, "81 A46C697374 90" },
        { ERROR_CODE.Ok, "00" },
        { (ITEM_TYPE)(-1), "FF" },
        { (ITEM_TYPE)300, "CD012C" },
        { (POWER_TYPE)200, "CCC8" },
        { Ulid.Empty, "C410 00000000000000000000000000000000" },
        { Ulid.Parse("01ARZ3NDEKTSV4RRFFQ69G5FAV"), "C410 01563E3AB5D3D6764C61EFB99302BD5B" },
        { new DateTime(2001, 9, 9, 1, 46, 40, DateTimeKind.Utc), "D6FF 3B9ACA00" },
        { new DateTime(2001, 9, 9, 1, 46, 40, DateTimeKind.Utc).AddTicks(1), "D7FF 000001903B9ACA00" },
        { default(DateTime), "C70CFF 00000000 FFFFFFF1886E0900" },
    };

    /// <summary>
    /// Null has no type of its own, so it is written as an APIResponse that is absent.
    /// </summary>
    [Theory]
    [MemberData(nameof(Values))]
    public void Writes(object? value, string hex) =>
        Assert.Equal(
            hex.Replace(" ", ""),
            Convert.ToHexString(MessagePackSerializer.Serialize(value?.GetType() ?? typeof(APIResponse), value, Wire.Options)));

    [Fact]
    public void A_new_user_takes_100_bytes() => Assert.Equal(100, Wire.Write(new UserSimpleInfo()).Length);

    [Fact]
    public void A_time_that_is_not_marked_is_local()
    {
        // Without a kind the time is Unspecified, which ToUniversalTime takes for local; writing
        // must shift it by the same offset.
        var time = new DateTime(2026, 7, 1, 12, 0, 0);

        Assert.Equal(time.ToUniversalTime(), Wire.Read<DateTime>(Wire.Write(time)));
    }

    [Fact]
    public void Own_keys_go_before_those_of_the_bases()
    {
        var bytes = Wire.Write(new StadiumDetail());

        // DE is a map with a 16-bit count, here 21 keys, as the short form ends at 15. Keys 0 to
        // 10 are the record's own, and the bases follow from 11.
        Assert.Equal([0xDE, 0x00, 0x15], bytes[..3]);
        var keys = Keys(bytes);
        Assert.Equal("can_home", keys[0]);
        Assert.Equal("update_tick", keys[10]);
        Assert.Equal(["type", "country", "stadium_key", "name"], [keys[11], keys[18], keys[19], keys[20]]);
    }

    [Fact]
    public void What_is_absent_reads_as_zero_whatever_a_new_record_holds()
    {
        // 80 is an empty map. Start values that a new record sets for itself must not show in one
        // that was read.
        var answer = Wire.Read<APIResponse>(new byte[] { 0x80 })!;
        var envelope = Wire.Read<RestResponse>(new byte[] { 0x80 })!;

        Assert.Equal((false, ERROR_CODE.Ok), (answer.Ok, answer.ErrorCode));
        Assert.Equal((false, 0L), (envelope.Status, envelope.ResponseTick));
    }

    [Fact]
    public void Unknown_keys_are_skipped_whole_and_the_last_of_a_key_wins()
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        writer.WriteMapHeader(4);
        writer.Write("en");
        writer.Write("first");
        writer.Write("e");
        // The value of the unknown key is a map whose only key is an array, [1, {}], with the
        // value 2.5. A reader that doesn't skip all of it would take a piece of it for the next
        // key.
        writer.WriteMapHeader(1);
        writer.WriteArrayHeader(2);
        writer.Write(1);
        writer.WriteMapHeader(0);
        writer.Write(2.5);
        writer.Write("ja");
        writer.Write("名");
        writer.Write("en");
        writer.Write("last");
        writer.Flush();

        Assert.Equal(new PlayerNameValue { JA = "名", EN = "last" }, Wire.Read<PlayerNameValue>(buffer.WrittenMemory));
    }

    static List<string> Keys(byte[] bytes)
    {
        var reader = new MessagePackReader(bytes);
        var keys = new List<string>();
        // Each turn takes one pair; Skip passes the whole value, however deep, so the reader
        // stands on the next key.
        for (var left = reader.ReadMapHeader(); left > 0; left--)
        {
            keys.Add(reader.ReadString()!);
            reader.Skip();
        }

        return keys;
    }
}
