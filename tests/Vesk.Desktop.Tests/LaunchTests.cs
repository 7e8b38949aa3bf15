using Kiln;

namespace Vesk.Desktop.Tests;

/// <summary>The whole program, without a screen.</summary>
public class LaunchTests : FolderTest
{
    LaunchOptions Options => new() { DataFolder = PathOf("data"), IsVirtual = true, Tour = PathOf("tour") };

    [Fact]
    public void It_shows_its_first_screens_and_ends_cleanly()
    {
        using (var launch = new Launch(Options)) Assert.Equal(0, launch.Run());
        Assert.NotEmpty(Directory.GetFiles(PathOf("tour"), "*.png"));
        Assert.DoesNotContain(Lines, line => line.Kind >= LogKind.Warning);
        var log = File.ReadAllText(Directory.GetFiles(PathOf("data/logs")).Single());
        Assert.Contains("The program ends.", log);
    }

    [Fact]
    public void Two_games_do_not_share_a_data_folder()
    {
        using var holder = File.Open(Path.Combine(Directory.CreateDirectory(PathOf("data")).FullName, "running"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        Assert.Throws<LaunchException>(() => new Launch(Options));
    }
}
