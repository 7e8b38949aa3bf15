namespace Vesk.Contract;

/// <summary>One concrete version of a character: its master row, look, position and foot.</summary>
public abstract partial class PlayerBase : PlayerCoreBase
{
    [Key("master_id")] public long MasterId { get; set; }
    [Key("avatar")] public AvatarValue? Avatar { get; set; }
    [Key("pos")] public POSITION_ID Position { get; set; }
    [Key("pos_role")] public POSITION_ROLE_ID PositionRole { get; set; }
    [Key("dominant")] public DOMINANT_ID Dominant { get; set; }
}
