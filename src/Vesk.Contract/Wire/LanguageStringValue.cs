namespace Vesk.Contract;

/// <summary>A text from the server in all languages.</summary>
public partial class LanguageStringValue
{
    readonly string?[] texts = new string?[(int)LANG_CODE.MAX + 1];

    [Key("ja")] public string? JA { get => this[LANG_CODE.JA]; set => this[LANG_CODE.JA] = value; }
    [Key("en")] public string? EN { get => this[LANG_CODE.EN]; set => this[LANG_CODE.EN] = value; }
    [Key("de")] public string? DE { get => this[LANG_CODE.DE]; set => this[LANG_CODE.DE] = value; }
    [Key("es")] public string? ES { get => this[LANG_CODE.ES]; set => this[LANG_CODE.ES] = value; }
    [Key("fr")] public string? FR { get => this[LANG_CODE.FR]; set => this[LANG_CODE.FR] = value; }
    [Key("it")] public string? IT { get => this[LANG_CODE.IT]; set => this[LANG_CODE.IT] = value; }
    [Key("pt_br")] public string? PT_BR { get => this[LANG_CODE.PT_BR]; set => this[LANG_CODE.PT_BR] = value; }
    [Key("zh_tw")] public string? ZH_TW { get => this[LANG_CODE.ZH_TW]; set => this[LANG_CODE.ZH_TW] = value; }
    [Key("ar")] public string? AR { get => this[LANG_CODE.AR]; set => this[LANG_CODE.AR] = value; }

    /// <summary>The text in one language. An unknown language counts as English; a missing text isn't replaced by another.</summary>
    public string? this[LANG_CODE language]
    {
        get => texts[language is >= 0 and <= LANG_CODE.MAX ? (int)language : (int)LANG_CODE.EN];
        set => texts[(int)language] = value;
    }

    /// <summary>Asks for the text in each language.</summary>
    public static LanguageStringValue Create(Func<LANG_CODE, string?> write)
    {
        var value = new LanguageStringValue();
        for (var language = LANG_CODE.EN; language <= LANG_CODE.MAX; language++) value[language] = write(language);
        return value;
    }

    /// <summary>True when no language has a text.</summary>
    public bool IsEmpty() => Array.TrueForAll(texts, string.IsNullOrEmpty);
}
