namespace Vesk.Town.Tests.Data;

/// <summary>Ids that spell a club's code: seven base-40 digits, then person and card of 13 bits each.</summary>
static class Code
{
    const string Alphabet = " _-/0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    public static long Id(string code, int person = 0, int card = 0) => (Digits(code.PadRight(7)) << 26) + (person << 13) + card;

    public static (string Code, int Person, int Card) Read(long id)
    {
        var code = "";
        for (var rest = id >> 26; rest > 0; rest /= 40) code = Alphabet[(int)(rest % 40)] + code;
        return (code.TrimEnd(), (int)(id >> 13 & 8191), (int)(id & 8191));
    }

    public static long Digits(string code) => code.Aggregate(0L, (value, sign) => value * 40 + Alphabet.IndexOf(sign));
}
