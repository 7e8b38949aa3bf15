/*
 * Checks that preferences survive from one run to the next, and what happens when their file is
 * broken or can't be written. Each test has a folder of its own, and Start stands for a new run of
 * the game: it disposes the old host, which saves, and opens the same file again. Warnings are
 * gathered in lines.
 */
namespace Kiln.Tests;

public sealed class PreferencesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("preferences").FullName;
    readonly List<LogLine> lines = [];
    KilnHost? host;

    public PreferencesTests() => Log.Written += lines.Add;

    /// <summary>
    /// Hides System.IO.File within this class, which is why that one is written out in full below.
    /// </summary>
    string File => Path.Combine(folder, "preferences.json");

    public void Dispose()
    {
        // The host goes first, because it may still write into the folder. Log.Written outlives
        // the test, so the handler has to be taken off again.
        host?.Dispose();
        Log.Written -= lines.Add;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Values_come_back_in_the_next_run()
    {
        // Quotes, a line break, a null character and, at the end, half of a surrogate pair. That
        // half can't be written as UTF-8, so the comparison below leaves the last character out.
        const string text = "\"Pelé\"\n\0 球 \uD83D";
        Start();
        Preferences.SetInt("int", int.MinValue);
        Preferences.SetFloat("float", 0.1f);
        Preferences.SetFloat("no number", float.NaN);
        Preferences.SetText("text", text);
        Preferences.SetText("gone", "x");
        Preferences.Delete("gone");
        Preferences.SetInt("changed", 1);
        // A key has one kind of value at a time: the text drives out the number, and GetInt falls
        // back to 7.
        Preferences.SetText("changed", "one");

        Start();
        Assert.Equal(int.MinValue, Preferences.GetInt("int"));
        Assert.Equal(0.1f, Preferences.GetFloat("float"));
        Assert.Equal(float.NaN, Preferences.GetFloat("no number"));
        Assert.Equal(text[..^1], Preferences.GetText("text")[..^1]);
        Assert.False(Preferences.Has("gone"));
        Assert.Equal((7, "one"), (Preferences.GetInt("changed", 7), Preferences.GetText("changed")));
    }

    [Fact]
    public void Flushes_of_a_frame_are_one_write_that_only_the_owner_can_read()
    {
        Start();
        for (var i = 0; i < 100; i++)
        {
            Preferences.SetInt($"key {i}", i);
            Preferences.Flush();
        }
        Assert.False(System.IO.File.Exists(File));

        host!.Step();
        // The write may end after Step has returned, so the file is waited for.
        Assert.True(SpinWait.SpinUntil(() => System.IO.File.Exists(File), 5000));
        Assert.Contains("key 99", System.IO.File.ReadAllText(File));
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, System.IO.File.GetUnixFileMode(File));
    }

    /// <summary>
    /// Nothing at all, valid JSON without an object, JSON that breaks off, and a text where a
    /// number belongs.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{\"ints\"")]
    [InlineData("{\"Ints\": {\"a\": \"b\"}, \"Floats\": {}, \"Texts\": {}}")]
    public void A_broken_file_is_set_aside_and_the_game_starts_with_defaults(string content)
    {
        System.IO.File.WriteAllText(File, content);
        Start();
        Assert.Equal(5, Preferences.GetInt("a", 5));
        Assert.Equal(LogKind.Warning, lines.Single().Kind);
        Preferences.SetInt("a", 6);

        Start();
        Assert.Equal(6, Preferences.GetInt("a", 5));
        // Single also shows that the second start found a sound file and set nothing aside.
        Assert.Equal(content, System.IO.File.ReadAllText(Directory.GetFiles(folder, "*.broken-*").Single()));
    }

    [Fact]
    public void A_write_that_fails_half_way_leaves_the_old_file()
    {
        Start();
        Preferences.SetInt("a", 1);
        Start();
        // New content is first written under this name, so a folder in its place makes the write
        // fail before the old file is touched.
        Directory.CreateDirectory(File + ".new");
        Preferences.SetInt("a", 2);

        Start();
        Assert.Equal(1, Preferences.GetInt("a"));
        Assert.Equal(LogKind.Warning, lines.Single().Kind);
    }

    /// <summary>Ends the run before, which writes what has changed, and begins another.</summary>
    void Start()
    {
        host?.Dispose();
        host = new();
        Preferences.Open(File);
    }
}
