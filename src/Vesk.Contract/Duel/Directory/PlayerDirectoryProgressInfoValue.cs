namespace Vesk.Contract;

/// <summary>A page of the player directory: a set of players to capture, and how many have been.</summary>
public partial class PlayerDirectoryProgressInfoValue
{
    [Key("id")] public int DirectoryId { get; set; }
    [Key("sort")] public int SortNo { get; set; }
    [Key("name")] public LanguageStringValue? Name { get; set; }
    [Key("banner")] public string? Banner { get; set; }
    [Key("progress")] public int Progress { get; set; }
    [Key("max_progress")] public int MaxProgress { get; set; }
    [Key("status")] public PLAYER_DIRECTORY_STATUS Status { get; set; }
}
