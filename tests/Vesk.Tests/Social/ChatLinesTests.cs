/*
 * Checks how lines the user has sent are merged with the answers of the server, and how muted
 * authors are left out. Lines are made from a minute, which gives both their key and their text,
 * so that Show can put a whole list into a short string.
 */
using Vesk.Contract;
using Vesk.Social;

namespace Vesk.Tests.Social;

public sealed class ChatLinesTests
{
    static readonly UserSimpleInfo tomo = new() { Key = Ulid.NewUlid() }, rin = new() { Key = Ulid.NewUlid() };

    /// <summary>The numbers are the minutes in which lines were written.</summary>
    [Theory]
    [InlineData("sent before any answer", new int[0], 5, "5")]
    [InlineData("newer than the answer", new[] { 1, 3 }, 5, "1 3 5")]
    [InlineData("the answer has it", new[] { 1, 3, 5 }, 5, "1 3 5")]
    [InlineData("the answer is newer, but knows nothing of it", new[] { 1, 3, 7 }, 5, "1 3 7")]
    public void A_sent_line_stands_at_the_end_until_an_answer_has_caught_up(string situation, int[] answer, int sent, string expected)
    {
        var lines = new ChatLines(0);
        lines.Add(Line(sent, rin));
        // The line of the sent minute has the same author and key as the one added before. With 1
        // 3 5 it must not appear twice, and with 1 3 7 the answer is past 5 and the sent line
        // goes.
        lines.Hear(answer.Select(minute => Line(minute, minute == sent ? rin : tomo)));
        Assert.True(expected == Show(lines), situation);
    }

    [Fact]
    public void Whoever_is_muted_is_gone_and_comes_back_with_all_that_he_said()
    {
        var lines = new ChatLines(0);
        lines.Hear([Line(1, tomo), Line(2, rin), Line(3, tomo)]);
        Assert.Equal("2", Show(lines, tomo.Key));
        Assert.Equal("1 2 3", Show(lines));
    }

    static string Show(ChatLines lines, params Ulid[] mutes) => string.Join(' ', lines.Shown([.. mutes]).Select(line => line.Text));

    /// <summary>
    /// Everything but the minute is fixed, so equal minutes give equal keys and later minutes give
    /// greater ones.
    /// </summary>
    static ChatLine Line(int minute, UserBase author) =>
        new(Ulid.NewUlid(new DateTimeOffset(2026, 5, 1, 20, minute, 0, TimeSpan.Zero), new byte[10]), author, minute.ToString());
}
