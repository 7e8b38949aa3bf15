/*
 * Signs in at a server that demands a tutorial. Connect comes through the PlayTutorial override,
 * which chooses a name and a position, and the test then finds both in the user's details.
 */
using Vesk.Api;
using Vesk.Contract;

namespace Vesk.Tests.Api;

public sealed class TutorialTests() : ConnectedTest(needsTutorial: true)
{
    [Fact]
    public void A_new_user_enters_after_the_tutorial_as_what_he_chose_to_be()
    {
        Connect();
        var user = Await(Manager.GetUserDetail())!;
        Assert.Equal(("Lena", POSITION_ID.CAM), (user.Name, user.Position));
    }

    protected override void PlayTutorial()
    {
        Assert.Equal(API_CONNECTION_STATUS._TutorialStart, Manager.GetConnectionStatus());
        VuiUIManager.Instance!.OpenFlickeringPrevention(0, false);
        Assert.Equal(UserConfig.UserKey, Manager.UserData!.Key);
        Assert.True(Await(Manager.CreateName("Lena"))!.Ok);
        Assert.True(Await(Manager.CreatePosition(POSITION_ID.CAM))!.Ok);
        // Comes last, as it ends the stage in which the choices are made.
        Assert.True(Await(Manager.FinishTutorial())!.Ok);
    }
}
