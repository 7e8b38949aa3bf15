using System.Numerics;

namespace Vesk.Town.Plan;

/// <summary>Everything to draw on a piece of ground, in paint order.</summary>
sealed class Sheet
{
    public List<Ground> Grounds { get; } = [];

    public List<Street> Streets { get; } = [];

    public List<Building> Buildings { get; } = [];

    /// <summary>Adds the other sheet's content within an area. Whatever lies partly inside is added whole.</summary>
    public void Add(Sheet other, Func<Vector2[], bool> isWanted, Converter<Vector2, Vector2> move)
    {
        foreach (var ground in other.Grounds)
        {
            if (isWanted(ground.Rings[0])) Grounds.Add(ground with { Rings = Array.ConvertAll(ground.Rings, ring => Array.ConvertAll(ring, move)) });
        }
        foreach (var street in other.Streets)
        {
            if (isWanted(street.Line)) Streets.Add(street with { Line = Array.ConvertAll(street.Line, move) });
        }
        foreach (var building in other.Buildings)
        {
            if (isWanted(building.Footprint)) Buildings.Add(building with { Footprint = Array.ConvertAll(building.Footprint, move) });
        }
    }
}
