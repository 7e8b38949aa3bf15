namespace Vesk.Stadium;

/// <summary>What the visit allows the ring of players to do. The ring opens and closes by itself, accordingly.</summary>
public enum RingMode
{
    /// <summary>No icons are shown: minimised, nothing known yet, a revenge, or away at a duel.</summary>
    Shut,

    /// <summary>Everybody stays where they are.</summary>
    Still,

    Open
}
