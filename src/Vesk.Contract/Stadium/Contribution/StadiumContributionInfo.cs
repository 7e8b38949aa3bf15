/*
 * Describes one contribution to a stadium by its title, its points and its time.
 */
namespace Vesk.Contract;

public partial class StadiumContributionInfo
{
    [Key("contribution_key")] public Ulid ContributionKey { get; set; }
    [Key("titile")] public LanguageStringValue? Title { get; set; }
    [Key("point")] public int Point { get; set; }
    [Key("time")] public DateTime Time { get; set; }
}
