namespace Kiln;

public sealed partial class KilnHost
{
    /// <summary>Where the window, and tests, put what the user does.</summary>
    public InputQueue Input { get; } = new();
}
