/*
 * Describes one emblem by key, type, rank, name and time; the name is a LanguageStringValue and
 * may be null.
 */
namespace Vesk.Contract;

/// <summary>A title that the user has won.</summary>
public partial class EmblemValue
{
    [Key("key")] public Ulid EmblemKey { get; set; }
    [Key("type")] public EMBLEM_TYPE Type { get; set; }
    [Key("rank")] public EMBLEM_RANK Rank { get; set; }
    [Key("name")] public LanguageStringValue? Name { get; set; }
    [Key("time")] public DateTime Time { get; set; }
}
