/*
 * Runs the sample controllers in a signed-in game and follows them mostly through the log. The
 * constructor signs in, clears the screen of locks and only then begins to listen, so the list
 * holds the lines of the test and not those of the sign-in. Tests then add a sample to the newest
 * scene and step until the expected line has come.
 */
using Kiln;
using Vesk.Content;
using Vesk.DevTools;

namespace Vesk.Tests;

/// <summary>What developers begin scenes of their own with.</summary>
public sealed class SampleTests : UserTest
{
    readonly List<string> heard = [];

    public SampleTests()
    {
        SignIn();
        StepUntil(() => Connection.IsInitialized);
        VuiUIManager.Instance!.ConnectionClose(true);
        StepUntil(() => Locks == 0);
        Log.Written += Listen;
    }

    [Fact]
    public void A_listener_hears_how_the_connection_goes_and_comes_back()
    {
        Scenes.Open[^1].Add(new Actor("Sample")).Add(new SampleConnectorController());
        Step(2);
        Connection.Disconnection();
        Connection.ConnectionStart();
        StepUntil(() => Has("TestEcho:遅延Echo"));
        // Listen adds to the same list, and a line added during the enumeration would make it
        // throw.
        lock (heard)
        {
            // The part after the colon is the status, so the list shows the whole way from the
            // loss of the connection to its return, in order.
            Assert.Equal(
                ["Disconnected", "None", "NeedAuth", "Authorized", "Connected"],
                heard.Where(line => line.StartsWith("StatusChangeEventHandler:")).Select(line => line.Split(':')[1]));
            Assert.Contains($"UserLoginEventHandler:{Connection.GetUserKey()}", heard);
        }

        Server.Host.BeginMaintenance(new() { EN = "New grass." }, TimeSpan.FromHours(1));
        // Only a request meets the maintenance. Its result doesn't matter here, since the notice
        // is read from the log.
        Connection.GetItemList().Forget();
        StepUntil(() => Has("メンテナンス中です。"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_controller_begins_when_the_game_is_ready_and_binds_its_button()
    {
        var canvas = Ui.Canvas("TestCanvas", CanvasOrder.FrontUi).Actor;
        var button = Ui.Button(ButtonKind.Primary, ButtonSize.Large, "Next");
        button.Actor.Name = "NextButton";
        var scene = Scenes.Open[^1];
        // The controllers aren't handed the canvas or the button, so both must be in the scene
        // before them, the button under its name.
        scene.Add(canvas.With(button.Actor));
        var controllers = scene.Add(new Actor("Controllers"));
        controllers.Add(new UIControllerTest { BaseView = new(() => new Actor("View")) });
        controllers.Add(new UIControllerTestSceneController());
        StepUntil(() => Has("UIControllerTest初期化完了") && Has("UIController初期化"));
        Assert.Equal(0, Locks);
        Assert.Contains(canvas.Children, child => child.Name == "View");
        Trigger(button);
        // Trigger calls the handler directly, so the line is there without another frame.
        Assert.True(Has("おせたよん"));
        Assert.Empty(Errors);
    }

    public override void Dispose()
    {
        Log.Written -= Listen;
        base.Dispose();
    }

    void Listen(LogLine line)
    {
        lock (heard) heard.Add(line.Text);
    }

    bool Has(string text)
    {
        lock (heard) return heard.Contains(text);
    }
}
