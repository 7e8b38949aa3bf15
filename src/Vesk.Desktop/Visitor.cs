using System.Diagnostics;
using System.Numerics;
using Kiln;

namespace Vesk.Desktop;

/// <summary>Uses the game as a person does: reads what stands on the screen and presses it.</summary>
public sealed class Visitor(KilnHost host)
{
    /// <summary>Of the clock on the wall, since the game may run faster than it.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(60);

    readonly Waits waits = new();

    /// <summary>The mouse, or a finger from 1 on.</summary>
    public int Pointer { get; init; } = InputQueue.Mouse;

    public Running Go(Func<Task> way) => waits.Run(way);

    /// <summary>Waits until a text stands on the screen; false if it never does.</summary>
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

    /// <summary>Waits for a text that can be touched, and presses it where it stands.</summary>
    public Task<bool> Presses(string text) => Presses(() => Find(text));

    /// <summary>Whether that text can be touched now.</summary>
    public static bool CanPress(string text) => Find(text) != null;

    /// <summary>The foremost one of that text, if it can be touched.</summary>
    public static Component? Find(string text) => Texts(text).LastOrDefault(CanTouch);

    /// <summary>The same for a button that has only an icon.</summary>
    public Task<bool> PressesIcon(string icon) => Presses(() => Scenes.All<RoundFace>().LastOrDefault(button => button.Actor.Name == "Button " + icon && IsSeen(button)));

    /// <summary>A place of the screen, in pixels: for things that stand in the world.</summary>
    public async Task Touches(Vector2 place)
    {
        host.Input.PointerDown(Pointer, place);
        await Rests(0.1);
        host.Input.PointerUp(Pointer, place);
        await waits.NextFrame();
    }

    /// <summary>Moves a finger over the screen, in pixels.</summary>
    public Task Drags(Vector2 place, Vector2 way) => Slides(place, way, steps: 12, rest: 0.1);

    /// <summary>The same, but lets go in the middle of the movement.</summary>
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

    /// <summary>Keeps a finger on a place of the screen, in pixels, until something has come to pass; false if it never does.</summary>
    public async Task<bool> Holds(Vector2 place, Func<bool> until)
    {
        host.Input.PointerDown(Pointer, place);
        var isDone = await Waits(until);
        host.Input.PointerUp(Pointer, place);
        await waits.NextFrame();
        return isDone;
    }

    /// <summary>Lets the game go on for a while, so that what moves comes to rest.</summary>
    public Task Rests(double seconds = 0.6) => waits.UnscaledSeconds(seconds);

    /// <summary>Keeps a picture of the screen. Tells what is wrong with it, or null.</summary>
    public string? SaveScreen(string path)
    {
        if (Screen.Capture() is not { } picture) return "There is no picture.";
        File.WriteAllBytes(path, picture.ToPng());
        return IsEmpty(picture) ? "The picture is empty." : null;
    }

    async Task<bool> Presses(Func<Component?> find)
    {
        if (!await Waits(() => find() != null)) return false;
        // It may still be on its way, and nobody reads faster.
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

    /// <summary>Asked for in English, found in the language of the game.</summary>
    static IEnumerable<Label> Texts(string text)
    {
        var said = Language.LanguageType == Language.Type.English ? [text] : GameText.Translate(text).Append(text).ToHashSet();
        return Scenes.All<Label>().Where(label => said.Contains(label.Text) && !IsClosed(label.Actor));
    }

    /// <summary>Closed panels keep their texts, and nobody reads them.</summary>
    static bool IsClosed(Actor? actor)
    {
        for (; actor != null; actor = actor.Parent)
            if (actor.Get<CanvasGroup>() is { Alpha: 0 }) return true;
        return false;
    }

    /// <summary>Whether a touch there reaches its screen, no dialog in front of it, and does something: while a panel moves, it doesn't.</summary>
    static bool CanTouch(Component thing) =>
        HitTest.First(thing.Rect.ScreenCenter()) is { } hit && hit.Scene == thing.Actor.Scene && hit.GetInParents<DimmedPanel>() == thing.Actor.GetInParents<DimmedPanel>() && IsAtRest(thing.Actor);

    static bool IsAtRest(Actor? actor) => actor == null || actor.Get<CanvasGroup>() is not { Interactable: false } && IsAtRest(actor.Parent);

    /// <summary>Closed pages keep their buttons where others stand now.</summary>
    static bool IsSeen(RoundFace button)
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
