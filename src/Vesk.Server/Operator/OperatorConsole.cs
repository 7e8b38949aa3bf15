/*
 * Lets an operator control a running server by typing commands. Run reads one line after another,
 * Answer splits it into a command and its argument, and Do carries it out on the server or reports
 * that it couldn't. Anything that isn't understood, a bad argument included, is answered with the
 * list of commands. The loop ends on “stop” or a signal; when the input ends, the server keeps
 * running until a signal comes.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Vesk.Server;

/// <summary>Reads the operator's commands as lines of text, for a server that runs on its own.</summary>
public static partial class OperatorConsole
{
    const string Help = """
        maintenance MINUTES TEXT   shut everybody out for that long
        maintenance MINUTES in WAIT TEXT
                                   the same after WAIT minutes, announced to everybody
        open                       end the maintenance
        require VERSION            ask older clients to update when they start
        update                     ask everybody who is connected to update
        master                     tell everybody that the master data have changed
        tiles                      tell everybody to look at the stadiums around them again
        stadium KEY                tell everybody that a stadium has changed
        zone LAT LON METRES        show no stadium there, and let nobody build
        limit LAT LON LAT LON      let nobody build between these corners
        event TITLE                announce an event when the map opens
        clear                      take back zones, limits and the event
        echo TEXT                  send a text to everybody, for tests
        stop                       stop the server
        """;

    /// <summary>Returns when the operator says so, or when the process is asked to end.</summary>
    public static async Task Run(ServerHost server, TextReader input, TextWriter output)
    {
        // Declared before the registrations so that it is disposed after them, as their handler
        // cancels it.
        using var stop = new CancellationTokenSource();
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        await output.WriteLineAsync($"The server runs at {server.Address}. “help” lists the commands.");
        try
        {
            // Reading from a terminal can't be cancelled, only abandoned.
            while (await Task.Run(input.ReadLine).WaitAsync(stop.Token) is { } line)
            {
                // Handled here because Do can only report success, not leave the loop.
                if (line.Trim() == "stop") return;
                await output.WriteLineAsync(Answer(server, line.Trim()));
            }

            // Started without a terminal: there will never be any input.
            await Task.Delay(Timeout.Infinite, stop.Token);
        }
        catch (OperationCanceledException)
        {
        }

        void Stop(PosixSignalContext signal)
        {
            // Keeps the signal from ending the process at once, so that Run can return to its
            // caller.
            signal.Cancel = true;
            stop.Cancel();
        }
    }

    static string Answer(ServerHost server, string line)
    {
        // Splits at the first space only: “zone 35.6 139.7 500” becomes “zone” and “35.6 139.7
        // 500”. A line without a space has an empty argument.
        var space = line.IndexOf(' ');
        var (command, argument) = space < 0 ? (line, "") : (line[..space], line[(space + 1)..].Trim());
        return Do(server, command, argument) ? "done" : Help;
    }

    /// <summary>
    /// False if the command is unknown or its argument doesn't fit: a case whose condition fails
    /// falls through to the default.
    /// </summary>
    static bool Do(ServerHost server, string command, string argument)
    {
        switch (command)
        {
            case "maintenance":
                return BeginMaintenance(server, argument);
            case "open":
                server.EndMaintenance();
                return true;
            // A version needs at least two parts: “2.1” is taken, “2” brings up the help.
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
            // Exactly three numbers have to be given, the last above zero. Its fraction is cut
            // off, so 500.9 becomes 500.
            case "zone" when Numbers(argument) is [var latitude, var longitude, > 0 and var metres]:
                server.CloseZone(new(latitude, longitude), (int)metres);
                return true;
            case "limit" when Numbers(argument) is [var south, var west, var north, var east]:
                server.LimitBuilding(new(south, west), new(north, east));
                return true;
            case "event" when argument != "":
                server.AnnounceEvent(argument);
                return true;
            case "clear":
                server.ClearPlans();
                return true;
            case "echo":
                server.Everyone.TestEcho(argument);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Uses the same text for all languages.</summary>
    static bool BeginMaintenance(ServerHost server, string argument)
    {
        if (Maintenance().Match(argument) is not { Success: true } match) return false;
        // “30 in 10 Back soon” gives 30 minutes, a wait of 10 and the text “Back soon”. In “30
        // Back soon” the second group is empty, which Number turns into 0, so the maintenance
        // begins at once.
        var (minutes, wait, text) = (Number(match.Groups[1].Value), Number(match.Groups[2].Value), match.Groups[3].Value);
        server.BeginMaintenance(LanguageStringValue.Create(_ => text), TimeSpan.FromMinutes(minutes), TimeSpan.FromMinutes(wait));
        return true;
    }

    /// <summary>
    /// The invariant culture makes the point the decimal sign whatever the machine's settings.
    /// </summary>
    static double Number(string text) => text == "" ? 0 : double.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>Empty if any word isn't a number.</summary>
    static double[] Numbers(string argument)
    {
        // A word that can't be read becomes NaN, which then fails the check for finite numbers, as
        // infinity does. The empty result matches neither the pattern for a zone nor the one for a
        // limit.
        var numbers = argument.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(word => double.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : double.NaN).ToArray();
        return numbers.All(double.IsFinite) ? numbers : [];
    }

    /// <summary>
    /// Minutes have up to five digits before the point, and a text is required.
    /// </summary>
    [GeneratedRegex(@"^(\d{1,5}(?:\.\d+)?)(?: in (\d{1,5}(?:\.\d+)?))? (.+)$", RegexOptions.IgnoreCase)]
    private static partial Regex Maintenance();
}
