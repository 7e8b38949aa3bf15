using System.Runtime.CompilerServices;
using Kiln;
using Vesk.Api;
using Vesk.Content;

namespace Vesk.Tests.Api;

/// <summary>A client without a window, with the managers of the connection and a server to talk to.</summary>
public abstract class ConnectedTest : PlayedTest, IDisposable
{
    static SynchronizationContext? context;

    readonly KilnHost host = new();

    protected ConnectedTest(bool needsTutorial = false)
    {
        context = SynchronizationContext.Current;
        Server = new(needsTutorial);
        Log.Written += Note;
        (Config.RestOrigin, Config.RestSecret) = (Server.Host.Address, GameServer.Secret);
        Scenes.Learn(new Boot());
        Scenes.Learn(new CommonDialogScene());
        foreach (var name in new[] { "SnsLink", "Tutorial" }) Scenes.Learn(new EmptyScene(name));
        Reboot();
    }

    protected GameServer Server { get; }

    protected List<LogLine> Errors { get; } = [];

    protected static ZRConnectionManager Manager
    {
        get
        {
            EnterGame();
            return ZRConnectionManager.Instance!;
        }
    }

    protected void Reboot()
    {
        SystemBuilder.ForceReboot();
        AwaitBoot();
    }

    /// <summary>Until the first screen would open.</summary>
    protected void AwaitBoot()
    {
        var last = ZRConnectionManager.Instance;
        StepUntil(() => ZRConnectionManager.Instance is { } next && next != last && VuiUIManager.Instance is { IsInitialized: true });
        VuiUIManager.Instance!.ConnectionClose(true);
        VuiUIManager.Instance.OpenFlickeringPrevention(0, false);
        StepUntil(() => Locks == 0);
    }

    /// <summary>From a fresh device to the realtime connection, or again as the same user.</summary>
    /// <param name="way">Of those that the server offers to sign in: the first is for somebody new.</param>
    protected void Connect(int way = 0)
    {
        VuiUIManager.Instance!.ConnectionOpen(true);
        Await(MasterDataManager.Instance!.InitMasterData());
        Manager.StartSignalRConnection();
        StepUntil(() => Manager.IsInitialized || Scenes.IsLoaded("SnsLink"));
        if (!Manager.IsInitialized) Manager.DummySnsAuth(Manager.LoginUrlInfoList[way].Url!).Forget();
        StepUntil(() => Manager.IsInitialized || Scenes.IsLoaded("Tutorial"));
        if (!Manager.IsInitialized) PlayTutorial();
        StepUntil(() => Manager.IsInitialized);
        VuiUIManager.Instance.ConnectionClose(true);
        StepUntil(() => Locks == 0);
    }

    /// <summary>The same, with texts, the state of the game and something of a screen.</summary>
    protected T ConnectWith<T>(Func<T> build) where T : Component
    {
        GameContent.Open(SharedMade.Folder);
        TestLanguage.Reset();
        var scene = Scenes.Open[0];
        scene.AddManager<WorldManager>();
        var thing = build();
        scene.Add(thing.Actor);
        StepUntil(WorldManager.IsReady);
        Connect();
        return thing;
    }

    protected virtual void PlayTutorial() => Assert.Fail("Nobody expected a tutorial.");

    protected override void Step(int frames = 1)
    {
        EnterGame();
        for (var i = 0; i < frames; i++)
        {
            host.Step();
            // Only then is something on its way.
            if (UILockManager.Instance?.GetLockCount() > 0) Thread.Sleep(1);
        }
    }

    protected override void StepUntil(Func<bool> condition, double seconds = 20, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        EnterGame();
        Expectation.StepUntil(condition, what, () => Step(), Errors.Select(line => $"{line.Text}\n{line.Stack}"), seconds);
    }

    public virtual void Dispose()
    {
        host.Dispose();
        Server.Dispose();
        Log.Written -= Note;
        GC.SuppressFinalize(this);
        Assert.DoesNotContain(Errors, line => line.ReportsMissing);
    }

    /// <summary>The test runner puts a context of its own around each test, and would wait for ever for what nobody steps any more. So whoever begins something before the first step calls this.</summary>
    protected static void EnterGame() => SynchronizationContext.SetSynchronizationContext(context);

    void Note(LogLine line)
    {
        if (!line.IsError && !line.ReportsMissing) return;
        lock (Errors) Errors.Add(line);
    }

    protected sealed class EmptyScene(string name) : SceneRecipe
    {
        public override string Name => name;

        public override void Build(Scene scene)
        {
        }
    }

    /// <summary>Begins a run of the game with what the connection needs, and nothing else.</summary>
    sealed class Boot : SceneRecipe
    {
        public override string Name => SystemBuilder.SceneName;

        public override void Build(Scene scene)
        {
            GameRun.Reset();
            scene.AddManager<CallbackLogManager>();
            scene.AddManager<MasterDataManager>();
            scene.AddManager<UILockManager>();
            scene.AddManager<VuiUIManager>();
            scene.AddManager<ZRConnectionManager>();
        }
    }
}
