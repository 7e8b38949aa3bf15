using Vesk.Town.Plan;

namespace Vesk.Town;

/// <summary>A free block on which a stadium stands. Its id says where, so it never changes and can be stored.</summary>
public sealed record Plaza(ulong Id, Place Place)
{
    /// <summary>The football area that it belongs to, as an id of the master table.</summary>
    public int Area => FootballArea.At(Place);

    /// <summary>A number from which everything else about the stadium may be drawn.</summary>
    public ulong Seed => Dice.Scramble(Id);
}
