namespace Vesk.Contract;

public partial class DeckPlayerDetailValue : DeckPlayerValue
{
    [Key("max_cp")] public int MaxCp { get; set; }
    [Key("cp")] public int Cp { get; set; }

    /// <summary>0 for the deck owner's own avatar.</summary>
    [Key("master_id")] public long PlayerMasterId { get; set; }

    [Key("level")] public int Level { get; set; }
}
