namespace Vesk.Contract;

/// <summary>A footballer's name in Japanese and English.</summary>
public partial class PlayerNameValue
{
    [Key("ja")] public string? JA { get; set; }
    [Key("en")] public string? EN { get; set; }
}
