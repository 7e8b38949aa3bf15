/*
 * Checks that GameData reads large ids exactly and opens only names of its own files.
 */
namespace Vesk.Town.Tests;

public class GameDataTests
{
    sealed record Club(long TeamId);

    /// <summary>
    /// The id lies above 2^53, where a double can no longer hold every integer.
    /// </summary>
    [Fact]
    public void Large_ids_survive() =>
        Assert.Contains(6522442022849085440, GameData.Installed.Read<Club[]>("master/team.json").Select(club => club.TeamId));

    [Theory]
    [InlineData("../GameData.cs")]
    [InlineData("master/../master/team.json")]
    [InlineData("/etc/hostname")]
    [InlineData("master")]
    public void Only_its_own_files_open(string name)
    {
        Assert.False(GameData.Installed.Has(name));
        Assert.Throws<FileNotFoundException>(() => GameData.Installed.Open(name));
    }
}
