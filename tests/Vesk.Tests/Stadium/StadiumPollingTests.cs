/*
 * Shows that the stadium menu finds out by itself what others have placed: the test waits for the
 * menu's controller, places a flag past it and lets a minute pass on the clock.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Stadium;

namespace Vesk.Tests.Stadium;

/// <summary>A visit to the home stadium of a real server.</summary>
public sealed class StadiumPollingTests : UserTest
{
    [Fact]
    public void What_somebody_else_places_is_seen_within_a_minute()
    {
        SignIn("Below", "Map");
        WorldManager.Instance!.RequestLoadScene(SceneNames.StadiumMenu);
        StepUntil(() => Scenes.First<StadiumMenuController>() is { IsInitialized: true });
        // The programme also says what is placed, but less often.
        Scenes.First<StadiumMenuController>()!.Programme.Destroy();
        var (here, flag) = (WorldManager.GetCurrentStadiumInfo(), MasterDataManager.Instance!.ItemMasterList.First(item => item.ItemType == ITEM_TYPE.CountryFlag).ItemId);
        Await(Connection.TestSetUserItem(Connection.GetUserKey(), flag, 1));
        Await(Connection.UseItemOnStadium(here.StadiumKey, new() { ItemId = flag, Number = 1 }));
        // Still 0, so the flag that appears later can't have been there before the clock moved.
        Assert.Equal(0, here.GetActiveFlagItemID(FlagType.Country));

        Clock.Ahead += TimeSpan.FromMinutes(1);
        StepUntil(() => here.GetActiveFlagItemID(FlagType.Country) == flag);
        Assert.Empty(Errors);
    }
}
