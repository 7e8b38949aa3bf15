namespace Vesk.Contract;

/// <summary>The requirements for a level of friendship with a player.</summary>
public partial class FriendBondsLevelValue
{
    [Key("level")] public int Level { get; set; }
    [Key("need")] public int NeedPoint { get; set; }
    [Key("break")] public bool NeedBreakThrough { get; set; }
}
