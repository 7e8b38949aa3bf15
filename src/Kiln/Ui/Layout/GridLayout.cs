/*
 * Arranges children in a grid by working out columns and rows, fitting to the space they need,
 * then placing the block by its alignment.
 */
using System.Numerics;

namespace Kiln;

/// <summary>Equally sized children in rows, from left to right and from top to bottom.</summary>
public sealed class GridLayout : LayoutGroup
{
    Vector2 cellSize = new(100);
    Vector2 spacing;
    int columns;

    public Vector2 CellSize
    {
        get => cellSize;
        set => Set(ref cellSize, value);
    }

    public Vector2 Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>0 takes as many as fit.</summary>
    public int Columns
    {
        get => columns;
        set => Set(ref columns, value);
    }

    private protected override void Arrange()
    {
        var children = TakeChildren();
        var step = cellSize + spacing;
        // The last column needs no spacing after it, so one spacing is added to the room: 320 wide
        // with cells of 100 and spacing 10 gives 330 / 110 = 3. The 0.01 absorbs rounding errors.
        var across = columns > 0 ? columns : Math.Max(1, (int)((Inner.X + spacing.X + 0.01f) / step.X));
        var used = Math.Min(across, Math.Max(1, children.Count));
        // Rounds up: 5 children in 3 columns take 2 rows.
        var lines = (children.Count + across - 1) / across;
        var needed = children.Count == 0 ? Vector2.Zero : new Vector2(used, lines) * step - spacing;
        Fit(needed);
        // Rows count downwards, so the vertical alignment is flipped: 1 leaves no gap at the top.
        var first = (Inner - needed) * new Vector2(Alignment.X, 1 - Alignment.Y);
        for (var i = 0; i < children.Count; i++) Place(children[i], first + new Vector2(i % across, i / across) * step, cellSize);
    }
}
