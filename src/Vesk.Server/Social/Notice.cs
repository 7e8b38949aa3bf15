using System.Text.Json.Serialization;

namespace Vesk.Server;

/// <summary>A line of a user's news.</summary>
sealed class Notice
{
    public Ulid Key { get; set; }
    public DateTime Time { get; set; }
    public NOTIFICATION_TYPE Type { get; set; }
    public LanguageStringValue Text { get; set; } = new();

    /// <summary>Where the map flies when the line is tapped.</summary>
    public Ulid? Stadium { get; set; }

    /// <summary>The mission whose reward is waiting. Once it is collected, the line disappears.</summary>
    public long Mission { get; set; }

    /// <summary>Replaces the limit placeholder in the text; after this time, the line disappears.</summary>
    public DateTime? Until { get; set; }

    /// <summary>Id of the text in the game data, if not the default for the type.</summary>
    [JsonIgnore]
    public string? TextId { get; init; }

    /// <summary>Whether the text gives the minutes left instead of a time.</summary>
    public bool CountsDown { get; set; }
}
