namespace Vesk.Contract;

/// <summary>What a level of friendship with a player takes.</summary>
public partial class FriendBondsLevelValue
{
    [Key("level")] public int Level { get; set; }
    [Key("need")] public int NeedPoint { get; set; }
    [Key("break")] public bool NeedBreakThrough { get; set; }
}
