using System.Text.Json.Serialization;

namespace Vesk.Server;

/// <summary>A line of a user's news.</summary>
sealed class Notice
{
    public Ulid Key { get; set; }
    public DateTime Time { get; set; }
    public NOTIFICATION_TYPE Type { get; set; }
    public LanguageStringValue Text { get; set; } = new();

    /// <summary>The map flies there when the line is tapped.</summary>
    public Ulid? Stadium { get; set; }

    /// <summary>The mission whose reward waits. Once it is taken, the line is not shown any more.</summary>
    public long Mission { get; set; }

    /// <summary>Takes the place of the limit in the text; behind it the line is not shown any more.</summary>
    public DateTime? Until { get; set; }

    /// <summary>Names the text in the game data, if it isn't the one of the type.</summary>
    [JsonIgnore]
    public string? TextId { get; init; }

    /// <summary>The text tells how many minutes are left, not the time.</summary>
    public bool CountsDown { get; set; }
}
