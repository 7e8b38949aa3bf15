/*
 * Pins down the text form of stored answers and that it can be read back. Inside a record,
 * numbers, flags, enums and times become quoted strings, while a bare value stays plain JSON.
 */
using Vesk.Api;
using Vesk.Contract;

namespace Vesk.Tests.Api;

public sealed class StoredAnswerTests
{
    [Fact]
    public void Every_value_of_a_stored_record_is_a_text_that_people_can_read()
    {
        var deck = new DeckValue
        {
            DeckKey = Ulid.Parse("01ARZ3NDEKTSV4RRFFQ69G5FAV"),
            DeckType = DECK_TYPE.Game11,
            DeckName = "Ａ\"b",
            CreateTime = new(2030, 1, 2, 3, 4, 5, 678, DateTimeKind.Utc),
            ActiveDeck = true,
            FormationId = 442,
            Players = [new() { PlayerType = DUEL_PLAYER_TYPE.User }, null]
        };
        // The missing player becomes an empty string, the unset PlayerKey 26 zeros, and 678
        // milliseconds the fraction .6780000.
        var text = AnswerText.Write(deck);
        Assert.Equal(
            """
            {"Players":[{"PlayerType":"User","PlayerKey":"00000000000000000000000000"},""],"DeckKey":"01ARZ3NDEKTSV4RRFFQ69G5FAV","DeckType":"Game11","DeckName":"Ａ\"b","CreateTime":"2030-01-02T03:04:05.6780000Z","ActiveDeck":"True","FormationId":"442"}
            """, text);
        // Compares by content, so the empty string has to come back as a null player.
        Assert.Equal(deck, AnswerText.Read<DeckValue>(text));
    }

    [Fact]
    public void A_bare_answer_is_stored_as_it_is()
    {
        Assert.Equal("true", AnswerText.Write(true));
        Assert.True(AnswerText.Read<bool>("true"));
    }
}
