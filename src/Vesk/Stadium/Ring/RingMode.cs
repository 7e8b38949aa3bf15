namespace Vesk.Stadium;

/// <summary>What the visit allows the ring of players. Nobody opens or closes the ring: it follows this.</summary>
public enum RingMode
{
    /// <summary>No icon is seen: minimised, nothing known yet, a revenge, away at a duel.</summary>
    Shut,

    /// <summary>Who stands there stays where he is.</summary>
    Still,

    Open
}
