namespace Vesk.Duel;

public enum CardState
{
    /// <summary>Waits to be dealt.</summary>
    Pooled,

    /// <summary>Lies in its place.</summary>
    Wait,

    Held,

    /// <summary>Glides back to its place. It can be taken again on the way.</summary>
    ToHome,

    /// <summary>Is or was thrown. Its place stays empty for the rest of the round.</summary>
    Thrown,

    /// <summary>On its way out; another card may be dealt into its place.</summary>
    Discarded
}
