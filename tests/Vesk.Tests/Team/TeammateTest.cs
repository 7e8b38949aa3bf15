/*
 * Signs a user in and waits for a ready world before a test body runs, so that subclasses can win
 * friends at once.
 */
using Vesk.Contract;

namespace Vesk.Tests.Team;

/// <summary>Somebody with teammates at a real server.</summary>
public abstract class TeammateTest : UserTest
{
    protected TeammateTest()
    {
        SignIn();
        StepUntil(WorldManager.IsReady);
        VuiUIManager.Instance!.ConnectionClose(true);
    }

    protected FriendPlayerDetail Win(MD_PlayerMaster player)
    {
        Await(Connection.TestAddFriendPlayer(Connection.GetUserKey(), player.MasterId));
        // The friend is read back from a newly fetched list, and First throws if no entry has this
        // MasterId.
        return Await(Connection.GetFriendList())!.FriendList!.First(friend => friend.MasterId == player.MasterId);
    }

    protected static bool Says(string id) => Front()?.Text.Text == GameText.GetText(id);
}
