/*
 * Drives a virtual window of 270 by 480 over a host, and checks its size, pace, input and pauses.
 * Tests push SDL events into the queue, the window picks them up in TakeEvents or RunFrame, and
 * the outcome is read from the host's input queue or from a component in the scene. Window and
 * host are made anew for each test.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Kiln.Tests;

/// <summary>A window that nobody sees, drawn on all the same.</summary>
public sealed class WindowTests : IDisposable
{
    readonly KilnHost host = new();
    readonly Window window;

    public WindowTests() => window = new(host, new() { IsVirtual = true, Size = new(270, 480), Title = "Test" });

    public void Dispose() => host.Dispose();

    [Fact]
    public void It_takes_the_whole_screen_and_gives_it_back()
    {
        Screen.IsFullScreen = true;
        window.RunFrame();
        Assert.True(Screen.IsFullScreen && Screen.Width > 270);
        Screen.IsFullScreen = false;
        window.RunFrame();
        Assert.Equal((false, new Vector2(270, 480)), (Screen.IsFullScreen, Screen.Size));
    }

    [Fact]
    public void It_steps_the_host_at_its_pace_until_it_closes()
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        // This must be started before Run, which returns only when the window has been closed.
        GameRun.Waits.Run(async () =>
        {
            await GameRun.Waits.UnscaledSeconds(0.25);
            window.Close();
        });

        window.Run();

        // A quarter of a second at 60 frames a second is 15 frames, give or take one. The watch
        // shows that they took real time and were not rushed through.
        Assert.Equal(15, Time.Frame, 1.0);
        Assert.True(watch.Elapsed.TotalSeconds > 0.2);
    }

    [Fact]
    public void What_the_user_does_arrives_in_pixels_from_the_lower_left()
    {
        Push(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = SDL_BUTTON_LEFT, down = true, x = 10, y = 20 } });
        // SDL counts from the top, and gives fingers as fractions of the window: (0.5, 0.25)
        // becomes x = 0.5 * 270 = 135 and y = 480 - 0.25 * 480 = 360. The mouse comes in window
        // units, so its y of 20 becomes 460.
        Push(new() { tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_DOWN, fingerID = (SDL_FingerID)77, x = 0.5f, y = 0.25f } });
        Push(new() { tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_DOWN, fingerID = (SDL_FingerID)78, x = 1, y = 1 } });
        // Fingers 77 and 78 became pointers 1 and 2 in the order they came down, and lifting 77
        // must name pointer 1 again.
        Push(new() { tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_UP, fingerID = (SDL_FingerID)77, x = 0.5f, y = 0.25f } });
        Push(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_W, mod = SDL_Keymod.SDL_KMOD_LSHIFT, down = true } });

        window.TakeEvents();

        Assert.Equal(
            [
                new(InputKind.PointerDown) { Pointer = InputQueue.Mouse, Place = new(10, 460) },
                new(InputKind.PointerDown) { Pointer = 1, Place = new(135, 360) },
                new(InputKind.PointerDown) { Pointer = 2, Place = new(270, 0) },
                new(InputKind.PointerUp) { Pointer = 1, Place = new(135, 360) },
                new InputEvent(InputKind.KeyDown) { Key = Key.W, Modifiers = KeyModifiers.Shift }
            ],
            Taken());
    }

    /// <summary>The device counts the caret in whole characters, we count it in UTF-16 chars.</summary>
    [Fact]
    public unsafe void Composed_text_arrives_with_its_caret()
    {
        // The event holds just a pointer to the text, so the window has to take it while the bytes
        // are still pinned.
        fixed (byte* text = "⚽か𠮷ん\0"u8)
        {
            Push(new() { edit = new() { type = SDL_EventType.SDL_EVENT_TEXT_EDITING, text = text, start = 3 } });
            window.TakeEvents();
        }
        Assert.True(host.Input.TryTake(out var e));
        // The caret stands after three characters, but 𠮷 takes two UTF-16 chars, so it is 1 + 1 +
        // 2 = 4.
        Assert.Equal(new(InputKind.Composition) { Text = "⚽か𠮷ん", Caret = 4 }, e);
    }

    [Theory]
    [InlineData(false, new[] { true, false })]
    [InlineData(true, new[] { true, false, true, false })]
    public void Only_being_minimised_pauses_the_game_on_Wayland_also_being_unseen(bool isOnWayland, bool[] expected)
    {
        window.IsOnWayland = isOnWayland;
        var pauses = new List<bool>();
        Scenes.Kept.Add(new Actor("Witness")).Add(new Witness(pauses));
        // The occluded and exposed pair comes once before the minimising and once during it. On
        // Wayland the first pair gives a pause and a return of its own; the second must not add
        // another, since the game is paused already.
        SDL_EventType[] events =
        [
            SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST, SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED, SDL_EventType.SDL_EVENT_WINDOW_EXPOSED,
            SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED, SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED, SDL_EventType.SDL_EVENT_WINDOW_EXPOSED,
            SDL_EventType.SDL_EVENT_WINDOW_RESTORED
        ];
        var frame = Time.Frame;

        foreach (var type in events)
        {
            Push(new() { window = new() { type = type } });
            window.RunFrame();
        }

        Assert.Equal(expected, pauses);
        // A paused game still counts frames, one for each RunFrame.
        Assert.Equal(frame + events.Length, Time.Frame);
    }

    /// <summary>
    /// SDL copies the event into its queue, so the pointer to the parameter need not outlive the
    /// call.
    /// </summary>
    static unsafe void Push(SDL_Event e) => SDL_PushEvent(&e);

    /// <summary>
    /// Empties the queue but keeps only pointer presses, releases and key presses, so other kinds
    /// of input can't disturb the comparison.
    /// </summary>
    List<InputEvent> Taken()
    {
        var taken = new List<InputEvent>();
        while (host.Input.TryTake(out var e))
            if (e.Kind is InputKind.PointerDown or InputKind.PointerUp or InputKind.KeyDown) taken.Add(e);
        return taken;
    }

    sealed class Witness(List<bool> pauses) : Component
    {
        protected override void OnPause(bool paused) => pauses.Add(paused);
    }
}
