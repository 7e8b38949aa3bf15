using System.Numerics;
using Kiln;
using Vesk.Api;
using Vesk.Tests.Api;

namespace Vesk.Tests;

/// <summary>The whole game at its title, with a real server.</summary>
public abstract class TitleTest : GameTest
{
    readonly TestPointer finger;

    /// <param name="hasGuide">Otherwise the tutorial is an empty scene, in which the test does what it likes.</param>
    protected TitleTest(bool needsTutorial = false, bool hasGuide = false)
    {
        Server = new(needsTutorial);
        finger = new(() => Step());
        (Config.RestOrigin, Config.RestSecret) = (Server.Host.Address, GameServer.Secret);
        Doors.SkipsNotices = true;
        if (!Scenes.Knows("SnsLink")) Scenes.Learn(new Bare("SnsLink"));
        if (!hasGuide) Scenes.Learn(new Bare(SceneNames.Tutorial));
        try
        {
            Boot();
        }
        catch
        {
            // Nobody disposes of what was not finished, and the next test would wait for this host.
            Dispose();
            throw;
        }
    }

    protected GameServer Server { get; }

    protected static ZRConnectionManager Connection => ZRConnectionManager.Instance!;

    protected static bool IsShown(string id) => Find(id) != null;

    protected void Press(string id) => Press(Find(id)!);

    protected override void Press(Component control)
    {
        finger.Click(control);
        Step(60);
    }

    /// <summary>Where no dialog is.</summary>
    protected void PressCorner() => PressAt(new(30, 30));

    protected void PressAt(Vector2 place)
    {
        finger.Press(place);
        finger.Release();
        Step(60);
    }

    protected void AcceptTerms()
    {
        Press("Label_Title_Touch");
        Press("Label_Terms_Accept");
        Press("OK");
    }

    protected void SignIn()
    {
        StepUntil(() => Connection.IsSNSAuthWaiting && Scenes.IsLoaded("SnsLink"));
        Connection.DummySnsAuth(Connection.LoginUrlInfoList[0].Url!).Forget();
    }

    protected void AwaitMap()
    {
        StepUntil(() => Scenes.IsLoaded(SceneNames.Map));
        StepUntil(() => Locks == 0);
        Assert.False(Scenes.IsLoaded(SceneNames.Title));
        Assert.Empty(Errors);
    }

    public override void Dispose()
    {
        base.Dispose();
        Server.Dispose();
    }

    static Label? Find(string id) => Scenes.All<Label>().FirstOrDefault(label => label.Text == GameText.GetText(id));
}
