using System.Globalization;

namespace Vesk.Contract;

/// <summary>The notice of a maintenance period.</summary>
public partial class MaintenanceInfo
{
    const string TimePattern = "yyyy/MM/ddTHH:mm:ss.fffZ";
    static readonly DateTime unread = DateTime.MinValue;
    static readonly DateTime noTime = DateTime.MaxValue;

    DateTime _startTime = unread;
    DateTime _endTime = unread;

    [Key("type")] public MAINTENANCE_TYPE Type { get; set; }
    [Key("description")] public LanguageStringValue? Description { get; set; }
    [Key("start")] public string? Start { get; set; }
    [Key("end")] public string? End { get; set; }

    /// <summary>The start in UTC, or null when the text names no time. The text is read once.</summary>
    public DateTime? StartTime => ReadOnce(Start, ref _startTime);

    /// <summary>The end in UTC, or null when the text names no time. The text is read once.</summary>
    public DateTime? EndTime => ReadOnce(End, ref _endTime);

    static DateTime? ReadOnce(string? text, ref DateTime cache)
    {
        if (cache == unread) cache = Parse(text) ?? noTime;
        return cache == noTime ? null : cache;
    }

    static DateTime? Parse(string? text) =>
        DateTime.TryParseExact(
            text,
            TimePattern,
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var time)
            ? time
            : null;
}
