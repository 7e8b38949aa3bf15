/*
 * Reads the installed text table at the first request, keeps the rows of one category by id, and
 * picks the column for the current language at each call.
 */
using Kiln;
using Vesk.Town;

namespace Vesk;

/// <summary>The few texts of the overlays: they are shown before the game has its text tables.</summary>
static class OverlayTexts
{
    static readonly Lazy<Dictionary<string, Row>> rows = new(() =>
        GameData.Installed.Read<Row[]>("texts/texts.json").Where(row => row.Category == "Game").ToDictionary(row => row.Id));

    public static string Get(string id) => rows.Value.TryGetValue(id, out var row) ? row.In(Fonts.Language) : "";

    sealed record Row(string Id, string Category, string En, string Fr, string De, string It, string Es, string Pt, string ZhHant, string Ja)
    {
        /// <summary>
        /// Only what precedes the first hyphen counts, so pt-BR gives Pt; languages without a case
        /// give En.
        /// </summary>
        public string In(string language) => language.Split('-')[0] switch
        {
            "fr" => Fr,
            "de" => De,
            "it" => It,
            "es" => Es,
            "pt" => Pt,
            "zh" => ZhHant,
            "ja" => Ja,
            _ => En
        };
    }
}
