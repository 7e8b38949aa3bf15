namespace Vesk.Contract;

/// <summary>The friendship points that a heart gives, by the rank of the player.</summary>
public partial class FriendHeartToBondsPointValue
{
    [Key("rank")] public ABILITY_ID Rank { get; set; }
    [Key("point")] public int Point { get; set; }
}
