namespace Vesk;

/// <summary>Rules that several sides of a duel share.</summary>
public static class Subroutine
{
    /// <summary>Users have no class of their own, so their level decides.</summary>
    public static ABILITY_ID UserLevelToAbilityID(int level) => level switch
    {
        1 or 2 => ABILITY_ID.D,
        >= 3 and < 10 => ABILITY_ID.B,
        _ => ABILITY_ID.A
    };
}
