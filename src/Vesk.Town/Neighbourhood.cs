namespace Vesk.Town;

/// <summary>What a part of town looks like.</summary>
public enum Neighbourhood
{
    /// <summary>Few houses in large gardens.</summary>
    Villas,
    OldTown,
    Towers,

    /// <summary>Along some stretches of the river.</summary>
    Harbour
}
