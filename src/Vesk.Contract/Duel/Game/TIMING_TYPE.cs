namespace Vesk.Contract;

/// <summary>How well a thrown card was timed.</summary>
public enum TIMING_TYPE : int
{
    TimeOver = 0,
    Bad = 1,
    Good = 2,
    Great = 3,
    Excellent = 4,
    Perfect = 5,
}
