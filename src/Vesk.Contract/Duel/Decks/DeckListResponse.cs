namespace Vesk.Contract;

public partial class DeckListResponse : APIResponse
{
    /// <summary>The newest last.</summary>
    [Key("list")] public DeckValue[]? DeckList { get; set; }
}
