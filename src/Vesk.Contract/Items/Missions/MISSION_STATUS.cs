namespace Vesk.Contract;

/// <summary>Accomplish: achieved, the reward still waits. Complete: the reward has been received.</summary>
public enum MISSION_STATUS : short
{
    None = 0,
    Start = 1,
    Accomplish = 50,
    Complete = 100,
}
