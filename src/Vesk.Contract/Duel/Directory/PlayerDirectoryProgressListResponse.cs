/*
 * Lists directory pages by their progress alone; the player entries travel in
 * PlayerDirectoryProgressInfoResponse.
 */
namespace Vesk.Contract;

public partial class PlayerDirectoryProgressListResponse : APIResponse
{
    [Key("list")] public PlayerDirectoryProgressInfoValue[]? ProgressList { get; set; }
}
