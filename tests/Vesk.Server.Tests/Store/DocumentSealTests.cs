/*
 * Checks that DocumentSeal gives back a document unchanged or not at all once its seal is damaged,
 * and that it leaves unsealed documents as they are.
 */
using System.Text;

namespace Vesk.Server.Tests.Store;

public class DocumentSealTests
{
    [Theory]
    [InlineData("""{"Coins":5}""")]
    [InlineData("{}")]
    public void Whatever_bit_turns_in_a_seal_it_guards_its_document(string document)
    {
        var whole = DocumentSeal.Add("Purse", "one", Encoding.UTF8.GetBytes(document));
        // Starts at the document's closing brace and goes on through the whole seal.
        for (var bit = 8 * (document.Length - 1); bit < 8 * whole.Length; bit++)
        {
            var damaged = whole.ToArray();
            damaged[bit / 8] ^= (byte)(1 << (bit % 8));
            // Null passes as well: a damaged seal may refuse its document, but must not alter it.
            Assert.Equal(document, Remove(damaged) ?? document);

            // Somebody else's, or another number in it.
            Assert.Null(DocumentSeal.Remove(new("Purse", "two", damaged)));
            // Turns the 5 into a 4. In {} this place is the opening brace, so there is no content
            // to change.
            if (document.Length > 2)
            {
                damaged[document.Length - 2] ^= 1;
                Assert.Null(Remove(damaged));
            }
        }
    }

    /// <summary>The first versions had no seals. What they wrote may end like one.</summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("""{"Ticket":"5f7fd288"}""")]
    [InlineData("""{"Total":"5f7fd288"}""")]
    [InlineData("""{"Team":"5f7fd288"}""")]
    public void A_document_without_a_seal_is_read_as_it_is(string document) => Assert.Equal(document, Remove(Encoding.UTF8.GetBytes(document)));

    static string? Remove(byte[] body) => DocumentSeal.Remove(new("Purse", "one", body)) is { } document ? Encoding.UTF8.GetString(document) : null;
}
