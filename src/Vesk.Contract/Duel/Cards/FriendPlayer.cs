/*
 * Holds a card's identity, bonds and special skills. FriendPlayerDetail inherits these properties,
 * so a key added here must differ from the keys there.
 */
namespace Vesk.Contract;

/// <summary>One of a user's player cards.</summary>
public partial class FriendPlayer
{
    [Key("friend_key")] public Ulid FriendKey { get; set; }
    [Key("master_id")] public long MasterId { get; set; }
    [Key("bonds")] public int BondsLevel { get; set; }
    [Key("bonds_point")] public int BondsPoint { get; set; }
    [Key("max_cp")] public int MaxCp { get; set; }
    [Key("cp")] public int Cp { get; set; }
    [Key("sp_skills")] public PlayerSpecialSkillValue[]? SpecialSkills { get; set; }
}
