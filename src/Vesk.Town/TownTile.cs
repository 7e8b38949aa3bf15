using System.Numerics;

namespace Vesk.Town;

/// <summary>
/// Everything on a tile. Points are in metres on the ground from its south-west corner, x to the east and y to the north.
/// Streets and areas reach beyond the edge. Houses are complete, also on neighbouring tiles that they partly cover: to draw
/// each once, take those whose centre the tile <see cref="Holds"/>.
/// </summary>
public sealed record TownTile(TileId Id, IReadOnlyList<Ground> Grounds, IReadOnlyList<Street> Streets, IReadOnlyList<Building> Buildings)
{
    /// <summary>Length of the sides in metres on the ground.</summary>
    public float Size { get; } = (float)Id.Size;

    public bool Holds(Vector2 point) => point.X >= 0 && point.Y >= 0 && point.X < Size && point.Y < Size;
}
