using Kiln;

namespace Vesk.Tests;

/// <summary>A screen that is opened by itself finds a connected user who owns something.</summary>
public sealed class DeveloperStartTests : UserTest
{
    [Fact]
    public void The_open_scene_is_the_screen()
    {
        SignIn();
        Step(30);

        Assert.False(Scenes.IsLoaded(SceneNames.Title));
        Assert.Equal(Connection.GetUserKey(), WorldManager.Instance!.UserDetail!.Key);
        Assert.Empty(Errors);
        Assert.Empty(Server.Errors);
    }
}
