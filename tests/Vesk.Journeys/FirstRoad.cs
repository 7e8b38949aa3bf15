/*
 * Joins as a new user, then starts the program a second time on the same data folder and expects
 * GetUserKey to return the key noted in the first run.
 */
using Vesk.Api;

namespace Vesk.Journeys;

/// <summary>From nothing to the map's door.</summary>
public sealed class FirstRoad : Journey
{
    [Fact]
    public void A_newcomer_reaches_the_map_and_comes_back_as_the_same_user()
    {
        var user = default(Ulid);
        Play(async () =>
        {
            await JoinIn();
            user = ZRConnectionManager.Instance!.GetUserKey();
        });
        Play(async () =>
        {
            await KickOff();
            Assert.Equal(user, ZRConnectionManager.Instance!.GetUserKey());
        });
        Assert.Empty(TakeErrors());
    }
}
