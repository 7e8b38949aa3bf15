namespace Vesk.Contract;

/// <summary>What a user has collected of one character, whichever of its cards they hold.</summary>
public partial class FriendBasePlayer
{
    [Key("base_id")] public long BaseId { get; set; }
    [Key("heart")] public int Heart { get; set; }
    [Key("can_relation")] public bool CanRelation { get; set; }
    [Key("new_flag")] public bool NewFlag { get; set; }
}
