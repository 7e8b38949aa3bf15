namespace Vesk.Server;

static class Languages
{
    /// <summary>English where the language has no text.</summary>
    public static string In(this LanguageStringValue text, LANG_CODE language) => language switch
    {
        LANG_CODE.JA => text.JA,
        LANG_CODE.DE => text.DE,
        LANG_CODE.ES => text.ES,
        LANG_CODE.FR => text.FR,
        LANG_CODE.IT => text.IT,
        LANG_CODE.PT_BR => text.PT_BR,
        LANG_CODE.ZH_TW => text.ZH_TW,
        LANG_CODE.AR => text.AR,
        _ => null,
    } ?? text.EN ?? "";
}
