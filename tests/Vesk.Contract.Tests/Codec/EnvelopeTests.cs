/*
 * Checks that ZR1 reads an envelope back from within a larger buffer and refuses a damaged one
 * with the message that fits.
 */
namespace Vesk.Contract.Tests.Codec;

public class EnvelopeTests
{
    [Fact]
    public void An_envelope_gives_back_its_value_from_anywhere_in_a_buffer()
    {
        var stream = new MemoryStream();
        // A foreign byte in front, so the reader has to respect the offset 1 and the shorter
        // length.
        stream.WriteByte(0xFF);
        ZR1.Serialize(new RestRequest { RequestTick = 12 }, stream);

        var request = ZR1.Deserialize<RestRequest>(stream.ToArray(), 1, (int)stream.Length - 1);

        Assert.Equal(12, request!.RequestTick);
    }

    /// <summary>
    /// The messages say that the buffer is too short, the magic key differs and the MD5 checksum
    /// differs. In the first case byte 0 is damaged too, so the length has to be checked before the
    /// key.
    /// </summary>
    [Theory]
    [InlineData(20, 0, "バッファの長さが不足しています")]
    [InlineData(21, 0, "マジックキーが一致しません")]
    [InlineData(21, 20, "MD5チェックサムが一致しません")]
    public void A_damaged_envelope_is_refused(int length, int damagedByte, string message)
    {
        var stream = new MemoryStream();
        ZR1.Serialize(5, stream);
        var envelope = stream.ToArray();
        envelope[damagedByte] ^= 1;

        Assert.Equal(message, Assert.Throws<WireFormatException>(() => ZR1.Deserialize<int>(envelope, 0, length)).Message);
    }
}
