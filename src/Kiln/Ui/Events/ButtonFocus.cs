using System.Numerics;

namespace Kiln;

/// <summary>Something that the Tab key can come to.</summary>
public interface IFocusable
{
    bool IsFocusable { get; }
}

/// <summary>Inside it arrow keys lead from button to button. Anywhere else they mean something else, and take the mark away.</summary>
public interface IArrowArea;

/// <summary>
/// Where the Tab key is: it goes through fields and buttons in the order in which the screen is read, and lists scroll along. Enter
/// presses the button that it has come to; a touch anywhere takes it away. Under a dialog it waits until that has gone.
/// </summary>
sealed class ButtonFocus(HitTester hits, TextFocus fields)
{
    /// <summary>What differs in height by less than this share of the screen stands in one line.</summary>
    const float Line = 1 / 40f;

    /// <summary>Where it was before dialogs came over it.</summary>
    readonly Stack<Stop> covered = [];

    Stop? current;

    /// <summary>Also while something lies in front of it.</summary>
    public Component? Last
    {
        get
        {
            while (current != null && IsGone(current.Thing) && covered.TryPop(out var before)) current = before;
            return current?.Thing;
        }
    }

    /// <summary>The button; null while nobody uses the key, and while something lies in front of it.</summary>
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

    /// <summary>To the nearest button that way, if there is one. Without a mark the first one gets it.</summary>
    public bool Go(Vector2 way, Actor area)
    {
        var things = InOrder(Things().Where(thing => thing.Actor.IsWithin(area)));
        var from = Button;
        if (things.Count == 0 || from != null && !from.Actor.IsWithin(area)) return false;
        var next = from == null ? Beginning(things, 1) : things.Select(thing => (Thing: thing, Distance: Distance(thing.Rect.ScreenCenter() - from.Rect.ScreenCenter())))
            .Where(entry => entry.Distance != null).OrderBy(entry => entry.Distance).FirstOrDefault().Thing;
        if (next != null) Come(next);
        return next != null;

        // One that lies aside is further away than it looks.
        float? Distance(Vector2 step) => Vector2.Dot(step, way) is > 1 and var along ? along + 2 * (step - way * along).Length() : null;
    }

    /// <summary>Walks, turns pages: whoever does that has left the button.</summary>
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

    /// <summary>Where the last button was, if only that has gone. Else the top, but past the way out, which has a key of its own.</summary>
    Component Beginning(List<Component> things, int step)
    {
        if (current is { Ground: { IsDestroyed: false, Active: true } } stop && (IsGone(stop.Thing) || IsReached(stop.Thing)))
            return things.MinBy(thing => Vector2.DistanceSquared(thing.Rect.ScreenCenter(), stop.Place))!;
        if (step < 0) return things[^1];
        var line = PlaceOf(things[0]).Y;
        var leads = things.Any(thing => PlaceOf(thing).Y == line && thing.Get<KeyRole>() is { Meaning: KeyMeaning.Leave });
        return leads && things.Find(thing => PlaceOf(thing).Y != line) is { } below ? below : things[0];
    }

    /// <summary>As the screen is read; what stands in a list stays together.</summary>
    static List<Component> InOrder(IEnumerable<Component> things) =>
    [
        .. things.Select(thing => (Thing: thing, Group: PlaceOf((Component?)ListOf(thing) ?? thing), Place: PlaceOf(thing)))
            .OrderByDescending(entry => entry.Group.Y).ThenBy(entry => entry.Group.X).ThenByDescending(entry => entry.Place.Y).ThenBy(entry => entry.Place.X)
            .Select(entry => entry.Thing)
    ];

    IEnumerable<Component> Things() => Scenes.All<IFocusable>().OfType<Component>().Where(thing => IsOpen(thing) && !IsBackground(thing) && (IsReached(thing) || IsHiddenInList(thing)));

    static bool IsGone(Component thing) => thing is not { IsOn: true, IsDestroyed: false };

    static bool IsOpen(Component thing) => !IsGone(thing) && thing is IFocusable { IsFocusable: true } && Handling.IsInteractable(thing.Actor);

    /// <summary>What a tap beside everything reaches isn't meant for keys.</summary>
    static bool IsBackground(Component thing)
    {
        var bounds = thing.Rect.Bounds;
        var size = Vector2.Abs(thing.Rect.ToScreen(bounds.Max) - thing.Rect.ToScreen(bounds.Min));
        return size.X * size.Y > Screen.Width * Screen.Height / 2f;
    }

    bool IsReached(Component thing) => hits.First(thing.Rect.ScreenCenter()).IsWithin(thing.Actor);

    bool IsHiddenInList(Component thing) => ListOf(thing) is { } list && IsReached(list);

    /// <summary>Pages are turned by others.</summary>
    static ScrollView? ListOf(Component thing) => thing.Actor.GetInParents<ScrollView>() is { WheelStep: > 0 } list ? list : null;

    static Vector2 PlaceOf(Component thing)
    {
        var place = thing.Rect.ScreenCenter();
        return place with { Y = MathF.Round(place.Y / (Screen.Height * Line)) };
    }

    /// <summary>What the key has come to, what that stands on, and where on the screen it was.</summary>
    sealed record Stop(Component Thing, Actor? Ground, Vector2 Place);
}

/// <summary>The button that the Tab key has come to, so that it can be marked.</summary>
public static class KeyFocus
{
    static ButtonFocus Focus => KilnHost.Current.Ui.Buttons;

    /// <inheritdoc cref="ButtonFocus.Button"/>
    public static Component? Button => Focus.Button;

    /// <inheritdoc cref="ButtonFocus.Last"/>
    public static Component? Last => Focus.Last;

    /// <summary>As if the key had come to it; null takes the mark away.</summary>
    public static void Set(Component? button)
    {
        if (button == null) Focus.Clear();
        else Focus.Set(button);
    }

    /// <summary>From the marked button to the nearest one that way, both inside an area. Without a mark the area's first one gets it.</summary>
    /// <returns>False if there is none.</returns>
    public static bool Go(Vector2 way, Actor area) => Focus.Go(way, area);
}
