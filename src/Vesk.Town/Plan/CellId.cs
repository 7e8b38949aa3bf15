namespace Vesk.Town.Plan;

/// <summary>The place of a cell in the street grid. As one number it is the id of the cell's plaza.</summary>
readonly record struct CellId(int Row, int Column)
{
    public ulong Number => Pack(Row, Column);

    public static CellId Of(ulong number) => new((int)(number >> 32), (int)number);

    public static ulong Pack(int row, int column) => (ulong)(uint)row << 32 | (uint)column;
}
