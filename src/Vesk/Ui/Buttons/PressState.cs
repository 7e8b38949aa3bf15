namespace Vesk;

/// <summary>What a button that counts is doing.</summary>
public enum PressState
{
    None = 0,
    PressDetect = 1,
    Pressing = 2,
    LongPressing = 3
}
