/*
 * Checks that the game goes from the tutorial, here an empty scene, to the map once the server has
 * a name and a finished tutorial.
 */
using Kiln;

namespace Vesk.Tests;

public sealed class AfterTutorialTests() : TitleTest(needsTutorial: true)
{
    [Fact]
    public void The_way_into_the_game_goes_on_below_the_tutorial_and_leads_to_the_map_without_another_tap()
    {
        AcceptTerms();
        SignIn();
        StepUntil(() => Scenes.IsLoaded("Tutorial") && WorldManager.CheckTutorial);
        Assert.True(MasterDataManager.IsInitMaster);
        Assert.False(Scenes.IsLoaded(SceneNames.Title));
        VuiUIManager.Instance!.OpenFlickeringPrevention(0, false);

        // The empty scene makes neither call, so the test makes both, the name first.
        Assert.True(Await(Connection.CreateName("Lena"))!.Ok);
        Assert.True(Await(Connection.FinishTutorial())!.Ok);
        AwaitMap();
        Assert.Equal("Lena", WorldManager.Instance!.UserInfomation.Game.Name);
    }
}
