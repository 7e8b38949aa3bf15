/*
 * Drives the album by keyboard alone: keys open an entry's page, and Escape closes that page but
 * leaves the scene loaded.
 */
using Kiln;
using Vesk.Team;

namespace Vesk.Tests.Screens;

/// <summary>The album at a real server.</summary>
public sealed class AlbumTests : ScreenTest
{
    [Fact]
    public void Keys_open_a_page_and_lead_back()
    {
        Begin();
        var album = Open<PlayerDirectoryController>(SceneNames.PlayerDirectory);
        // The first Down marks entry 0 and the second entry 1, which Space opens; hence the title
        // is compared with ProgressList[1].
        foreach (var key in new[] { Key.Down, Key.Down, Key.Space }) Type(key);
        StepUntil(album.Page.Window.IsOpen);
        Assert.Equal(WorldManager.Instance!.UserInfomation.PlayerDirectoryList!.ProgressList![1].Name.ToLString(), album.Page.Frame.Title.Text);

        // Escape is typed only once no lock is held.
        StepUntil(() => Locks == 0);
        Type(Key.Escape);
        StepUntil(album.Page.Window.IsClose);
        Assert.True(Scenes.IsLoaded(SceneNames.PlayerDirectory));
        Assert.Empty(Errors);
    }

    void Type(Key key)
    {
        Keys.KeyDown(key);
        Step();
        Keys.KeyUp(key);
        Step(30);
    }
}
