/*
 * Assembles the mark for pulling a list closed and connects the list, RefreshControl and PullClose
 * component.
 */
namespace Vesk;

public static partial class Ui
{
    /// <summary>Lets a list close its screen when it is pulled down beyond its top; a mark grows there meanwhile.</summary>
    public static RefreshControl PullClose(DraggableScrollView list, Action close)
    {
        const float size = 96;
        // After one report the control stays silent until the caller calls Reset on it.
        var control = list.Actor.Add(new RefreshControl { List = list, OnRefresh = close });
        var place = Group("PullPlace").On(list.Actor, 0).Pin(Corner.Top, 0, -size / 2, 1, 1);
        var mark = Group("PullClose").On(place, 0).Pin(Corner.Middle, 0, 0, size, size);
        // Added before the dark disc of the same size, so it lies behind and shows only once the
        // pop scales it beyond 1.
        var circle = Picture(Draw.Flat(Palette.Turf300, size / 2)).On(mark).Fill().Actor.Add(new CanvasGroup { BlocksTouches = false });
        Picture(Draw.Flat(Palette.Ink800, size / 2)).On(mark).Fill();
        Icon(Icons.Close, size * 0.5f, Palette.TextOnDark).On(mark).Pin(Corner.Middle);
        var group = mark.Add(new CanvasGroup { Alpha = 0, BlocksTouches = false });
        mark.Add(new PullClose { RefreshControl = control, Group = group, Circle = circle });
        return control;
    }
}
