using System.Numerics;

namespace Kiln;

/// <summary>Something that the Tab key can reach.</summary>
public interface IFocusable
{
    bool IsFocusable { get; }
}

/// <summary>Inside it, arrow keys move the focus from button to button. Anywhere else they do other things, and clear the focus.</summary>
public interface IArrowArea;

/// <summary>
/// The keyboard focus: Tab moves it through fields and buttons in reading order, scrolling lists along. Enter presses the focused
/// button; a touch anywhere clears the focus. Under a dialog, it waits until that has closed.
/// </summary>
sealed class ButtonFocus(HitTester hits, TextFocus fields)
{
    /// <summary>Things count as being on one line if they differ vertically by less than this fraction of the screen.</summary>
    const float Line = 1 / 40f;

    /// <summary>Where the focus was before dialogs covered it.</summary>
    readonly Stack<Stop> covered = [];

    Stop? current;

    /// <summary>The focused thing, even if something covers it.</summary>
    public Component? Last
    {
        get
        {
            while (current != null && IsGone(current.Thing) && covered.TryPop(out var before)) current = before;
            return current?.Thing;
        }
    }

    /// <summary>The focused button; null if there is none or something covers it.</summary>
    public Component? Button => Last is { } last and not TextField && !IsGone(last) && Handling.IsInteractable(last.Actor) && IsReached(last) ? last : null;

    public void Clear()
    {
        current = null;
        covered.Clear();
    }

    public void Set(Component next)
    {
        if (Last is { } last && last != next && !IsGone(last) && !IsReached(last) && !IsHiddenInList(last)) covered.Push(current!);
        current = new(next, next.Actor.Parent, next.Rect.ScreenCenter());
    }

    public void Step(int step)
    {
        var things = InOrder(Things());
        if (things.Count == 0) return;
        var now = (fields.Field ?? Button) is { } from ? things.IndexOf(from) : -1;
        Come(now >= 0 ? things[(now + step + things.Count) % things.Count] : Beginning(things, step));
    }

    /// <summary>Moves to the nearest button in a direction, if there is one. Without a focus, the first one gets it.</summary>
    public bool Go(Vector2 way, Actor area)
    {
        var things = InOrder(Things().Where(thing => thing.Actor.IsWithin(area)));
        var from = Button;
        if (things.Count == 0 || from != null && !from.Actor.IsWithin(area)) return false;
        var next = from == null ? Beginning(things, 1) : things.Select(thing => (Thing: thing, Distance: Distance(thing.Rect.ScreenCenter() - from.Rect.ScreenCenter())))
            .Where(entry => entry.Distance != null).OrderBy(entry => entry.Distance).FirstOrDefault().Thing;
        if (next != null) Come(next);
        return next != null;

        // Buttons off to the side count as further away.
        float? Distance(Vector2 step) => Vector2.Dot(step, way) is > 1 and var along ? along + 2 * (step - way * along).Length() : null;
    }

    /// <summary>Clears the focus when keys are used to walk or turn pages.</summary>
    public void Heed(Key key)
    {
        if (key is >= Key.A and <= Key.Z or >= Key.Left and <= Key.Down && Button?.Actor.GetInParents<IArrowArea>() == null) Clear();
    }

    void Come(Component next)
    {
        ListOf(next)?.Reveal(next.Rect);
        Set(next);
        fields.Set(next as TextField);
        (next as TextField)?.SelectAll();
    }

    /// <summary>Near the last button, if only that one has gone. Otherwise at the top, but below the way out, which has its own key.</summary>
    Component Beginning(List<Component> things, int step)
    {
        if (current is { Ground: { IsDestroyed: false, Active: true } } stop && (IsGone(stop.Thing) || IsReached(stop.Thing)))
            return things.MinBy(thing => Vector2.DistanceSquared(thing.Rect.ScreenCenter(), stop.Place))!;
        if (step < 0) return things[^1];
        var line = PlaceOf(things[0]).Y;
        var leads = things.Any(thing => PlaceOf(thing).Y == line && thing.Get<KeyRole>() is { Meaning: KeyMeaning.Leave });
        return leads && things.Find(thing => PlaceOf(thing).Y != line) is { } below ? below : things[0];
    }

    /// <summary>In reading order, keeping the contents of a list together.</summary>
    static List<Component> InOrder(IEnumerable<Component> things) =>
    [
        .. things.Select(thing => (Thing: thing, Group: PlaceOf((Component?)ListOf(thing) ?? thing), Place: PlaceOf(thing)))
            .OrderByDescending(entry => entry.Group.Y).ThenBy(entry => entry.Group.X).ThenByDescending(entry => entry.Place.Y).ThenBy(entry => entry.Place.X)
            .Select(entry => entry.Thing)
    ];

    IEnumerable<Component> Things() => Scenes.All<IFocusable>().OfType<Component>().Where(thing => IsOpen(thing) && !IsBackground(thing) && (IsReached(thing) || IsHiddenInList(thing)));

    static bool IsGone(Component thing) => thing is not { IsLive: true, IsDestroyed: false };

    static bool IsOpen(Component thing) => !IsGone(thing) && thing is IFocusable { IsFocusable: true } && Handling.IsInteractable(thing.Actor);

    /// <summary>Large areas that catch taps outside everything aren't meant for keys.</summary>
    static bool IsBackground(Component thing)
    {
        var bounds = thing.Rect.Bounds;
        var size = Vector2.Abs(thing.Rect.ToScreen(bounds.Max) - thing.Rect.ToScreen(bounds.Min));
        return size.X * size.Y > Screen.Width * Screen.Height / 2f;
    }

    bool IsReached(Component thing) => hits.First(thing.Rect.ScreenCenter()).IsWithin(thing.Actor);

    bool IsHiddenInList(Component thing) => ListOf(thing) is { } list && IsReached(list);

    /// <summary>Paged views don't count.</summary>
    static ScrollView? ListOf(Component thing) => thing.Actor.GetInParents<ScrollView>() is { WheelStep: > 0 } list ? list : null;

    static Vector2 PlaceOf(Component thing)
    {
        var place = thing.Rect.ScreenCenter();
        return place with { Y = MathF.Round(place.Y / (Screen.Height * Line)) };
    }

    /// <summary>The focused component, its parent, and where on the screen it was.</summary>
    sealed record Stop(Component Thing, Actor? Ground, Vector2 Place);
}

/// <summary>The button focused with the Tab key, so that it can be highlighted.</summary>
public static class KeyFocus
{
    static ButtonFocus Focus => KilnHost.Current.Ui.Buttons;

    /// <inheritdoc cref="ButtonFocus.Button"/>
    public static Component? Button => Focus.Button;

    /// <inheritdoc cref="ButtonFocus.Last"/>
    public static Component? Last => Focus.Last;

    /// <summary>Focuses a button as the Tab key would; null clears the focus.</summary>
    public static void Set(Component? button)
    {
        if (button == null) Focus.Clear();
        else Focus.Set(button);
    }

    /// <summary>Moves from the focused button to the nearest one in a direction, within an area. Without a focus, its first one gets it.</summary>
    /// <returns>False if there is none.</returns>
    public static bool Go(Vector2 way, Actor area) => Focus.Go(way, area);
}
