using System.Numerics;
using static Vesk.Town.Place;

namespace Vesk.Town.Plan;

/// <summary>
/// The street grid: rows of cells, 400 m high, from the equator to the poles. Every 64 rows form a band with just enough columns to keep
/// its cells about 400 m wide. Within a band, distances are in metres east of the date line and north of the equator. The border between
/// two bands is a straight avenue where the streets of both sides end.
/// </summary>
readonly struct Band(int index)
{
    public const int Spacing = 400;
    const int Rows = 64;

    public int Columns { get; } = (int)Math.Round(2 * Math.PI * EarthRadius * Math.Cos((index + 0.5) * Rows * Spacing / EarthRadius) / Spacing);

    public static Band OfRow(int row) => new((int)Math.Floor((double)row / Rows));

    public static bool IsBorder(int row) => row % Rows == 0;

    /// <summary>In radians, like all angles here.</summary>
    public double Longitude(double east) => east * 2 * Math.PI / (Columns * Spacing) - Math.PI;

    public double East(double longitude) => (longitude + Math.PI) / (2 * Math.PI) * Columns * Spacing;

    public int Wrap(int column) => (column % Columns + Columns) % Columns;

    /// <summary>How far a crossing is shifted from its place in a regular grid.</summary>
    public Vector2 Shift(int column, int row)
    {
        column = Wrap(column);
        var (east, north) = new Spot(Longitude((double)column * Spacing), (double)row * Spacing / EarthRadius).Pull;
        var dice = new Dice(CellId.Pack(row, column), purpose: 1);
        return new((float)(220 * east) + dice.Between(-30, 30), IsBorder(row) ? 0 : (float)(220 * north) + dice.Between(-30, 30));
    }
}
