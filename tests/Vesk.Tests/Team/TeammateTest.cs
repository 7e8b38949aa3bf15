using Kiln;
using Vesk.Contract;

namespace Vesk.Tests.Team;

/// <summary>Somebody with teammates at a real server, and a hand that reads what stands on the buttons of dialogs.</summary>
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
        return Await(Connection.GetFriendList())!.FriendList!.First(friend => friend.MasterId == player.MasterId);
    }

    protected void Press(Key key)
    {
        Step(30);
        KilnHost.Current.Input.KeyDown(key);
        KilnHost.Current.Input.KeyUp(key);
        Step(30);
    }

    protected void Press(Component button)
    {
        Step(30);
        StepUntil(() => Locks == 0);
        new TestPointer(() => Step()).Click(button);
    }

    protected void PressFace(string id)
    {
        StepUntil(() => Find() != null);
        Press(Find()!);

        SimplePressButton? Find() => Front()?.Actor.AllInChildren<SimplePressButton>().LastOrDefault(button => button.Get<ButtonFace>()?.Text is { } text && (text == GameText.TryGetText(id) || text == SystemText.TryGetText(id)));
    }

    protected static bool Says(string id) => Front()?.Text.Text == GameText.GetText(id);

    protected static Dialog? Front() => Scenes.All<Dialog>().LastOrDefault(dialog => dialog.Panel.IsOpen());
}
