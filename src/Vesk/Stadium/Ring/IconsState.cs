namespace Vesk.Stadium;

/// <summary>What the ring of players is doing.</summary>
public enum IconsState
{
    /// <summary>Nothing is due: the ring reacts to the user.</summary>
    Stanby = 0,
    ArrowMoveStart = 2,
    TapMoveStart = 3,
    DragMoveStart = 5,

    /// <summary>Somebody has left, and the gap closes.</summary>
    AlignmentStart = 6,
    NormalAddStart = 7,

    /// <summary>A flag guest arrives.</summary>
    FlagAddStart = 8,

    /// <summary>Everybody gathers and fans out by power.</summary>
    MaxCPSortingStart = 9,

    /// <summary>A film for somebody of class A or above.</summary>
    ClassAEntryStart = 10,

    /// <summary>The film is over: the player stands there, and the ring comes back around him.</summary>
    ClassAEntryEnd = 12,
    Closing = 20,
    Opening = 21,

    /// <summary>A successor takes over the icon of a player who has left.</summary>
    Changing = 22
}
