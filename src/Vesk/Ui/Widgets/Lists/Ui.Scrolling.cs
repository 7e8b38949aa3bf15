using System.Numerics;

namespace Vesk;

public static partial class Ui
{
    /// <summary>
    /// A list of any length. Fill it with <c>list.Init(players.Count)</c>; place it like everything else.
    /// </summary>
    /// <param name="cell">Builds an empty entry.</param>
    /// <param name="fill">Shows an entry in a cell that may have shown another one before.</param>
    public static InfiniteScroll InfiniteList<T>(Func<T> cell, Action<int, T> fill, int columns = 1, float spacing = 16, float padding = 36, bool isHorizontal = false) where T : Component
    {
        var view = ScrollArea("InfiniteList", isHorizontal);
        return view.Actor.Add(new InfiniteScroll
        {
            View = view,
            ItemPrototype = new Mold<T>(cell),
            OnUpdateItem = (index, copy) => fill(index, copy.Get<T>()!),
            Columns = columns,
            Spacing = spacing,
            Padding = padding
        });
    }

    /// <summary>Lets arrow keys choose among the entries of a list instead of scrolling it.</summary>
    public static CellKeys CellKeys(InfiniteScroll list)
    {
        list.View.Get<ScrollKeys>()!.Enabled = false;
        return list.Actor.Add(new CellKeys { List = list });
    }

    /// <summary>Pages side by side, each as large as the view. Swipes turn them, even if they hold lists.</summary>
    public static SnapScrollRect Pages(params ReadOnlySpan<Actor> pages)
    {
        var view = ScrollArea("Pages", isHorizontal: true);
        view.Content.AnchorMax = new(pages.Length, 1);
        for (var i = 0; i < pages.Length; i++)
        {
            pages[i].SetParent(view.Content.Actor);
            var rect = pages[i].Rect;
            rect.Fill();
            (rect.AnchorMin, rect.AnchorMax) = (new(i / (float)pages.Length, 0), new((i + 1f) / pages.Length, 1));
        }
        return view.Actor.Add(new SnapScrollRect { ScrollView = view, XPageNum = pages.Length });
    }

    /// <summary>The same with arrows beside the pages and dots below them. It fills its parent until the caller places it.</summary>
    public static Carousel Carousel(params ReadOnlySpan<Actor> pages)
    {
        var actor = Group("Carousel");
        var strip = Pages(pages).On(actor).Fill(0, 0, 0, 48);
        var dots = PageDots(pages.Length).On(actor).Pin(Corner.Bottom);
        var back = RoundButton(Icons.Back, RoundButtonKind.Dark, 96).On(actor).Pin(Corner.Left, 12);
        var next = RoundButton(Icons.Next, RoundButtonKind.Dark, 96).On(actor).Pin(Corner.Right, -12);
        return actor.Add(new Carousel { Pages = strip, Dots = dots, Back = back, Next = next });
    }

    /// <summary>Things side by side, of which the one in the middle is chosen: <c>strip.Pages.OnTurn</c> reports it.</summary>
    /// <param name="step">From one to the next.</param>
    /// <param name="gap">Extra distance beside the one in the middle.</param>
    public static ChoiceStrip ChoiceStrip(float step, float gap, params ReadOnlySpan<Component> cells)
    {
        var view = ScrollArea("ChoiceStrip", isHorizontal: true);
        foreach (var cell in cells) cell.On(view.Content.Actor);
        var pages = view.Actor.Add(new SnapScrollRect { ScrollView = view, XPageNum = cells.Length, CellSize = new(step) });
        return view.Actor.Add(new ChoiceStrip { Pages = pages, Cells = cells.ToArray(), Step = step, Gap = gap });
    }

    /// <summary>
    /// A view of longer content, starting at its upper left corner. Whatever fills the content sets its length, such as an
    /// <see cref="OriginalLayoutGroup"/> on it.
    /// </summary>
    /// <param name="margin">On both sides of the content.</param>
    public static DraggableScrollView ScrollArea(string name = "ScrollArea", bool isHorizontal = false, float margin = 0)
    {
        var content = Actor.WithRect("Content", rect => (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.SizeDelta) = isHorizontal
            ? (Corner.BottomLeft, Corner.TopLeft, Corner.Left, new Vector2(0, -2 * margin))
            : (Corner.TopLeft, Corner.TopRight, Corner.Top, new Vector2(-2 * margin, 0)));
        var view = Group(name, content);
        view.Add(new Mask());
        var bar = isHorizontal ? null : ScrollBar().On(view);
        var area = view.Add(new DraggableScrollView { Content = content.Rect, IsHorizontal = isHorizontal, IsVertical = !isHorizontal, VerticalBar = bar });
        view.Add(new ScrollKeys());
        return area;
    }

    /// <summary>Shown along the right edge while the list moves.</summary>
    static ScrollBar ScrollBar()
    {
        const float width = 10, least = 72, margin = 13;
        var handle = Picture(Draw.Flat(Palette.Chalk300, width / 2));
        handle.Rect.SizeDelta = new(0, least);
        var bar = Group("ScrollBar", handle.Actor);
        var rect = bar.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Corner.BottomRight, Corner.TopRight, Corner.Right);
        rect.SizeDelta = new(width, -least - 2 * margin);
        rect.AnchoredPosition = new(-margin, 0);
        var scrollBar = bar.Add(new ScrollBar { Handle = handle.Rect, TouchMargin = 12 });
        bar.Add(new ScrollbarHide { ScrollBar = scrollBar, Group = bar.Add(new CanvasGroup()) });
        return scrollBar;
    }
}
