/*
 * Reads the sources of the game as text and fails if a folder uses a room that isn't open to it.
 * Rooms are whatever folders lie beside the floors, so a new one is checked without a change here.
 * Each file's namespace is compared with its folder too, because the check of the usings takes
 * namespaces for folders. Breaches are collected first, so one run names them all.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Vesk.Tests;

/// <summary>The README of the game tells which folders may know which others.</summary>
public partial class FloorsAndRoomsTests
{
    static readonly string[] floors = ["Core", "Ui", "Api", "World", "Screens"];

    /// <summary>Rooms that serve others.</summary>
    static readonly string[] shared = ["Effects", "Cutscene", "Social"];

    [Fact]
    public void Rooms_meet_only_through_the_floors()
    {
        var root = Root();
        var rooms = Directory.GetDirectories(root).Select(folder => Path.GetFileName(folder)!).Except([.. floors, "Unused", "bin", "obj"]).ToArray();
        var breaches = new List<string>();
        foreach (var folder in (string[])[.. floors, .. rooms])
            foreach (var file in Directory.EnumerateFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories))
            {
                var code = File.ReadAllText(file);
                // A file in Duel must declare Vesk.Duel, while one in Core, Ui, World or Screens
                // declares plain Vesk.
                var home = folder == "Api" || rooms.Contains(folder) ? "Vesk." + folder : "Vesk";
                // A file in which the pattern finds no namespace yields an empty text and counts
                // as a breach.
                if (Namespace().Match(code).Groups[1].Value is var lies && lies != home && !lies.StartsWith(home + ".Rest", StringComparison.Ordinal)) breaches.Add($"{file} lies in {lies}");
                // Floors may use no room, not even a shared one.
                string[] open = floors.Contains(folder) ? [] : [folder, .. shared];
                breaches.AddRange(Using().Matches(code).Select(match => match.Groups[1].Value).Intersect(rooms).Except(open).Select(room => $"{file} uses {room}"));
            }

        Assert.Empty(breaches);
        // If no rooms were found, no using could be a breach, so a known one must be among them.
        Assert.Contains("Duel", rooms);
    }

    [GeneratedRegex(@"^namespace ([\w.]+);", RegexOptions.Multiline)]
    private static partial Regex Namespace();

    [GeneratedRegex(@"^using .*\bVesk\.(\w+)", RegexOptions.Multiline)]
    private static partial Regex Using();

    /// <summary>
    /// The compiler fills in the path of this source file, so the sources must still lie where they
    /// were built.
    /// </summary>
    static string Root([CallerFilePath] string here = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, "..", "..", "..", "src", "Vesk"));
}
