/*
 * Checks the byte layout of request arguments, the size from which they are compressed, and what
 * the decoder gives for missing or nil ones.
 */
namespace Vesk.Contract.Tests.Codec;

public class ParameterTests
{
    [Fact]
    public void Few_arguments_travel_as_they_are()
    {
        var encoder = new RequestParametersEncoder { ParameterCount = 2 };
        encoder.AddParameter(5);
        encoder.AddParameter<string?>(null);

        // 0 for not compressed, the count 2, then for each argument three bytes of length and its
        // MessagePack form. Reading the buffer closes the encoder: it stays the same array and
        // takes no more arguments.
        Assert.Equal([0, 2, 0, 0, 1, 5, 0, 0, 1, 0xC0], encoder.CompressedBuffer);
        Assert.Same(encoder.CompressedBuffer, encoder.CompressedBuffer);
        Assert.Throws<ObjectDisposedException>(() => encoder.AddParameter(6));
    }

    /// <summary>
    /// 57 bytes get 2 of MessagePack header, 3 of length and 1 for the count, 63 in all. One more
    /// makes 64, and the buffer then starts with 1 and the unpacked size.
    /// </summary>
    [Theory]
    [InlineData(57, new byte[] { 0, 1, 0, 0, 59 })]
    [InlineData(58, new byte[] { 1, 0, 0, 64 })]
    public void Arguments_are_compressed_from_64_bytes_on(int length, byte[] start)
    {
        var argument = Enumerable.Range(0, length).Select(i => (byte)i).ToArray();
        var encoder = new RequestParametersEncoder { ParameterCount = 1 };
        encoder.AddParameter(argument);

        Assert.Equal(start, encoder.CompressedBuffer[..start.Length]);
        Assert.Equal(argument, new RequestParametersDecoder(encoder.CompressedBuffer).Required<byte[]>(0));
    }

    [Fact]
    public void An_argument_that_was_not_sent_gives_the_default_or_is_refused_and_an_empty_one_is_empty()
    {
        // No argument follows the first byte, so index 0 is missing.
        var decoder = new RequestParametersDecoder([0]);

        Assert.Equal(7, decoder.GetRequests(0, 7));
        Assert.Throws<WireFormatException>(() => decoder.Required<int>(0));
        Assert.Equal("", new RequestParametersDecoder([0, 1, 0, 0, 1, 0xC0]).Required<string>(0));
    }
}
