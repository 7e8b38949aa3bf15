/*
 * Checks when the list of check-ins offers its pass. CheckIn visits the home stadium through the
 * server, the pass is used from the list and hides its button, and a second check-in brings the
 * button back until the clock has moved on.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Map;
using Vesk.Tests.Screens;

namespace Vesk.Tests.Map;

public sealed class CheckInListTests : ScreenTest
{
    [Fact]
    public void A_pass_is_offered_only_where_the_next_check_in_would_bring_nothing()
    {
        Begin();
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), LocalItemUtility.CHECKIN_PASS, 1));
        CheckIn();
        Open<CheckInStaduimListController>(SceneNames.CheckInStadiumList);
        var pass = Scenes.First<CheckInStadiumUI>()!.PassButton;
        Press(pass);
        Answer(GameText.GetText("Word_Use"));
        Answer(SystemText.GetText("Close"));
        StepUntil(() => !pass.Actor.Active);

        CheckIn();
        // The list is closed and opened again so that it loads the second check-in.
        Scenes.First<CheckInStaduimListController>()!.RemoveScene();
        StepUntil(() => !Scenes.IsLoaded(SceneNames.CheckInStadiumList));
        Open<CheckInStaduimListController>(SceneNames.CheckInStadiumList);
        pass = Scenes.First<CheckInStadiumUI>()!.PassButton;
        Assert.True(pass.Actor.Active);
        // After 61 minutes the button must go by itself, without reopening the list.
        Clock.Ahead += TimeSpan.FromMinutes(61);
        Step(2);
        Assert.False(pass.Actor.Active);
        Assert.Empty(Errors);
    }

    void CheckIn()
    {
        var home = WorldManager.Instance!.UserDetail!.HomeStadium!.StadiumKey;
        var place = Await(Connection.GetStadiumDetailData(home))!.Locations![0];
        // The second call passes only because the pass was used before it.
        Assert.True(Await(Connection.TestCheckInStadium(home, place.Latitude, place.Longitude))!.HasBonus);
    }
}
