namespace Vesk.Contract;

public partial class UserChangeNameResponse : APIResponse
{
    /// <summary>The name as asked for.</summary>
    [Key("name")] public string? Name { get; set; }

    /// <summary>The name as it will be stored.</summary>
    [Key("filtered")] public string? FilteredName { get; set; }

    [Key("need_item")] public ItemNumberValue? NeedItem { get; set; }
}
