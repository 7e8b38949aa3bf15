namespace Vesk.Contract;

/// <summary>A present that waits in the user's present box.</summary>
public partial class PresentItem : PresentItemBase
{
    [Key("box_key")] public Ulid PresentBoxKey { get; set; }
    [Key("mess")] public LanguageStringValue? Message { get; set; }
    [Key("create")] public DateTime CreateTime { get; set; }
    [Key("limit")] public DateTime LimitTime { get; set; }
    [Key("new_flag")] public bool NewFlag { get; set; }
}
