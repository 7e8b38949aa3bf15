namespace Vesk.Town.Tests;

public class GameDataTests
{
    sealed record Club(long TeamId);

    [Fact]
    public void LargeIdsSurvive() =>
        Assert.Contains(6522442022849085440, GameData.Installed.Read<Club[]>("master/team.json").Select(club => club.TeamId));

    [Theory]
    [InlineData("../GameData.cs")]
    [InlineData("master/../master/team.json")]
    [InlineData("/etc/hostname")]
    [InlineData("master")]
    public void OnlyItsOwnFilesOpen(string name)
    {
        Assert.False(GameData.Installed.Has(name));
        Assert.Throws<FileNotFoundException>(() => GameData.Installed.Open(name));
    }
}
