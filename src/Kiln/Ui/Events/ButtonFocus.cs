using System.Numerics;

namespace Kiln;

/// <summary>Something that the Tab key can come to.</summary>
public interface IFocusable
{
    bool IsFocusable { get; }
}

/// <summary>
/// Where the Tab key is: it goes through fields and buttons in the order in which the screen is read, and lists scroll along. Enter
/// presses the button that it has come to; a touch anywhere takes it away.
/// </summary>
sealed class ButtonFocus(HitTester hits, TextFocus fields)
{
    /// <summary>What differs in height by less than this share of the screen stands in one line.</summary>
    const float Line = 1 / 40f;

    Component? current;

    /// <summary>The button; null while nobody uses the key, and while something lies in front of it.</summary>
    public Component? Button => current is not (null or TextField) && IsOpen(current) && IsReached(current) ? current : null;

    public void Clear() => current = null;

    public void Step(int step)
    {
        var places = Scenes.All<IFocusable>().OfType<Component>().Where(thing => IsOpen(thing) && !IsBackground(thing) && (IsReached(thing) || IsHiddenInList(thing)))
            .Select(thing => (Thing: thing, Group: PlaceOf((Component?)ListOf(thing) ?? thing), Place: PlaceOf(thing)))
            .OrderByDescending(entry => entry.Group.Y).ThenBy(entry => entry.Group.X).ThenByDescending(entry => entry.Place.Y).ThenBy(entry => entry.Place.X)
            .Select(entry => entry.Thing).ToList();
        if (places.Count == 0) return;
        var now = (fields.Field ?? Button) is { } from ? places.IndexOf(from) : -1;
        current = places[now < 0 ? step > 0 ? 0 : places.Count - 1 : (now + step + places.Count) % places.Count];
        ListOf(current)?.Reveal(current.Rect);
        fields.Set(current as TextField);
        (current as TextField)?.SelectAll();
    }

    static bool IsOpen(Component thing) => thing is { IsOn: true, IsDestroyed: false } and IFocusable { IsFocusable: true } && Handling.IsInteractable(thing.Actor);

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
}

/// <summary>The button that the Tab key has come to, so that it can be marked.</summary>
public static class KeyFocus
{
    /// <inheritdoc cref="ButtonFocus.Button"/>
    public static Component? Button => KilnHost.Current.Ui.Buttons.Button;
}
