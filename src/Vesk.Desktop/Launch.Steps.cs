/*
 * Starts the program in the order that the Launch constructor calls these steps. The data folder
 * is claimed first, because the log, settings, stores and server all live in it. A window with one
 * frame follows, then the stores, sound and server, and last the game, which waits for Content
 * before it shows a scene. The steps share the fields log, settings, host, window and server; a
 * step that throws makes the constructor dispose whatever is already set. Expected failures become
 * LaunchException, whose message is shown to the user.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Kiln;
using Vesk.Content;
using Vesk.DevTools;
using Vesk.Server;
using Vesk.Town;

namespace Vesk.Desktop;

public sealed partial class Launch
{
    void TakeDataFolder()
    {
        try
        {
            // This exception passes the filter below unchanged, since LaunchException is no
            // IOException.
            if (!DataFolder.TryUse(options.DataFolder))
                throw new LaunchException($"The game is already running with the data in {options.DataFolder}. To start a second one, give it its own folder: --data DIR");
            // The log opens before the settings are read, so a warning about unreadable settings
            // still gets into it.
            log = new(DataFolder.Folder("logs"));
            settings = Settings.Load(DataFolder.File("settings.json"));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new LaunchException($"The game can't save its data in {options.DataFolder}: {e.Message}\nTo use another folder: --data DIR");
        }
        Log.Info($"The log of this run is {log.Path}");
    }

    /// <summary>Opens fonts and images, which everything after the first frame needs, while the window is opening.</summary>
    void OpenContent() => Content = services.Start("Content", () =>
    {
        GameContent.Open(options.MadeFolder ?? DataFolder.Folder("made"));
        return Task.FromResult<IAsyncDisposable?>(Assets.Cache);
    });

    void OpenWindow()
    {
        // The field is set before the window is tried, so that Dispose can end the host if there
        // is no window.
        host = new();
        try
        {
            window = new(host, new() { Title = GameName.Read(), IsVirtual = options.IsVirtual, Size = options.Size });
        }
        catch (NoWindowException e)
        {
            throw new LaunchException(e.Message);
        }
        EndOnSignals(window);
        Scenes.Learn(typeof(Launch).Assembly);
        Scenes.Load(FirstPicture.SceneName);
        // One frame is run by hand, because the window's own loop starts only in Run, after the
        // constructor.
        window.RunFrame();
        LogTimeSinceStart("The first picture");
    }

    static void OpenStores()
    {
        Preferences.Open(DataFolder.File("preferences.json"));
        Device.OpenState(DataFolder.File("device.json"));
        SystemSetting.LoadKeys();
        FirstTown.Choose(SystemSetting.GetLangCode());
    }

    /// <summary>Starts what the first frame doesn't wait for.</summary>
    void StartBackgroundServices()
    {
        var device = DeviceLocation.Walker;
        var start = new Place(device.Latitude, device.Longitude);
        // Stores the function for later calls and also calls it at once, so the server starts
        // early. Nobody awaits this first task; a failure is noticed by the next call. With a
        // RestOrigin in the settings, neither happens.
        if (Settings.HasOwnServer) (Config.OwnServer = () => EnsureServerRuns(start))();
        services.Start("Sound", async () =>
        {
            await Sound.Open();
            return null;
        });
    }

    /// <summary>Awaited before every call to the server. Restarts it after a failure: the disk may have room again, or another port work.</summary>
    /// <param name="start">Where new players begin.</param>
    Task EnsureServerRuns(Place start)
    {
        lock (services)
        {
            // No server yet starts one, and one that is starting or running is shared. Only a
            // faulted task goes on to the restart below.
            if (server is not { IsFaulted: true }) return server ??= services.Start("Server", () => StartServer(start));
            // Loading again tests the port and picks another if it is taken, so the client's
            // address must be renewed before the next start.
            settings = Settings.Load(DataFolder.File("settings.json"));
            Config.RestOrigin = Settings.Origin;
            return server = services.Start("Server", () => StartServer(start));
        }
    }

    async Task<IAsyncDisposable?> StartServer(Place start)
    {
        Config.LacksRights = false;
        try
        {
            // Awaited here, not just returned, so that a failure during the start reaches the
            // catch below. Rethrowing it leaves the task faulted, which is what permits a restart.
            return await ServerHost.Start(new()
            {
                DataFolder = DataFolder.Folder("server"),
                Port = Settings.Port,
                Secret = Settings.Secret,
                DeveloperMode = options.IsDeveloper,
                Start = start,
                Tutorial = !options.SkipsTutorial,
                Pictures = new ServerPictures(),
                Log = ServerLog.Write
            });
        }
        catch (UnauthorizedAccessException)
        {
            Config.LacksRights = true;
            throw;
        }
    }

    /// <summary>Replaces the first frame with the game as soon as fonts and images are ready.</summary>
    void StartGame()
    {
        (Config.RestOrigin, Config.RestSecret, Config.ClientVersion) = (Settings.Origin, Settings.Secret, Settings.GameVersion);
        // Screenshots show what users see.
        SystemSetting.IsDeveloper = options is { IsDeveloper: true, ScreenshotFolder: null };
        KilnStoreOpener.Page = Settings.StorePage;
        Scenes.Learn(typeof(SystemBuilder).Assembly);
        Waits.Run(async () =>
        {
            // If it failed, the reason has been logged by then.
            await Waits.Own(Task.WhenAny(Content));
            // Closing the window makes Run return 1. Screenshots and checks drive the window
            // themselves from Run, so nothing is opened for them here.
            if (Content.IsFaulted) Window.Close();
            else if (options.ScreenshotFolder != null || options.IsCheck) return;
            else if (options.Scenes is [var scene]) await new DeveloperVisit(Waits).Open(scene);
            else await BeginGame();
        });
    }

    async Task BeginGame()
    {
        Window.SetIcon(Draw.GameIcon());
        if (options.IsDeveloper) LogMenu.Keep();
        SystemBuilder.ForceReboot();
        await Waits.Until(() => SystemBuilder.IsInitialized.CurrentValue);
        LogTimeSinceStart("The way to the title");
        // If there is no title scene, the wait ends at once instead of lasting forever.
        await Waits.Until(() => Scenes.Find(SceneNames.Title)?.All<MoviePlayer>().Any(movie => movie.IsPlaying) ?? true);
        LogTimeSinceStart("The title's picture");
    }

    /// <summary>The first signal closes the window; a second one has its default effect.</summary>
    void EndOnSignals(Window window)
    {
        foreach (var kind in new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP })
            signals.Add(PosixSignalRegistration.Create(kind, signal =>
            {
                // Cancel suppresses the signal's default effect. It is decided before Close is
                // called, while IsClosing still tells whether the window was closing already.
                signal.Cancel = !window.IsClosing;
                window.Close();
            }));
    }

    static void LogTimeSinceStart(string what) => Log.Info($"{what} took {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0} ms.");
}
