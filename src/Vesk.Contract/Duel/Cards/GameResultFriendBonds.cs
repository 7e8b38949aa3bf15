namespace Vesk.Contract;

/// <summary>How the bonds of a player card changed.</summary>
public partial class GameResultFriendBonds
{
    [Key("key")] public Ulid FriendKey { get; set; }
    [Key("b_bonds")] public LevelStatusValue? BeforeBonds { get; set; }
    [Key("a_bonds")] public LevelStatusValue? AfterBonds { get; set; }
}
