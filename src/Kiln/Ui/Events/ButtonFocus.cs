using System.Numerics;

namespace Kiln;

/// <summary>Which button the Tab key has come to. Enter presses it, and a touch anywhere takes the focus away.</summary>
sealed class ButtonFocus(HitTester hits)
{
    /// <summary>Buttons whose middles differ by less than this share of the screen's height stand in one line.</summary>
    const float Line = 1 / 40f;

    Button? current;

    /// <summary>Null while nobody uses the key, and while something lies in front of the button.</summary>
    public Button? Current => current != null && IsOpen(current) && IsReached(current) ? current : null;

    public void Clear() => current = null;

    /// <summary>To the next button in the order in which the screen is read. Lists scroll along.</summary>
    public void Step(int step)
    {
        var buttons = Scenes.All<Button>().Where(button => IsOpen(button) && !IsBackground(button) && (IsReached(button) || IsHiddenInList(button)))
            .Select(button => (Button: button, Group: PlaceOf((Component?)ListOf(button) ?? button), Place: PlaceOf(button)))
            .OrderByDescending(entry => entry.Group.Y).ThenBy(entry => entry.Group.X).ThenByDescending(entry => entry.Place.Y).ThenBy(entry => entry.Place.X)
            .Select(entry => entry.Button).ToList();
        if (buttons.Count == 0) return;
        var now = Current == null ? -1 : buttons.IndexOf(current!);
        current = buttons[now < 0 ? step > 0 ? 0 : buttons.Count - 1 : (now + step + buttons.Count) % buttons.Count];
        ListOf(current)?.Reveal(current.Rect);
    }

    static bool IsOpen(Button button) => button is { IsOn: true, IsDestroyed: false, Interactable: true } && Handling.IsInteractable(button.Actor);

    /// <summary>What a tap beside everything reaches isn't meant for keys.</summary>
    static bool IsBackground(Button button)
    {
        var bounds = button.Rect.Bounds;
        var size = Vector2.Abs(button.Rect.ToScreen(bounds.Max) - button.Rect.ToScreen(bounds.Min));
        return size.X * size.Y > Screen.Width * Screen.Height / 2f;
    }

    bool IsReached(Component component) => hits.First(component.Rect.ScreenCenter()).IsWithin(component.Actor);

    bool IsHiddenInList(Button button) => ListOf(button) is { } list && IsReached(list);

    /// <summary>Pages are turned by others.</summary>
    static ScrollView? ListOf(Button button) => button.Actor.GetInParents<ScrollView>() is { WheelStep: > 0 } list ? list : null;

    static Vector2 PlaceOf(Component component)
    {
        var place = component.Rect.ScreenCenter();
        return place with { Y = MathF.Round(place.Y / (Screen.Height * Line)) };
    }
}

/// <summary>The button that the Tab key has come to, so that it can be marked.</summary>
public static class KeyFocus
{
    /// <inheritdoc cref="ButtonFocus.Current"/>
    public static Button? Button => KilnHost.Current.Ui.Buttons.Current;
}
