/*
 * Treats a text as a number in base 40, with each character's position in the map as its digit.
 * MakeCodeNum2 pads a code to seven digits and packs it above two 13-bit numbers;
 * DeconvertCodeNum2 takes the three apart again.
 */
namespace Vesk.Contract;

/// <summary>Encodes short texts as numbers. A footballer's number holds a code of up to seven characters and two 13-bit numbers.</summary>
public static class Base40
{
    const string convertCharMap = " _-/0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";
    const char ZERO_CHAR = ' ';
    /// <summary>
    /// 40 to the power of 12 still fits into 64 bits, 40 to the power of 13 doesn't.
    /// </summary>
    const int MaximumLength = 12;
    const int CodeLength = 7;
    const int NumberBits = 13;
    const int MaximumNumber = (1 << NumberBits) - 1;

    public static ulong ConvertLong(IEnumerable<char> charEnumerable)
    {
        ArgumentNullException.ThrowIfNull(charEnumerable);
        var (value, count) = (0UL, 0);
        foreach (var letter in charEnumerable)
        {
            if (++count > MaximumLength) throw new IndexOutOfRangeException("12文字以上の変換は出来ません");
            var digit = convertCharMap.IndexOf(letter);
            if (digit < 0) throw new IndexOutOfRangeException($"指定文字「{letter}」は変換不可能な文字です");
            // "AB" gives 14 * 40 + 15 = 575.
            value = value * (ulong)convertCharMap.Length + (ulong)digit;
        }

        return value;
    }

    public static string DeconvertLong(ulong id)
    {
        var letters = new char[MaximumLength];
        for (var i = letters.Length - 1; i >= 0; i--)
            (id, letters[i]) = (id / (ulong)convertCharMap.Length, convertCharMap[(int)(id % (ulong)convertCharMap.Length)]);
        // A space is the digit 0, so leading spaces can't be told from unused places and are lost.
        return new string(letters).TrimStart(ZERO_CHAR);
    }

    public static long MakeCodeNum2(string code, int no1, int no2)
    {
        if (string.IsNullOrEmpty(code)) throw new ArgumentException("codeが指定されていません");
        if (code.Length > CodeLength) throw new ArgumentException("codeが長すぎます(7文字まで)");
        CheckNumber(no1, nameof(no1));
        CheckNumber(no2, nameof(no2));
        var value = ConvertLong(code.PadRight(CodeLength, ZERO_CHAR));
        // Seven digits need 38 bits, which with 2 * 13 fill all 64. Codes that start with U or a
        // later letter set the top bit, so the result is negative.
        return (long)(value << 2 * NumberBits) | (long)no1 << NumberBits | (long)no2;
    }

    /// <summary>
    /// The unsigned shift keeps the sign of such negative numbers out of the code.
    /// </summary>
    public static (string Code, int No1, int No2) DeconvertCodeNum2(long id) => (
        DeconvertLong((ulong)id >> 2 * NumberBits).TrimEnd(ZERO_CHAR),
        (int)(id >> NumberBits) & MaximumNumber,
        (int)id & MaximumNumber);

    static void CheckNumber(int number, string name)
    {
        // Both 0 and 8191 are accepted.
        if (number is < 0 or > MaximumNumber) throw new ArgumentException($"{name}は0以上{MaximumNumber}未満です");
    }
}
