/*
 * Answers with the missions of one type; the type is sent here, not on the entries.
 */
namespace Vesk.Contract;

public partial class MissionProgressListResponse : APIResponse
{
    [Key("type")] public MISSION_TYPE Type { get; set; }
    [Key("list")] public MissionProgressValue[]? MissionList { get; set; }
}
