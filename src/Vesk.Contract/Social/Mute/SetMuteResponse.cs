/*
 * Reports a mute state as a flag beside the call's outcome.
 */
namespace Vesk.Contract;

public partial class SetMuteResponse : APIResponse
{
    [Key("is_mute")] public bool IsMute { get; set; }
}
