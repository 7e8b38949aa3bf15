namespace Vesk.Contract;

/// <summary>An item in the user's bag.</summary>
public partial class ItemDataValue : ItemNumberValue
{
    [Key("new_flag")] public bool NewFlag { get; set; }
}
