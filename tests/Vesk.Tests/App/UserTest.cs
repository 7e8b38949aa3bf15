using Kiln;
using Vesk.Api;
using Vesk.Tests.Api;

namespace Vesk.Tests;

/// <summary>Somebody who has signed in at a real server. Nothing of the way that leads there is shown.</summary>
public abstract class UserTest : GameTest
{
    protected UserTest()
    {
        Time.Clock = Clock;
        Server = new(clock: Clock);
        (Config.RestOrigin, Config.RestSecret) = (Server.Host.Address, GameServer.Secret);
    }

    /// <summary>Game and server go by it.</summary>
    protected MovedClock Clock { get; } = new();

    protected GameServer Server { get; }

    protected static ZRConnectionManager Connection => ZRConnectionManager.Instance!;

    /// <param name="below">The scene on which the test's screens open.</param>
    /// <param name="bare">Screens that nobody wants to see.</param>
    protected void SignIn(string below = "Below", params ReadOnlySpan<string> bare)
    {
        AwaitSignIn(below, bare);
        FinishSignIn();
    }

    protected void AwaitSignIn(string below, params ReadOnlySpan<string> bare)
    {
        if (!Scenes.Knows(below)) Scenes.Learn(new Bare(below));
        Scenes.Learn(new Bare("SnsLink"));
        foreach (var name in bare) Scenes.Learn(new Bare(name));
        Scenes.LoadAlone(below);
        Step();
        SystemBuilder.GameInitialize();
        StepUntil(() => ZRConnectionManager.Instance is { IsSNSAuthWaiting: true } && Scenes.IsLoaded("SnsLink"));
    }

    protected void FinishSignIn()
    {
        Connection.DummySnsAuth(Connection.LoginUrlInfoList[0].Url!).Forget();
        StepUntil(() => SystemBuilder.IsInitialized.CurrentValue);
    }

    public override void Dispose()
    {
        base.Dispose();
        Server.Dispose();
    }
}
