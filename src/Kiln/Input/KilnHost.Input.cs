namespace Kiln;

public sealed partial class KilnHost
{
    /// <summary>Where the window and tests put the user's input.</summary>
    public InputQueue Input { get; } = new();
}
