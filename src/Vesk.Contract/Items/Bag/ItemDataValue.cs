namespace Vesk.Contract;

/// <summary>An item of the user's bag.</summary>
public partial class ItemDataValue : ItemNumberValue
{
    [Key("new_flag")] public bool NewFlag { get; set; }
}
