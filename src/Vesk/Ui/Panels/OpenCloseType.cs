namespace Vesk;

/// <summary>What a panel's animation does.</summary>
[Flags]
public enum OpenCloseType
{
    Fade = 1,
    Scale = 2,
    Move = 4
}

public enum UIState
{
    Closed = 0,
    Opening = 1,

    /// <summary>Open and at rest.</summary>
    Idle = 2,
    Closing = 3
}
