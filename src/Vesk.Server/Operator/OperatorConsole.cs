using System.Globalization;
using System.Runtime.InteropServices;

namespace Vesk.Server;

/// <summary>Takes an operator's commands as lines of text, for a server that runs alone.</summary>
public static class OperatorConsole
{
    const string Help = """
        maintenance MINUTES TEXT   shut everybody out for so long
        open                       end the maintenance
        require VERSION            ask older clients to update when they start
        update                     ask everybody who is connected to update
        master                     tell everybody that the master data have changed
        tiles                      tell everybody to look at the stadiums around them again
        stadium KEY                tell everybody that a stadium has changed
        echo TEXT                  send a text to everybody, for tests
        stop                       stop the server
        """;

    /// <summary>Returns when the operator says so, or when the process is asked to end.</summary>
    public static async Task Run(ServerHost server, TextReader input, TextWriter output)
    {
        using var stop = new CancellationTokenSource();
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        await output.WriteLineAsync($"The server runs at {server.Address}. “help” tells what it understands.");
        try
        {
            // Reading a terminal can't be interrupted, only left.
            while (await Task.Run(input.ReadLine).WaitAsync(stop.Token) is { } line)
            {
                if (line.Trim() == "stop")
                    return;
                await output.WriteLineAsync(Answer(server, line.Trim()));
            }

            // Started without a terminal: nobody will ever write anything.
            await Task.Delay(Timeout.Infinite, stop.Token);
        }
        catch (OperationCanceledException)
        {
        }

        void Stop(PosixSignalContext signal)
        {
            signal.Cancel = true;
            stop.Cancel();
        }
    }

    static string Answer(ServerHost server, string line)
    {
        var space = line.IndexOf(' ');
        var (command, argument) = space < 0 ? (line, "") : (line[..space], line[(space + 1)..].Trim());
        return Do(server, command, argument) ? "done" : Help;
    }

    static bool Do(ServerHost server, string command, string argument)
    {
        switch (command)
        {
            case "maintenance":
                return BeginMaintenance(server, argument);
            case "open":
                server.EndMaintenance();
                return true;
            case "require" when Version.TryParse(argument, out _):
                server.RequiredVersion = argument;
                return true;
            case "update":
                server.Everyone.ClientNeedUpdate();
                return true;
            case "master":
                server.Everyone.UpdateMasterDatas();
                return true;
            case "tiles":
                server.Everyone.UpdateTileStadiumList();
                return true;
            case "stadium" when UlidText.TryParse(argument, out var stadium):
                server.Everyone.StadiumInformationUpdate(stadium);
                return true;
            case "echo":
                server.Everyone.TestEcho(argument);
                return true;
            default:
                return false;
        }
    }

    /// <summary>The one text stands for all languages.</summary>
    static bool BeginMaintenance(ServerHost server, string argument)
    {
        var words = argument.Split(' ', 2);
        if (words.Length < 2 || !double.TryParse(words[0], CultureInfo.InvariantCulture, out var minutes) || minutes <= 0)
            return false;
        var text = words[1];
        var notice = new LanguageStringValue { JA = text, EN = text, DE = text, ES = text, FR = text, IT = text, PT_BR = text, ZH_TW = text, AR = text };
        server.BeginMaintenance(notice, TimeSpan.FromMinutes(minutes));
        return true;
    }
}
