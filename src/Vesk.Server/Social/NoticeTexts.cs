/*
 * Writes a notice in eight languages at once, from the rows of category Server in
 * texts/texts.json. Write picks the row by notification type, and Fill formats it for each
 * language.
 */
using System.Globalization;

namespace Vesk.Server;

/// <summary>What the server itself writes into the chat.</summary>
sealed class NoticeTexts(GameData data)
{
    readonly Dictionary<string, Row> texts = data.Read<Row[]>("texts/texts.json").Where(row => row.Category == "Server").ToDictionary(row => row.Id);

    /// <param name="arguments">Numbers, names, or texts of the game data, which come in each language.</param>
    public LanguageStringValue Write(NOTIFICATION_TYPE type, object[] arguments)
    {
        // FreeMessage has an id of its own; StadiumLevelUp, for example, reads
        // Notice_StadiumLevelUp. A type without a row throws.
        var text = texts[type == NOTIFICATION_TYPE.FreeMessage ? "Notice_Welcome" : $"Notice_{type}"].Text;
        return new()
        {
            EN = Fill(LANG_CODE.EN),
            JA = Fill(LANG_CODE.JA),
            DE = Fill(LANG_CODE.DE),
            ES = Fill(LANG_CODE.ES),
            FR = Fill(LANG_CODE.FR),
            IT = Fill(LANG_CODE.IT),
            PT_BR = Fill(LANG_CODE.PT_BR),
            ZH_TW = Fill(LANG_CODE.ZH_TW),
        };

        // Template and translated arguments each fall back to English on their own, so a line can
        // mix languages.
        string Fill(LANG_CODE language) => string.Format(
            CultureInfo.InvariantCulture, text.In(language), [.. arguments.Select(argument => argument is LanguageStringValue words ? words.In(language) : argument)]);
    }

    sealed record Row(string Id, string Category, string En, string Fr, string De, string It, string Es, string Pt, string ZhHant, string Ja)
    {
        public LanguageStringValue Text => new() { EN = En, FR = Fr, DE = De, IT = It, ES = Es, PT_BR = Pt, ZH_TW = ZhHant, JA = Ja };
    }
}
