/*
 * Creates the host's UI system and runs its input, layout and shutdown in their frame phases.
 */
namespace Kiln;

public sealed partial class KilnHost
{
    internal UiSystem Ui { get; } = new();

    partial void JoinInterface()
    {
        Systems.Add(FramePhase.Input, Ui.TakeInput);
        Systems.Add(FramePhase.Layout, Ui.Arrange);
        Systems.Add(FramePhase.Shutdown, Ui.Shutdown);
    }
}
