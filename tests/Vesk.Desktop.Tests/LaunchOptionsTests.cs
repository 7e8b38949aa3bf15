/*
 * Checks which command lines are accepted and what they set.
 */
using System.Numerics;

namespace Vesk.Desktop.Tests;

public class LaunchOptionsTests
{
    [Fact]
    public void The_words_of_the_command_line_are_understood()
    {
        Assert.True(LaunchOptions.TryParse(["--data", "/tmp/x", "--virtual", "--size", "540x960", "--shots", "out", "Controls", "Flags"], out var options, out _));
        Assert.Equal(("/tmp/x", true, new Vector2(540, 960), "out"), (options.DataFolder, options.IsVirtual, options.Size!.Value, options.ScreenshotFolder));
        Assert.Equal(["Controls", "Flags"], options.Scenes);
        Assert.True(options.SkipsTutorial);
    }

    /// <summary>
    /// Refused are an option without its value, a size that isn't two positive numbers, an unknown
    /// option, and scene names alone, which the test above accepts beside --shots.
    /// </summary>
    [Theory]
    [InlineData("--data")]
    [InlineData("--size", "540")]
    [InlineData("--size", "0x960")]
    [InlineData("--fast")]
    [InlineData("--check", "Weather")]
    [InlineData("Controls", "Flags")]
    public void What_means_nothing_is_refused(params string[] words) => Assert.False(LaunchOptions.TryParse(words, out _, out _));
}
