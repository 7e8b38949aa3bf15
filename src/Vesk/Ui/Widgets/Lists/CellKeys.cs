using System.Numerics;

namespace Vesk;

/// <summary>
/// Chooses among the entries of a list by arrow and page keys; enter or space presses the marked one. Up from the first line leaves
/// the list. The mark is that of the Tab key, but it stays with its entry when cells are reused.
/// </summary>
public sealed class CellKeys : Component, IArrowArea
{
    const float ScrollSeconds = 0.12f;

    int marked = -1;
    Component? shown;
    Tween? way;

    public required InfiniteScroll List { get; init; }

    /// <summary>An entry is marked, so the arrow keys are the list's.</summary>
    public bool IsActive => marked >= 0 && marked < List.Max;

    protected override void Update()
    {
        Follow();
        if (List.Max == 0 || !List.View.Rect.IsInReach()) return;
        if (IsActive && Input.WasPressed(Key.Space)) Press();
        else if (Step is var step and not 0) Go(step);
        else if (Input.WasPressed(Key.Home)) Go(-List.Max);
        else if (Input.WasPressed(Key.End)) Go(List.Max);
    }

    /// <summary>After the list has given its cells their entries.</summary>
    protected override void LateUpdate()
    {
        if (!IsActive || !List.View.Rect.IsInReach() || ButtonOf(marked) is var button && button == shown) return;
        KeyFocus.Set(shown = button);
    }

    /// <summary>In entries. Only up and down lead into the list.</summary>
    int Step
    {
        get
        {
            var pages = (Input.WasPressed(Key.PageDown) ? 1 : 0) - (Input.WasPressed(Key.PageUp) ? 1 : 0);
            var (aside, lines) = ((int)ArrowKeys.Way.X, pages * Math.Max(1, (int)(List.View.Rect.Height / List.ItemScale)) - (int)ArrowKeys.Way.Y);
            return lines * List.Columns + (IsActive ? aside : 0);
        }
    }

    /// <summary>The Tab key or a touch may have moved the focus elsewhere, or into the list.</summary>
    void Follow()
    {
        if (KeyFocus.Last == shown) return;
        shown = KeyFocus.Last;
        marked = shown == null ? -1 : Enumerable.Range(List.CurrentItemNo, List.ItemList.Count()).FirstOrDefault(entry => ButtonOf(entry) == shown, -1);
    }

    /// <summary>If several lie over each other, the one that is in use.</summary>
    SimpleButtonBase? ButtonOf(int entry) => entry < List.CurrentItemNo ? null
        : List.ItemList.ElementAtOrDefault(entry - List.CurrentItemNo)?.AllInChildren<SimpleButtonBase>().FirstOrDefault(button => button.IsLive);

    void Go(int step)
    {
        if (!IsActive) marked = step > 0 ? List.CurrentItemNo : -1;
        else if (step == -List.Columns && marked < List.Columns) marked = -1;
        else marked = Math.Clamp(marked + step, 0, List.Max - 1);
        if (marked >= 0) BringInSight();
        else KeyFocus.Set(shown = null);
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
        if (ButtonOf(marked) is { Interactable: true } button) button.Run(button.ActionAsync);
    }
}
