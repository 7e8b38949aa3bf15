using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using Kiln;
using Vesk.Desktop;
using Vesk.Map;
using Vesk.Stadium;
using Vesk.Tests;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Vesk.Journeys;

/// <summary>
/// The whole program without a screen, played as a user does: by finding things by what they say and pressing them. A picture of
/// each step is kept in "artifacts/journeys". An error line in the log fails the journey unless it says that it expects one.
/// <c>JOURNEY_LANGUAGE=fr dotnet test …</c> plays it in French: texts are asked for in English all the same. <c>JOURNEY_SIZE=1280x800</c>
/// plays it in a window of that size.
/// </summary>
public abstract partial class Journey : IDisposable
{
    protected static readonly string Pictures = Path.Combine(FolderOf(), "../../artifacts/journeys");

    static readonly string[] answers = ["Continue", "Close"];

    /// <summary>How much faster than the clock the game may run: what other threads make would come too late.</summary>
    const int Fastest = 16;

    static readonly TimeSpan mostLost = TimeSpan.FromMilliseconds(20);

    readonly List<LogLine> errors = [];
    readonly Stopwatch watch = Stopwatch.StartNew();
    TimeSpan due;
    int steps;

    protected Journey()
    {
        CultureInfo.CurrentUICulture = new(Environment.GetEnvironmentVariable("JOURNEY_LANGUAGE") ?? "en");
        Log.Written += Judge;
        TaskScheduler.UnobservedTaskException += Judge;
    }

    /// <summary>A fresh one for each journey.</summary>
    protected string Folder { get; } = Directory.CreateTempSubdirectory("journey").FullName;

    protected Visitor Visitor { get; private set; } = null!;

    /// <summary>Whether screens may be opened without the way to them.</summary>
    protected virtual bool IsDeveloper => false;

    /// <summary>Whether a new player stands on the map at once.</summary>
    protected virtual bool SkipsTutorial => true;

    /// <summary>Touches the screen instead of using a mouse.</summary>
    protected virtual bool UsesFinger => false;

    /// <summary>The map has said all that it had to say.</summary>
    protected static bool Walks => ZRMapMain.Instance is { IsWalking: true };

    /// <summary>Whether the map is showing its notices, or has shown them.</summary>
    protected static bool MapSpeaks => Walks || ZRMapMain.Instance != null && (Scenes.IsLoaded(SceneNames.Notices) || Dialogs.Instance is { IsOpen: true });

    protected static int Locks => UILockManager.Instance!.GetLockCount();

    /// <summary>Starts the program, goes this way and ends it.</summary>
    protected void Play(Func<Task> way)
    {
        LaunchOptions.TryParse(["--size", Environment.GetEnvironmentVariable("JOURNEY_SIZE") ?? "540x960"], out var window, out _);
        using var launch = new Launch(window with { DataFolder = Path.Combine(Folder, "data"), MadeFolder = SharedMade.Folder, IsVirtual = true, IsDeveloper = IsDeveloper, SkipsTutorial = SkipsTutorial });
        Visitor = new(launch.Host) { Pointer = UsesFinger ? 1 : InputQueue.Mouse };
        Exception? problem = null;
        var walk = Visitor.Go(async () =>
        {
            try
            {
                await way();
            }
            catch (Exception e)
            {
                problem = e;
            }
        });
        for (var frame = 0; !walk.IsOver; frame++) Step(launch, frame);
        if (problem == null) return;
        Keep("Problem");
        Assert.Fail(Expectation.Report($"{problem}", errors.Select(line => $"{line.Text}\n{line.Stack}")));
    }

    /// <summary>Most frames need no picture, and nobody sees the others, so the journey is faster than the clock.</summary>
    protected virtual void Step(Launch launch, int frame)
    {
        Screen.ShowsOnlyCorner = film == null;
        if (film != null)
        {
            film.Run(launch);
            return;
        }
        if (frame % 6 == 0) launch.Window.RunFrame();
        else launch.Host.Step(draws: false);
        Wait();
    }

    /// <summary>Gives the other threads their time.</summary>
    void Wait()
    {
        ThreadPool.GetMaxThreads(out var most, out _);
        ThreadPool.GetAvailableThreads(out var free, out _);
        if (most - free > 2) Thread.Sleep(1);
        due += TimeSpan.FromSeconds(Time.FrameLength / Fastest);
        var rest = due - watch.Elapsed;
        // Anything shorter is saved up. Of the time lost by slow frames, only a little is made up for.
        if (rest.TotalMilliseconds >= 1) Thread.Sleep(rest);
        else if (rest < -mostLost) due = watch.Elapsed - mostLost;
    }

    protected async Task See(string text)
    {
        Assert.True(await Visitor.Sees(text), $"\"{text}\" never came.");
        await Visitor.Rests();
        Keep(text);
    }

    protected async Task Press(string text) => Assert.True(await Visitor.Presses(text), $"\"{text}\" could not be pressed.");

    protected async Task PressIcon(string icon) => Assert.True(await Visitor.PressesIcon(icon), $"\"{icon}\" could not be pressed.");

    /// <summary>Something that has neither words nor an icon of its own.</summary>
    protected async Task Touch(Component button)
    {
        await Visitor.Waits(() => Locks == 0 && button.Rect.IsInReach());
        await Visitor.Rests(0.2);
        await Visitor.Touches(button.Rect.ScreenCenter());
    }

    /// <summary>Through the nearest gate to the footballers, for the first time today.</summary>
    /// <returns>Where the gate is.</returns>
    protected async Task<LatLng> Arrive(Action? before = null)
    {
        var place = await Gate.Enter(Visitor, before);
        await See("Check-in bonus");
        await Press("Close");
        Assert.True(await Visitor.Waits(() => Scenes.First<StadiumMenuController>() is { Figures.IsShown: true, Errand.IsBusy: false }), "Nobody stands there.");
        return place;
    }

    /// <summary>From the title to the map, for somebody who has been here before.</summary>
    protected async Task KickOff()
    {
        await Press("Tap to kick off");
        await See("Menu");
        await ReadNotices();
    }

    /// <summary>The same for somebody new.</summary>
    protected async Task JoinIn()
    {
        await Press("Tap to kick off");
        await See("Accept");
        await Press("Accept");
        await See("OK");
        await Press("OK");
        await SignIn();
    }

    /// <param name="button">For a returning player it carries their name.</param>
    protected async Task SignIn(string button = "Play on this computer")
    {
        await See(button);
        await Press(button);
        await See("Menu");
        await ReadNotices();
    }

    /// <summary>From the options.</summary>
    protected async Task SignOut()
    {
        await See("Your account");
        await Press("Your account");
        await See("Sign out");
        await Press("Sign out");
        await See("Sign out here? Your player waits where you left off.");
        await Press("Sign out");
    }

    /// <summary>What the map has to say before the first step, each time it opens.</summary>
    protected async Task ReadNotices()
    {
        await HearMap();
        while (!Walks)
        {
            var button = "";
            Assert.True(await Visitor.Waits(() => Walks || (button = answers.FirstOrDefault(Visitor.CanPress) ?? "").Length > 0), "A notice can't be closed.");
            if (button.Length == 0) break;
            await Visitor.Rests();
            Keep("Notice");
            if (Visitor.CanPress(button)) await Press(button);
            await Visitor.Rests();
        }
        await IsFree();
        Assert.DoesNotContain(SoundManager.Instance!.SourceSeList, source => source is { IsPlaying: true, Loop: true });
    }

    protected async Task HearMap() => Assert.True(await Visitor.Waits(() => MapSpeaks), "The map said nothing.");

    /// <summary>Whatever was just begun comes to its end and lets the user press again.</summary>
    protected async Task IsFree() => Assert.True(await Visitor.Waits(() => Locks == 0), "The screen stays locked.");

    /// <summary>From whatever lies over it, back to the map. New awards have another button.</summary>
    protected async Task CloseAll()
    {
        while (Scenes.First<MapUIController>() is { IsCovered: true } && !Scenes.IsLoaded(SceneNames.NewAwards))
        {
            await PressIcon("close");
            await Visitor.Rests(0.8);
            Keep("Closed");
        }
    }

    /// <summary>On the page of a street team: takes somebody in and saves it.</summary>
    protected async Task TakeIntoTeam(string player)
    {
        await Press(player);
        await See("Choose");
        await Visitor.Rests(1);
        Keep("His cards");
        await Press("Choose");
        await Visitor.Rests(1);
        Keep("Chosen");
        await Press("Save team");
        await See("Team saved. Looks good on paper.");
        await Press("Close");
        await Visitor.Rests();
    }

    /// <summary>The errors logged since the last call, and failed tasks that nobody has looked at.</summary>
    protected string[] TakeErrors()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        lock (errors)
        {
            var texts = errors.Select(line => line.Text).ToArray();
            errors.Clear();
            return texts;
        }
    }

    public virtual void Dispose()
    {
        Log.Written -= Judge;
        TaskScheduler.UnobservedTaskException -= Judge;
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected void Keep(string name)
    {
        var folder = Directory.CreateDirectory(Path.Combine(Pictures, GetType().Name)).FullName;
        Visitor.SaveScreen(Path.Combine(folder, $"{++steps:00} {string.Concat(name.Split(Path.GetInvalidFileNameChars()))}.png"));
    }

    void Judge(LogLine line)
    {
        if (line.IsError || line.ReportsMissing) lock (errors) errors.Add(line);
    }

    void Judge(object? sender, UnobservedTaskExceptionEventArgs e) =>
        Judge(new(LogKind.Exception, $"Nobody looked at this: {e.Exception.InnerException}", "", DateTime.UtcNow));

    static string FolderOf([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
