using Kiln;

namespace Vesk.Desktop.Tests;

public class LogFileTests : FolderTest
{
    [Fact]
    public void The_game_goes_on_when_its_log_cannot_be_written()
    {
        // Folders stand where the file of the next moments would be.
        var now = DateTime.Now;
        for (var second = 0; second < 5; second++) Directory.CreateDirectory(PathOf($"{now.AddSeconds(second):yyyy-MM-dd-HHmmss}.log"));
        using (new LogFile(Folder)) Log.Info("Nobody reads this.");
        Assert.Empty(Directory.GetFiles(Folder));
    }
}
