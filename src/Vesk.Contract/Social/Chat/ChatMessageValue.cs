namespace Vesk.Contract;

/// <summary>A line in the first chat format, which no operation uses any more.</summary>
public partial class ChatMessageValue
{
    [Key("user")] public Ulid UserKey { get; set; }
    [Key("message")] public Ulid MessageKey { get; set; }
    [Key("lat")] public double Latitude { get; set; }
    [Key("lon")] public double Longidute { get; set; }
    [Key("mess")] public string? Message { get; set; }
    [Key("created")] public DateTime CreateTime { get; set; }
}
