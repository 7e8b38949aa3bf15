using System.Numerics;

namespace Vesk;

/// <summary>
/// Lays out the content of a list in sections: headers have a line of their own, cells stand side by side below them. Add the entries
/// in order, then call <see cref="CalcLayout"/>, and again after a change.
/// </summary>
public sealed class OriginalLayoutGroup : Component
{
    readonly List<CellInfo> cellInfos = [];
    readonly List<Vector2> headerAnchoredPoss = [];
    bool isWaiting;

    /// <summary>The corner where it starts; see <see cref="Corner"/>.</summary>
    public Vector2 StartCorner { get; init; } = Corner.TopLeft;

    /// <summary>Lines stand side by side.</summary>
    public bool IsHorizontal { get; init; }

    /// <summary>Starts a new line when one is full. Otherwise there is only one.</summary>
    public bool Wrapping { get; set; } = true;

    public bool LineOneCell { get; set; }

    /// <summary>The room for a cell, which keeps its own size within it.</summary>
    public Vector2 CellSize { get; set; }

    /// <summary>Makes cells or headers as wide or high as the content.</summary>
    public bool CellAutoSizeWidth { get; set; }
    public bool CellAutoSizeHeight { get; set; }
    public bool HeaderAutoSizeWidth { get; set; }
    public bool HeaderAutoSizeHeight { get; set; }

    public void Add(Component entry, bool header = false) => Add(entry.Actor, header);

    /// <summary>An entry without a parent becomes a child of the content.</summary>
    public void Add(Actor entry, bool header = false)
    {
        if (entry.Parent == null) entry.SetParent(Actor);
        cellInfos.Add(new(entry.Rect, header));
    }

    /// <summary>False if it isn't there.</summary>
    public bool Remove(Actor entry) => cellInfos.RemoveAll(info => info.Rect.Actor == entry) > 0;

    /// <summary>Forgets the entries; their objects remain the caller's business.</summary>
    public void Clear() => cellInfos.Clear();

    /// <summary>Lays out the entries, or waits until it has a size on a screen.</summary>
    public void CalcLayout()
    {
        cellInfos.RemoveAll(info => info.Rect.Actor.IsDestroyed);
        headerAnchoredPoss.Clear();
        var room = Rect.Size;
        isWaiting = Across(room) <= 0;
        if (isWaiting) return;
        var cell = Fill(CellSize, room, CellAutoSizeWidth, CellAutoSizeHeight);
        var perLine = LineOneCell ? 1 : Math.Max(1, (int)(Across(room) / MathF.Max(1, Across(cell)) + 0.001f));
        var margin = Wrapping ? (Across(room) - Across(cell) * perLine) / 2 : 0;

        var (across, along, thickness, count) = (margin, 0f, 0f, 0);
        foreach (var (rect, isHeader) in cellInfos)
        {
            if (Wrapping && count > 0 && (isHeader || count >= perLine)) (across, along, thickness, count) = (margin, along + thickness, 0, 0);
            var slot = isHeader ? Fill(rect.Size, room, HeaderAutoSizeWidth, HeaderAutoSizeHeight) : cell;
            rect.Size = isHeader ? slot : Fill(rect.Size, room, CellAutoSizeWidth, CellAutoSizeHeight);
            Place(rect, slot, Make(isHeader && Wrapping ? 0 : across, along));
            if (isHeader) headerAnchoredPoss.Add(rect.AnchoredPosition + rect.Size * new Vector2(-rect.Pivot.X, 1 - rect.Pivot.Y));
            // The first entry of a line sets its thickness.
            if (count == 0) thickness = Along(slot);
            across += Across(slot);
            count = isHeader && Wrapping ? perLine : count + 1;
        }
        SetLength(along + thickness);
    }

    /// <summary>The scroll position that puts a header first, for <see cref="ScrollView.VerticalPosition"/> or the horizontal one.</summary>
    public float GetHeaderNormalizePosition(int headerNum)
    {
        if (headerNum >= headerAnchoredPoss.Count) return 0;
        var hidden = Along(Rect.Size) - Along(Actor.Parent!.Rect.Size);
        var share = hidden > 0 ? Math.Clamp(MathF.Abs(Along(headerAnchoredPoss[headerNum])) / hidden, 0, 1) : 0;
        return IsHorizontal ? share : 1 - share;
    }

    protected override void LateUpdate()
    {
        if (isWaiting) CalcLayout();
    }

    /// <param name="way">From the starting corner into the content.</param>
    void Place(RectTransform rect, Vector2 slot, Vector2 way)
    {
        rect.Anchor = StartCorner;
        var left = StartCorner.X == 0 ? way.X : -way.X - slot.X;
        var top = StartCorner.Y == 1 ? -way.Y : way.Y + slot.Y;
        rect.AnchoredPosition = new(left + slot.X * rect.Pivot.X, top - slot.Y * (1 - rect.Pivot.Y));
    }

    /// <summary>Content that stretches along the list keeps its size.</summary>
    void SetLength(float length)
    {
        if (IsHorizontal && Rect.AnchorMin.X == Rect.AnchorMax.X) Rect.Width = length;
        if (!IsHorizontal && Rect.AnchorMin.Y == Rect.AnchorMax.Y) Rect.Height = length;
    }

    static Vector2 Fill(Vector2 size, Vector2 room, bool width, bool height) => new(width ? room.X : size.X, height ? room.Y : size.Y);

    float Along(Vector2 size) => IsHorizontal ? size.X : size.Y;

    float Across(Vector2 size) => IsHorizontal ? size.Y : size.X;

    Vector2 Make(float across, float along) => IsHorizontal ? new(along, across) : new(across, along);

    readonly record struct CellInfo(RectTransform Rect, bool IsHeader);
}
