namespace Vesk.Contract;

public enum STADIUM_CONTRIBUTION_REWARD_TYPE : int
{
    None = 0,

    /// <summary>The right to name the stadium.</summary>
    NamingRights = 1,
}
