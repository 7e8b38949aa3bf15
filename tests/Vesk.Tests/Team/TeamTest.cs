/*
 * Base for tests of the team edit scene against a real server. The constructor signs in through a
 * Cable, waits for the world, adds the first players of the master list as friends and loads the
 * scene, so a test body starts with an open, idle menu. Presses then wait until no lock is held
 * and a hit test at the button's centre reaches it.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Team;
using Vesk.Tests.Api;

namespace Vesk.Tests.Team;

/// <summary>The team menu of somebody with many cards, at a real server. It presses only what is visible.</summary>
public abstract class TeamTest : UserTest
{
    protected TeamTest(int cards)
    {
        AwaitSignIn("Below");
        Cable = new(Server.Host.Address);
        // The handler has to be attached before FinishSignIn lets the login go on, or the event
        // would pass without the address being turned to the cable.
        Connection.GlobalUserLoginEvent += _ => Config.WssrServer = Cable.Address;
        FinishSignIn();
        StepUntil(WorldManager.IsReady);
        VuiUIManager.Instance!.ConnectionClose(true);
        StepUntil(() => Locks == 0);
        foreach (var player in MasterDataManager.Instance!.PlayerMasterList.Take(cards)) Await(Connection.TestAddFriendPlayer(Connection.GetUserKey(), player.MasterId));
        KilnSceneManager.Instance.LoadScene(SceneNames.MyTeamEdit);
        StepUntil(() => Menu is { IsInitialized: true, Errand.IsBusy: false } && Menu.Menu.Window.IsOpen());
    }

    /// <summary>Between the game and its server.</summary>
    protected Cable Cable { get; }

    private protected static TeamEditController? Menu => Scenes.First<TeamEditController>();

    protected static Squad Squad => WorldManager.Instance!.Squad!;

    protected TestPointer Finger => field ??= new(() => Step());

    public override void Dispose()
    {
        base.Dispose();
        Cable.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>As soon as a finger reaches it.</summary>
    protected override void Press(Component button)
    {
        StepUntil(() => Locks == 0 && IsReached(button));
        // What still opens takes no press.
        Rest();
        Finger.Click(button);
        Rest();
    }

    /// <summary>The foremost button that says so.</summary>
    protected void Press(string text)
    {
        Component? button = null;
        // The lambda keeps its find in button, so button is set once the wait ends. Null keeps the
        // wait going.
        StepUntil(() => Locks == 0 && (button = Scenes.All<ButtonFace>().LastOrDefault(face => face.Text == text && IsReached(face))) != null);
        Press(button!);
    }

    /// <summary>Closes the notice that says so.</summary>
    protected void Read(string textID, params object[] names)
    {
        Sees(textID, names);
        Press(SystemText.GetText("Close"));
    }

    protected void Sees(string textID, params object[] names)
    {
        var text = GameText.GetText(textID, names);
        StepUntil(() => Dialogs.Instance!.Actor.Scene!.All<Label>().Any(label => label.Text == text));
    }

    protected void Rest() => Step(40);

    protected IReadOnlyList<DeckValue> Stored(DECK_TYPE type) => Await(Connection.GetGameDeckList(type))!.DeckList!;

    protected static bool IsReached(Component thing)
    {
        // Climbs from the actor hit at the centre through its parents. A hit on a label inside a
        // button fails at first and matches one parent up. A hit on the thing's own parent, or on
        // something beside it under that parent, counts as well.
        for (var hit = HitTest.First(thing.Rect.ScreenCenter()); hit != null; hit = hit.Parent)
            if (hit == thing.Actor || thing.Actor.Parent == hit) return true;
        return false;
    }
}
