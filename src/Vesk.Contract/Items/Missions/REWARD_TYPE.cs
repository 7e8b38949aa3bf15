namespace Vesk.Contract;

/// <summary>The numbers are those of PRESENT_TYPE.</summary>
public enum REWARD_TYPE : short
{
    None = 0,
    FriendPlayer = 1,
    Item = 16,
    FreeCoin = 21,
    Emblem = 40,
}
