/*
 * Adds a place and points to a user, making one ranking row.
 */
namespace Vesk.Contract;

public partial class UserContributionInfo : UserSimpleInfo
{
    [Key("ranking")] public int Ranking { get; set; }
    [Key("stadium_point")] public int StadiumPoint { get; set; }
}
