using System.Numerics;

namespace Vesk;

/// <summary>
/// Shows any number of entries with a few cells: a cell that leaves at one end returns at the other with another entry. Make it with
/// <see cref="Ui.InfiniteList{T}"/>, then call <see cref="Init"/> for other entries and <see cref="Refresh()"/> for changed ones.
/// </summary>
public sealed class InfiniteScroll : Component
{
    /// <summary>How many lines must leave before the first of them is reused, so that a trembling list leaves its cells alone.</summary>
    const int Band = 2;

    Actor[] cells = [];
    Vector2? cellSize;

    public required DraggableScrollView View { get; init; }
    public required Mold ItemPrototype { get; init; }

    /// <summary>Called for each cell that gets an entry, with its index.</summary>
    public required Action<int, Actor> OnUpdateItem { get; init; }

    /// <summary>Before the first and after the last line.</summary>
    public float Padding { get; init; }

    public float Spacing { get; init; }

    /// <summary>Entries side by side in a line.</summary>
    public int Columns { get; init; } = 1;

    /// <summary>The number of entries.</summary>
    public int Max { get; private set; }

    /// <summary>The entry in the first cell.</summary>
    public int CurrentItemNo { get; private set; }

    /// <summary>The cells that show something, in order.</summary>
    public IEnumerable<Actor> ItemList => Enumerable.Range(CurrentItemNo, cells.Length).Select(CellOf).Where(cell => cell.ActiveSelf);

    /// <summary>From one line to the next.</summary>
    public float ItemScale => Along(CellSize) + Spacing;

    /// <summary>Starts over with other entries.</summary>
    public void Init(int max)
    {
        CurrentItemNo = 0;
        View.Stop();
        View.Content.AnchoredPosition = Vector2.Zero;
        Refresh(max);
    }

    /// <summary>Refills the cells without moving the list.</summary>
    public void Refresh() => Refresh(Max);

    /// <summary>The same for more or fewer entries than before.</summary>
    public void Refresh(int max)
    {
        Max = Math.Max(0, max);
        var length = LinesOf(Max) * ItemScale + MathF.Max(0, 2 * Padding - Spacing);
        var isShorter = length < Along(View.Content.Size);
        if (View.IsHorizontal) View.Content.Width = length;
        else View.Content.Height = length;
        if (isShorter) StayInside(length);
        MakeCells();
        CurrentItemNo = FirstItem();
        for (var i = 0; i < cells.Length; i++) Show(CurrentItemNo + i);
    }

    /// <summary>After the scroll view has moved in this frame.</summary>
    protected override void LateUpdate()
    {
        if (cells.Length < CellsNeeded)
        {
            Refresh();
            return;
        }
        var (before, first) = (CurrentItemNo, FirstItem());
        if (first == before) return;
        CurrentItemNo = first;
        for (var i = first; i < first + cells.Length; i++)
            if (i < before || i >= before + cells.Length) Show(i);
    }

    /// <summary>If the last entries disappear while the user looks at them, shows the new end, not the void beyond it.</summary>
    void StayInside(float length)
    {
        var place = View.Content.AnchoredPosition;
        var (passed, last) = (View.IsHorizontal ? -place.X : place.Y, MathF.Max(0, length - Along(View.Rect.Size)));
        if (passed <= last) return;
        View.Stop();
        View.Content.AnchoredPosition = View.IsHorizontal ? place with { X = -last } : place with { Y = last };
    }

    /// <summary>None until the list is on a screen.</summary>
    int CellsNeeded
    {
        get
        {
            var room = Actor.Scene == null ? 0 : Along(View.Rect.Size);
            return room <= 0 ? 0 : Math.Min((int)MathF.Ceiling(room / ItemScale) + 1 + Band, LinesOf(Max)) * Columns;
        }
    }

    void MakeCells()
    {
        var made = cells.Length;
        if (made >= CellsNeeded) return;
        Array.Resize(ref cells, CellsNeeded);
        for (var i = made; i < cells.Length; i++)
        {
            cells[i] = ItemPrototype.Instantiate(View.Content.Actor);
            cells[i].Name = i.ToString();
        }
    }

    /// <summary>The size of a cell, measured once.</summary>
    Vector2 CellSize
    {
        get
        {
            if (cellSize is { } known) return known;
            LayoutPart.ArrangeNow(ItemPrototype.Specimen);
            cellSize = ItemPrototype.Specimen.Rect.Size;
            return cellSize.Value;
        }
    }

    int FirstItem()
    {
        // A line has left when the next one is no further away than the spacing.
        var passed = ((View.IsHorizontal ? -View.Content.AnchoredPosition.X : View.Content.AnchoredPosition.Y) - Padding + Spacing) / ItemScale;
        var line = CurrentItemNo / Columns;
        if (passed > line + Band) line = (int)MathF.Ceiling(passed) - Band;
        else if (passed < line) line = (int)MathF.Floor(passed);
        return Math.Clamp(line, 0, Math.Max(0, LinesOf(Max) - cells.Length / Columns)) * Columns;
    }

    void Show(int index)
    {
        var cell = CellOf(index);
        Place(cell.Rect, index / Columns, index % Columns);
        cell.ActiveSelf = index < Max;
        if (cell.ActiveSelf) OnUpdateItem(index, cell);
    }

    void Place(RectTransform cell, int line, int column)
    {
        var along = Padding + line * ItemScale;
        var across = (column - (Columns - 1) / 2f) * (Across(CellSize) + Spacing);
        var size = cell.Size;
        if (View.IsHorizontal)
        {
            cell.Anchor = Corner.Left;
            cell.AnchoredPosition = new(along + size.X * cell.Pivot.X, -across);
        }
        else
        {
            cell.Anchor = Corner.Top;
            cell.AnchoredPosition = new(across, -along - size.Y * (1 - cell.Pivot.Y));
        }
    }

    Actor CellOf(int index) => cells[index % cells.Length];

    int LinesOf(int entries) => (entries + Columns - 1) / Columns;

    float Along(Vector2 size) => View.IsHorizontal ? size.X : size.Y;

    float Across(Vector2 size) => View.IsHorizontal ? size.Y : size.X;
}
