using System.Globalization;

namespace Vesk.Server;

/// <summary>The texts that the server itself writes.</summary>
sealed class ServerTexts(GameData data)
{
    readonly Dictionary<string, LanguageStringValue> texts =
        data.Read<Row[]>("texts/texts.json").Where(row => row.Category == "Server").ToDictionary(row => row.Id, row => row.Text);

    /// <summary>Ids that start with this, in alphabetical order.</summary>
    public IReadOnlyList<string> Starting(string with) => [.. texts.Keys.Where(id => id.StartsWith(with, StringComparison.Ordinal)).Order(StringComparer.Ordinal)];

    /// <param name="arguments">Numbers, names, dates, or texts from the game data, which are translated.</param>
    public string Write(string id, LANG_CODE language, params object[] arguments) => string.Format(
        CultureInfo.InvariantCulture,
        texts[id].In(language),
        [
            .. arguments.Select(argument => argument switch
            {
                LanguageStringValue words => words.In(language),
                DateTime day => day.ToString("M", Languages.Culture(language.Name())),
                _ => argument,
            }),
        ]);

    /// <inheritdoc cref="Write(string, LANG_CODE, object[])"/>
    public LanguageStringValue Write(string id, params object[] arguments) => new()
    {
        EN = Write(id, LANG_CODE.EN, arguments),
        JA = Write(id, LANG_CODE.JA, arguments),
        DE = Write(id, LANG_CODE.DE, arguments),
        ES = Write(id, LANG_CODE.ES, arguments),
        FR = Write(id, LANG_CODE.FR, arguments),
        IT = Write(id, LANG_CODE.IT, arguments),
        PT_BR = Write(id, LANG_CODE.PT_BR, arguments),
        ZH_TW = Write(id, LANG_CODE.ZH_TW, arguments),
    };

    sealed record Row(string Id, string Category, string En, string Fr, string De, string It, string Es, string Pt, string ZhHant, string Ja)
    {
        public LanguageStringValue Text => new() { EN = En, FR = Fr, DE = De, IT = It, ES = Es, PT_BR = Pt, ZH_TW = ZhHant, JA = Ja };
    }
}
