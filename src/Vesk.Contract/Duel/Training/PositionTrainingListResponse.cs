/*
 * Lists positions with their training state, plus the stadium's base motivation and the maximum
 * motivation that apply to the list as a whole.
 */
namespace Vesk.Contract;

public partial class PositionTrainingListResponse : APIResponse
{
    [Key("list")] public PositionTrainingStatusValue[]? StatusList { get; set; }
    [Key("base_motivation")] public int StadiumBaseMotivationCount { get; set; }
    [Key("max_motivation")] public int MaxMotivationCount { get; set; }
}
