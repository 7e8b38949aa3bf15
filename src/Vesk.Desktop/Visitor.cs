using System.Diagnostics;
using System.Numerics;
using Kiln;

namespace Vesk.Desktop;

/// <summary>Uses the game as a person would: reads what is on the screen and presses it.</summary>
public sealed class Visitor(KilnHost host)
{
    /// <summary>In real time, since the game may run faster.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(60);

    readonly Waits waits = new();

    /// <summary>The mouse, or a finger, numbered from 1.</summary>
    public int Pointer { get; init; } = InputQueue.Mouse;

    public Routine Go(Func<Task> way) => waits.Run(way);

    /// <summary>Waits until a text appears on the screen; false if it never does.</summary>
    public Task<bool> Sees(string text) => Waits(() => Texts(text).Any());

    public Task<bool> Waits(Func<bool> condition)
    {
        var watch = Stopwatch.StartNew();
        return Ask();

        async Task<bool> Ask()
        {
            await waits.Until(() => condition() || watch.Elapsed > patience);
            return condition();
        }
    }

    /// <summary>Waits until a text can be touched, then presses it.</summary>
    public Task<bool> Presses(string text) => Presses(() => Find(text));

    public static bool CanPress(string text) => Find(text) != null;

    /// <summary>The frontmost label with this text that can be touched.</summary>
    public static Component? Find(string text) => Texts(text).LastOrDefault(CanTouch);

    /// <summary>Presses a button that has only an icon.</summary>
    public Task<bool> PressesIcon(string icon) => Presses(() => Scenes.All<RoundButtonFace>().LastOrDefault(button => button.Actor.Name == "Button " + icon && IsSeen(button)));

    /// <summary>Touches a point of the screen, in pixels: for things in the world.</summary>
    public async Task Touches(Vector2 place)
    {
        host.Input.PointerDown(Pointer, place);
        await Rests(0.1);
        host.Input.PointerUp(Pointer, place);
        await waits.NextFrame();
    }

    /// <summary>Drags a finger across the screen, in pixels.</summary>
    public Task Drags(Vector2 place, Vector2 way) => Slides(place, way, steps: 12, rest: 0.1);

    /// <summary>Drags too, but lets go while still moving.</summary>
    public Task Flicks(Vector2 place, Vector2 way) => Slides(place, way, steps: 4, rest: 0);

    async Task Slides(Vector2 place, Vector2 way, int steps, double rest)
    {
        host.Input.PointerDown(Pointer, place);
        for (var i = 1; i <= steps; i++)
        {
            await waits.NextFrame();
            host.Input.PointerMove(Pointer, place + way * i / steps);
        }
        if (rest > 0) await Rests(rest);
        host.Input.PointerUp(Pointer, place + way);
        await Rests();
    }

    /// <summary>Holds a finger on a point of the screen, in pixels, until a condition is met; false if it never is.</summary>
    public async Task<bool> Holds(Vector2 place, Func<bool> until)
    {
        host.Input.PointerDown(Pointer, place);
        var isDone = await Waits(until);
        host.Input.PointerUp(Pointer, place);
        await waits.NextFrame();
        return isDone;
    }

    /// <summary>Lets the game run for a while, so that movements can finish.</summary>
    public Task Rests(double seconds = 0.6) => waits.UnscaledSeconds(seconds);

    /// <summary>Saves a screenshot. Returns what is wrong with it, or null.</summary>
    public string? SaveScreen(string path)
    {
        if (Screen.Capture() is not { } picture) return "There is no picture.";
        File.WriteAllBytes(path, picture.ToQuickPng());
        return IsEmpty(picture) ? "The picture is empty." : null;
    }

    async Task<bool> Presses(Func<Component?> find)
    {
        if (!await Waits(() => find() != null)) return false;
        // It may still be moving, and nobody reads faster than this.
        await Rests(0.5);
        if ((find() ?? await Again()) is not { } thing) return false;
        await Touches(thing.Rect.ScreenCenter());
        return true;

        async Task<Component?> Again()
        {
            await Waits(() => find() != null);
            return find();
        }
    }

    /// <summary>Takes the text in English and finds it in the game's language.</summary>
    static IEnumerable<Label> Texts(string text)
    {
        var said = Language.LanguageType == Language.Type.English ? [text] : GameText.Translate(text).Append(text).ToHashSet();
        return Scenes.All<Label>().Where(label => said.Contains(label.Text) && !IsClosed(label.Actor));
    }

    /// <summary>Closed panels keep their texts, but nobody sees them.</summary>
    static bool IsClosed(Actor? actor)
    {
        for (; actor != null; actor = actor.Parent)
            if (actor.Get<CanvasGroup>() is { Alpha: 0 }) return true;
        return false;
    }

    /// <summary>Whether a touch reaches the thing's own screen, not a dialog in front, and has an effect: moving panels ignore touches.</summary>
    static bool CanTouch(Component thing) =>
        HitTest.First(thing.Rect.ScreenCenter()) is { } hit && hit.Scene == thing.Actor.Scene && hit.GetInParents<DimmedPanel>() == thing.Actor.GetInParents<DimmedPanel>() && IsAtRest(thing.Actor);

    static bool IsAtRest(Actor? actor) => actor == null || actor.Get<CanvasGroup>() is not { Interactable: false } && IsAtRest(actor.Parent);

    /// <summary>Closed pages keep their buttons, hidden behind those of the open one.</summary>
    static bool IsSeen(RoundButtonFace button)
    {
        var hit = HitTest.First(button.Rect.ScreenCenter());
        while (hit != null && hit != button.Actor) hit = hit.Parent;
        return hit != null;
    }

    static bool IsEmpty(Picture picture)
    {
        var pixels = picture.ToPixels(64, 64);
        for (var i = 4; i < pixels.Length; i++)
            if (pixels[i] != pixels[i % 4]) return false;
        return true;
    }
}
