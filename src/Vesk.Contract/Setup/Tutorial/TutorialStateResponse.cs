/*
 * Reports how far a user has come in the tutorial.
 */
namespace Vesk.Contract;

public partial class TutorialStateResponse : APIResponse
{
    [Key("status")] public TUTORIAL_STATE Status { get; set; }
}
