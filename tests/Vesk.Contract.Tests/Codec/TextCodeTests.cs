/*
 * Checks the codes that turn bytes, footballers' numbers and Ulids into text and back, at their
 * limits and with input they have to refuse.
 */
namespace Vesk.Contract.Tests.Codec;

public class TextCodeTests
{
    /// <summary>
    /// Five bits make a letter, and the last one is filled up with zero bits: FF is 11111 and
    /// 11100, z and w. Eight bytes need 13 letters.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("00", "00")]
    [InlineData("FF", "zw")]
    [InlineData("0102", "0410")]
    [InlineData("0000000000000001", "0000000000002")]
    public void Bytes_become_letters_and_back(string hex, string text)
    {
        Assert.Equal(text, Base32.Encode(Convert.FromHexString(hex)));
        Assert.Equal(hex, Convert.ToHexString(Base32.Decode(text)));
    }

    [Fact]
    public void A_foreign_letter_is_refused()
    {
        // Base32 takes small letters and Base40 capitals, so each is given the wrong case.
        Assert.Throws<InvalidOperationException>(() => Base32.Decode("Z"));
        Assert.Throws<IndexOutOfRangeException>(() => Base40.ConvertLong("a"));
        Assert.Throws<IndexOutOfRangeException>(() => Base40.ConvertLong("ABCDEFGHIJKLM"));
    }

    /// <summary>
    /// The lowest 13 bits hold no2 and the next 13 no1, hence the limit of 8191: the number in the
    /// first case leaves 1 when divided by 8192. Where null is expected, just the way back is
    /// tested.
    /// </summary>
    [Theory]
    [InlineData("ES2ABO", 2, 1, 5_168_797_258_015_064_065)]
    [InlineData("UZZZZZZ", 8191, 8191, null)]
    [InlineData("A_-/ 9", 0, 0, null)]
    public void A_footballers_number_holds_code_and_numbers(string code, int no1, int no2, long? expected)
    {
        var id = Base40.MakeCodeNum2(code, no1, no2);

        Assert.Equal(expected ?? id, id);
        Assert.Equal((code, no1, no2), Base40.DeconvertCodeNum2(id));
    }

    /// <summary>
    /// An empty code, one letter more than seven, and numbers just outside 0 to 8191.
    /// </summary>
    [Theory]
    [InlineData("", 0, 0)]
    [InlineData("ABCDEFGH", 0, 0)]
    [InlineData("A", 8192, 0)]
    [InlineData("A", 0, -1)]
    public void What_does_not_fit_a_footballers_number_is_refused(string code, int no1, int no2) =>
        Assert.Throws<ArgumentException>(() => Base40.MakeCodeNum2(code, no1, no2));

    /// <summary>
    /// 26 letters of 5 bits are 130, two more than a Ulid has, so the first letter goes up to 7. U
    /// is not in the alphabet. A refused text leaves Ulid.Empty in the out value.
    /// </summary>
    [Theory]
    [InlineData("01ARZ3NDEKTSV4RRFFQ69G5FAV", true)]
    [InlineData("7ZZZZZZZZZZZZZZZZZZZZZZZZZ", true)]
    [InlineData("8ZZZZZZZZZZZZZZZZZZZZZZZZZ", false)]
    [InlineData("01ARZ3NDEKTSV4RRFFQ69G5FAU", false)]
    [InlineData("01ARZ3NDEKTSV4RRFFQ69G5FA", false)]
    [InlineData("", false)]
    public void Only_real_keys_are_read_from_text(string text, bool isKey)
    {
        Assert.Equal(isKey, UlidText.TryParse(text, out var ulid));
        Assert.Equal(isKey ? text : Ulid.Empty.ToString(), ulid.ToString());
    }
}
