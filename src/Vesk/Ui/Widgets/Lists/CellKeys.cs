using System.Numerics;

namespace Vesk;

/// <summary>Chooses among the entries of a list by arrow and page keys; space presses the marked one. Up from the first line leaves the list.</summary>
public sealed class CellKeys : Component
{
    const float ScrollSeconds = 0.12f;

    int marked = -1;
    Tween? way;

    public required InfiniteScroll List { get; init; }
    public required Image Mark { get; init; }

    /// <summary>An entry is marked, so the arrow keys are the list's.</summary>
    public bool IsActive => marked >= 0 && marked < List.Max;

    protected override void Update()
    {
        if (List.Max == 0 || !List.View.Rect.IsInReach()) return;
        if (IsActive && Input.WasPressed(Key.Space)) Press();
        else if (Step is var step and not 0) Go(step);
        else if (Input.WasPressed(Key.Home)) Go(-List.Max);
        else if (Input.WasPressed(Key.End)) Go(List.Max);
    }

    /// <summary>After the list has given its cells their entries.</summary>
    protected override void LateUpdate()
    {
        var cell = IsActive ? List.ItemList.ElementAtOrDefault(marked - List.CurrentItemNo) : null;
        if (Mark.Actor.ActiveSelf != (cell != null)) Mark.Actor.ActiveSelf = cell != null;
        if (cell == null || Mark.Rect.AnchoredPosition == cell.Rect.AnchoredPosition && Mark.Actor.SiblingIndex == List.View.Content.Actor.Children.Count - 1) return;
        Mark.Rect.Anchor = cell.Rect.AnchorMin;
        (Mark.Rect.SizeDelta, Mark.Rect.AnchoredPosition) = (cell.Rect.Size, cell.Rect.AnchoredPosition);
        // Cells that were made later would lie over it.
        Mark.Actor.SiblingIndex = List.View.Content.Actor.Children.Count - 1;
    }

    /// <summary>In entries. Only up and down lead into the list.</summary>
    int Step
    {
        get
        {
            var lines = Pressed(Key.Down) - Pressed(Key.Up) + (Pressed(Key.PageDown) - Pressed(Key.PageUp)) * Math.Max(1, (int)(List.View.Rect.Height / List.ItemScale));
            return lines * List.Columns + (IsActive ? Pressed(Key.Right) - Pressed(Key.Left) : 0);
        }
    }

    static int Pressed(Key key) => Input.WasPressed(key) ? 1 : 0;

    void Go(int step)
    {
        if (!IsActive) marked = step > 0 ? List.CurrentItemNo : -1;
        else if (step == -List.Columns && marked < List.Columns) marked = -1;
        else marked = Math.Clamp(marked + step, 0, List.Max - 1);
        if (marked >= 0) BringInSight();
    }

    void BringInSight()
    {
        var content = List.View.Content;
        var top = List.Padding + marked / List.Columns * List.ItemScale;
        var (height, place) = (List.View.Rect.Height, content.AnchoredPosition.Y);
        var next = Math.Clamp(place, MathF.Max(0, top + List.ItemScale + List.Padding - height), MathF.Max(0, top - List.Padding));
        if (next == place) return;
        List.View.Stop();
        way?.Kill();
        way = content.AnchoredMoveTo(new Vector2(content.AnchoredPosition.X, next), ScrollSeconds).Ease(Ease.OutCubic);
    }

    void Press()
    {
        if (List.ItemList.ElementAtOrDefault(marked - List.CurrentItemNo)?.Get<SimpleButtonBase>() is { Interactable: true } button) button.Run(button.ActionAsync);
    }
}
