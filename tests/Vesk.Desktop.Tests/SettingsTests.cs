/*
 * Checks how settings are made, kept and repaired by loading the same file again and again. Port
 * and secret are chosen at the first start and stay, save for a port that is taken; an unreadable
 * file is replaced, but an unsuitable server address is refused.
 */
using System.Net;
using System.Net.Sockets;

namespace Vesk.Desktop.Tests;

public class SettingsTests : FolderTest
{
    /// <summary>
    /// Hides System.IO.File within this class, which is why that one is written out in full.
    /// </summary>
    string File => PathOf("settings.json");

    [Fact]
    public void The_first_start_makes_what_later_ones_keep()
    {
        var first = Settings.Load(File);
        Assert.True(first.Secret.Length >= 32);
        Assert.Equal($"http://127.0.0.1:{first.Port}", first.Origin);
        Assert.True(first.HasOwnServer);
        // The file holds the secret, so only its owner may read and write it. Windows has no such
        // modes.
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, System.IO.File.GetUnixFileMode(File));
        Assert.Equal(first, Settings.Load(File));
    }

    [Fact]
    public void A_port_that_somebody_else_took_is_replaced()
    {
        var first = Settings.Load(File);
        // Keeps the port busy while the settings are loaded again.
        using var thief = new TcpListener(IPAddress.Loopback, first.Port);
        thief.Start();
        var second = Settings.Load(File);
        Assert.NotEqual(first.Port, second.Port);
        Assert.Equal(first.Secret, second.Secret);
    }

    [Fact]
    public void A_broken_file_is_set_aside()
    {
        System.IO.File.WriteAllText(File, "{\"Port\": \"no");
        Assert.NotEqual(0, Settings.Load(File).Port);
        Assert.Single(Directory.GetFiles(Folder, "*.broken-*"));
    }

    /// <summary>
    /// Plain http is accepted only for this machine. A path is refused, but a single slash at the
    /// end is merely cut off.
    /// </summary>
    [Theory]
    [InlineData("https://game.example.org/", true)]
    [InlineData("http://127.0.0.1:9000", true)]
    [InlineData("http://localhost:9000", true)]
    [InlineData("http://game.example.org", false)]
    [InlineData("game.example.org", false)]
    [InlineData("file:///tmp", false)]
    [InlineData("https://game.example.org/path", false)]
    public void Another_server_is_asked_only_over_a_safe_way(string origin, bool isAllowed)
    {
        System.IO.File.WriteAllText(File, $$"""{"RestOrigin": "{{origin}}"}""");
        if (isAllowed) Assert.Equal(origin.TrimEnd('/'), Settings.Load(File).Origin);
        else Assert.Throws<LaunchException>(() => Settings.Load(File));
    }
}
