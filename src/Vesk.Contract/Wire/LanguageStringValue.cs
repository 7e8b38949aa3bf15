namespace Vesk.Contract;

/// <summary>A text from the server in nine languages.</summary>
public partial class LanguageStringValue
{
    [Key("ja")] public string? JA { get; set; }
    [Key("en")] public string? EN { get; set; }
    [Key("de")] public string? DE { get; set; }
    [Key("es")] public string? ES { get; set; }
    [Key("fr")] public string? FR { get; set; }
    [Key("it")] public string? IT { get; set; }
    [Key("pt_br")] public string? PT_BR { get; set; }
    [Key("zh_tw")] public string? ZH_TW { get; set; }
    [Key("ar")] public string? AR { get; set; }

    /// <summary>True when no language has a text.</summary>
    public bool IsEmpty() =>
        string.IsNullOrEmpty(JA) && string.IsNullOrEmpty(EN) && string.IsNullOrEmpty(DE)
        && string.IsNullOrEmpty(ES) && string.IsNullOrEmpty(FR) && string.IsNullOrEmpty(IT)
        && string.IsNullOrEmpty(PT_BR) && string.IsNullOrEmpty(ZH_TW) && string.IsNullOrEmpty(AR);
}
