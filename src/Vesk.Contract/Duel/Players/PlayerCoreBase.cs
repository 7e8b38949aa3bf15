namespace Vesk.Contract;

/// <summary>A footballer's character, of which there may be several versions.</summary>
public abstract partial class PlayerCoreBase
{
    [Key("base_id")] public long BaseId { get; set; }
    [Key("names")] public PlayerNameValue? Names { get; set; }
    [Key("short_ns")] public PlayerNameValue? ShortNames { get; set; }
    [Key("gender")] public GENDER_ID Gender { get; set; }
    [Key("nationality")] public int Nationality { get; set; }
}
