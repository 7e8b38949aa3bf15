using System.Diagnostics;
using System.Runtime.InteropServices;
using Kiln;

namespace Vesk.Desktop;

public sealed partial class Launch
{
    void TakeDataFolder()
    {
        if (!DataFolder.TryUse(options.DataFolder))
            throw new LaunchException($"The game already runs with the data in {options.DataFolder}. Another one needs a folder of its own: --data DIR");
        log = new(DataFolder.Folder("logs"));
        Log.Info($"The log of this run is {log.Path}");
        settings = Settings.Load(DataFolder.File("settings.json"));
    }

    void OpenWindow()
    {
        host = new();
        try
        {
            window = new(host, new() { Title = GameName.Read(), IsVirtual = options.IsVirtual, Size = options.Size });
        }
        catch (NoWindowException e)
        {
            throw new LaunchException($"{e.Message} \"--virtual\" draws without a screen.");
        }
        EndOnSignals(window);
        Scenes.Learn(typeof(Launch).Assembly);
        Scenes.Load(FirstPicture.SceneName);
        window.RunFrame();
        Log.Info($"The first picture took {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0} ms.");
    }

    static void OpenStores()
    {
        Preferences.Open(DataFolder.File("preferences.json"));
        Device.Remember(DataFolder.File("device.json"));
    }

    /// <summary>Starts what the first picture need not wait for. The server, fonts and content join here.</summary>
    void StartCompany()
    {
        company.Start("Sound", async () =>
        {
            await Sound.Open();
            return null;
        });
    }

    /// <summary>The game's own scenes are learned here, and its first one follows the first picture.</summary>
    void StartGame()
    {
    }

    /// <summary>The first signal closes the window; the second one ends the program as usual.</summary>
    void EndOnSignals(Window window)
    {
        foreach (var kind in new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP })
            signals.Add(PosixSignalRegistration.Create(kind, signal =>
            {
                signal.Cancel = !window.IsClosing;
                window.Close();
            }));
    }
}
