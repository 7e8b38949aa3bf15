/*
 * Turns the words of the command line into one immutable record that the rest of the start reads.
 * TryParse goes through the words in order, and With answers each with a changed copy, or null if
 * it can't use the word. Rules that depend on several options, such as the number of screens, are
 * checked only after the last word. Some properties are derived from others, so they hold whatever
 * the order of the words.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Vesk.DevTools;

namespace Vesk.Desktop;

/// <summary>The command-line options.</summary>
public sealed record LaunchOptions
{
    public static readonly string Usage = $"""
        SCENE             open only this screen, for a test user with a separate data folder
        --data DIR        keep all data in this folder instead of the usual one
        --skip-tutorial   take new players straight to the map
        --developer       unlock developer features; F12 shows the log, F1 to F6 decide duels
        --virtual         run without a screen
        --size WxH        open the window at this size
        --shots DIR       save a picture of each SCENE listed after it, then quit
        --check [NAME …]  try the server's operations as a client would and report what broke; names: {string.Join(", ", Enum.GetNames<APITest.Category>())}
        --tour DIR        click through the first screens, save a picture of each, then quit
        --help            show this
        """;

    static readonly string usersFolder = Kiln.DataFolder.OfUser("Vesk");

    public string DataFolder { get; init; } = usersFolder;
    /// <summary>
    /// Compares the text of the paths only. It is also true for the developer folder that
    /// ForOneScreen chooses.
    /// </summary>
    public bool HasOwnData => DataFolder != usersFolder;

    /// <summary>Where portraits and other things that take long to make are kept; null is a folder among the other data.</summary>
    public string? MadeFolder { get; init; }

    public bool IsDeveloper { get; init; }

    /// <summary>New players get a name, face and home and start right on the map. Implied by the options for screens, tours and tests.</summary>
    public bool SkipsTutorial
    {
        // Computed on each read, so "--shots DIR" implies it without setting it, and an explicit
        // "--skip-tutorial" is kept in the backing field.
        get => field || ScreenshotFolder != null || Tour != null || IsCheck || Scenes.Count > 0;
        init;
    }

    public bool IsVirtual { get; init; }
    public Vector2? Size { get; init; }

    /// <summary>Folder for screenshots of <see cref="Scenes"/>.</summary>
    public string? ScreenshotFolder { get; init; }

    /// <summary>Tests the server's operations, all or the categories in <see cref="Scenes"/>, on temporary data unless a folder is given.</summary>
    public bool IsCheck { get; init; }

    /// <summary>Folder for the tour's screenshots.</summary>
    public string? Tour { get; init; }

    /// <summary>Whether somebody is sitting at the screen.</summary>
    public bool HasPlayer => !IsVirtual && !IsCheck && ScreenshotFolder == null && Tour == null;

    public bool ShowsHelp { get; init; }
    public IReadOnlyList<string> Scenes { get; init; } = [];

    /// <summary>
    /// The first problem ends the loop, and later checks keep it. When the result is false, options
    /// holds what was understood so far.
    /// </summary>
    public static bool TryParse(IReadOnlyList<string> words, out LaunchOptions options, [NotNullWhen(false)] out string? problem)
    {
        options = new();
        problem = null;
        for (var i = 0; i < words.Count && problem == null; i++)
        {
            var word = words[i];
            // Moves on to the next word and takes it as the value, even if it starts with a dash.
            // After the last word the value is null, which is reported below.
            var value = word is "--data" or "--size" or "--shots" or "--tour" ? words.ElementAtOrDefault(++i) : "";
            if (string.IsNullOrEmpty(value) && word is "--data" or "--size" or "--shots" or "--tour") problem = $"{word} needs a value.";
            else if (With(options, word, value!) is { } changed) options = changed;
            else problem = word == "--size" ? "--size needs a value such as 540x960." : $"Unknown option \"{word}\".";
        }
        // With "--check" the plain words are categories, not screens, so this returns before the
        // rules for screens, and the data folder stays as it is.
        if (options.IsCheck) return IsCheckable(options, ref problem);
        if (options.Scenes.Count > 1 && options.ScreenshotFolder == null) problem ??= "Only one screen can be opened at a time.";
        if (options.Scenes.Count == 1 && options.ScreenshotFolder == null) options = options.ForOneScreen();
        return problem == null;
    }

    static bool IsCheckable(LaunchOptions options, [NotNullWhen(false)] ref string? problem)
    {
        // No names at all is fine and finds nothing unknown.
        if (options.Scenes.FirstOrDefault(name => !Enum.TryParse<APITest.Category>(name, ignoreCase: true, out _)) is { } unknown) problem ??= $"There is no category \"{unknown}\".";
        return problem == null;
    }

    /// <summary>
    /// Keeps the test user's data apart from the player's: the usual folder gets the ending
    /// "-developer", while a folder given with "--data" stays.
    /// </summary>
    LaunchOptions ForOneScreen() => this with { IsDeveloper = true, DataFolder = DataFolder == usersFolder ? usersFolder + "-developer" : DataFolder };

    /// <summary>
    /// A repeated option replaces its earlier value, but plain words add up in Scenes. Null means
    /// an unknown option or a bad size; TryParse picks the message. A new option with a value must
    /// also be named in TryParse, or it gets an empty one.
    /// </summary>
    static LaunchOptions? With(LaunchOptions options, string word, string value) => word switch
    {
        "--data" => options with { DataFolder = value },
        "--developer" => options with { IsDeveloper = true },
        "--skip-tutorial" => options with { SkipsTutorial = true },
        "--virtual" => options with { IsVirtual = true },
        "--size" => ParseSize(value) is { } size ? options with { Size = size } : null,
        "--shots" => options with { ScreenshotFolder = value },
        "--check" => options with { IsCheck = true, IsDeveloper = true, IsVirtual = true },
        "--tour" => options with { Tour = value },
        "--help" => options with { ShowsHelp = true },
        _ when !word.StartsWith('-') => options with { Scenes = [.. options.Scenes, word] },
        _ => null
    };

    /// <summary>
    /// "540x960" splits into 540 and 960 and gives that size. "540" has one part, and "99x960" is
    /// below the limit of 100, so both give null.
    /// </summary>
    static Vector2? ParseSize(string text)
    {
        var parts = text.Split('x');
        return parts.Length == 2 && uint.TryParse(parts[0], out var width) && uint.TryParse(parts[1], out var height)
               && width is >= 100 and <= 10000 && height is >= 100 and <= 10000
            ? new(width, height)
            : null;
    }
}
