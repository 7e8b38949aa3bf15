namespace Vesk.Contract;

/// <summary>Accomplish: achieved, but the reward hasn't been collected. Complete: the reward has been received.</summary>
public enum MISSION_STATUS : short
{
    None = 0,
    Start = 1,
    Accomplish = 50,
    Complete = 100,
}
