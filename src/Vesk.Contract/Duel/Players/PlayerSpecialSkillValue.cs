namespace Vesk.Contract;

public partial class PlayerSpecialSkillValue
{
    [Key("type")] public POWER_TYPE Type { get; set; }

    /// <summary>The skill's base id shifted left by 8 bits, with the colour in the low byte; 0 is no skill.</summary>
    [Key("id")] public int Id { get; set; }
}
