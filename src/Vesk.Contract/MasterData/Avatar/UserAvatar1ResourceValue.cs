namespace Vesk.Contract;

/// <summary>What a piece of the avatar looks like on one body. Colours are 0xRRGGBB.</summary>
public partial class UserAvatar1ResourceValue
{
    [Key("icon")] public string? Icon { get; set; }
    [Key("color")] public int ColorCode { get; set; }
    [Key("color2")] public int? ColorCode2 { get; set; }
    [Key("model")] public string? Model { get; set; }
    [Key("tex")] public string? Texture { get; set; }
}
