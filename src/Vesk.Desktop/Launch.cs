using System.Runtime.InteropServices;
using Kiln;

namespace Vesk.Desktop;

/// <summary>
/// The program from start to end, one short step after another. The first frame comes first; anything slower starts in the
/// background, in <see cref="BackgroundServices"/>. A new part of the game adds its step here.
/// </summary>
public sealed partial class Launch : IDisposable
{
    readonly LaunchOptions options;
    readonly BackgroundServices services = new();
    readonly List<PosixSignalRegistration> signals = [];
    LogFile? log;
    KilnHost? host;
    Window? window;
    Settings? settings;
    Task? server;

    public Launch(LaunchOptions options)
    {
        this.options = options;
        try
        {
            Memory.GiveBackLargeBlocks();
            TakeDataFolder();
            OpenContent();
            OpenWindow();
            OpenStores();
            StartBackgroundServices();
            StartGame();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public KilnHost Host => host!;
    public Window Window => window!;
    public Settings Settings => settings!;

    /// <summary>Runs the program's own asynchronous work, from start to end.</summary>
    internal Waits Waits { get; } = new();

    /// <summary>Completes when fonts and images are ready to use.</summary>
    internal Task Content { get; private set; } = Task.CompletedTask;

    /// <summary>Runs the game until its window closes. Returns the program's exit code.</summary>
    public int Run()
    {
        if (options.ScreenshotFolder is { } shots) return new Screenshots(this, shots).Take(options.Scenes);
        if (options.IsCheck) return new Check(this).Run(options.Scenes);
        if (options.Tour is { } tour) return new Tour(this, tour).Run();
        Window.Run();
        return Content.IsFaulted ? 1 : 0;
    }

    /// <summary>Shuts everything down in reverse order: scenes and stores with the host, then the server, then the log.</summary>
    public void Dispose()
    {
        Waits.End();
        Config.OwnServer = null;
        host?.Dispose();
        services.Dispose();
        foreach (var signal in signals) signal.Dispose();
        Log.Info("The program ends.");
        log?.Dispose();
        DataFolder.Release();
    }
}
