using Vesk.Content.People;
using Vesk.Effects;

namespace Vesk.Cutscene;

/// <summary>
/// Plays cut-scenes on numbered channels; the latest one that has a camera is seen.
/// <code>
/// await Own(demos.Load(keys));                       // behind a curtain
/// var end = await Own(demos.Play(DemoManager.MainDemoChannel, new(key) { offenseMember = [user], ball = ball }));
/// </code>
/// </summary>
public sealed class DemoManager : Component
{
    public const int MainDemoChannel = 0;
    public const int SubDemoChannel = 1;

    /// <summary>For scenes that are only a view of the players, seen whenever the other channels have none.</summary>
    public const int CameraDemoChannel = 9;

    const int ChannelMax = 10;
    const string SkipSound = UiSound.Confirm;

    static DemoManager? instance;

    readonly SingleDemoPlayer[] singleDemoPlayers;
    readonly DemoXXLoader loader;

    public DemoManager()
    {
        loader = new(this);
        singleDemoPlayers = [.. Enumerable.Range(0, ChannelMax).Select(_ => new SingleDemoPlayer(this))];
    }

    public static DemoManager? Instance => instance.Live();

    /// <summary>The camera that shows the scenes.</summary>
    public Camera? DemoCamera { get; private set; }

    internal IEnumerable<Showing> Showings => singleDemoPlayers.Select(player => player.Showing).OfType<Showing>();

    /// <summary>What scenes have given back since the last frame.</summary>
    internal List<Actor> Returned { get; } = [];

    internal DemoUI? UI { get; private set; }

    /// <summary>Null without a camera.</summary>
    internal SpeedLines? LinesBehind { get; private set; }

    internal SpeedLines? LinesBefore { get; private set; }

    internal Actor Cursor { get; } = CursorModel.Build();

    /// <summary>Whether the cursor is seen over whoever is marked in a scene.</summary>
    public bool HasCursor { get; set; } = true;

    internal SoccerPlayer? Keeper => loader.Keeper.Live();

    /// <summary>False when it is destroyed or off.</summary>
    internal bool CanPlay => this.IsAlive() && IsLive && Actor.Active;

    /// <summary>Directs this camera from now on. The sunlight moves with its cuts.</summary>
    public void SetCamera(Camera camera)
    {
        DemoCamera = camera;
        camera.Actor.GetOrAdd<CameraBrain>().Cut += view => SoccerStage.LightFrom(camera, view.Target - view.Eye);
        foreach (var pass in (CameraPass[])[camera.Actor.GetOrAdd<RadialBlur>(), camera.Actor.GetOrAdd<ColorInversion>(), camera.Actor.GetOrAdd<DepthOfFieldEffect>()])
        {
            pass.Enabled = false;
            pass.Prepare().Forget();
        }
        (LinesBehind, LinesBefore) = (SpeedLines.Behind(camera), SpeedLines.Before(camera));
        Renderer.Prepare([GhostEffect.Cloth]).Forget();
        Renderer.Prepare(camera.Actor).Forget();
    }

    /// <summary>Loads scenes in advance, so that they begin at once. Others start a moment late.</summary>
    /// <returns>A task that ends when all are ready, even if some of the keys have no scene.</returns>
    public Task Load(params IEnumerable<string> keys) => Task.WhenAll(keys.Distinct().Select(loader.Load).ToArray());

    /// <summary>
    /// Plays a scene instead of what the channel shows. The task always ends, and only once: when the scene is over, skipped, stopped,
    /// replaced or missing. The caller continues at once, while the last frame stays until something else is played, so there is no gap
    /// between two scenes.
    /// </summary>
    public Task<DemoEnd> Play(int channel, PlayInfo info) => singleDemoPlayers[channel].Play(info, loader.Load(info.keyCode));

    /// <summary>Ends what the channel shows or waits for, and gives back what it was lent.</summary>
    public void Stop(int channel) => singleDemoPlayers[channel].Stop();

    public void Stop()
    {
        foreach (var player in singleDemoPlayers) player.Stop();
    }

    /// <summary>Freezes the picture until it is resumed or replaced.</summary>
    public void Pause(int channel) => singleDemoPlayers[channel].IsPaused = true;

    public void Resume(int channel) => singleDemoPlayers[channel].IsPaused = false;

    /// <summary>How far the scene of a channel has got, in its own seconds; null if there is none.</summary>
    public double? TimeOf(int channel) => singleDemoPlayers[channel].Time;

    /// <summary>The key of a channel's scene; null for none.</summary>
    public string? KeyOf(int channel) => singleDemoPlayers[channel].Key;

    /// <summary>Skips all scenes after a tap: whoever awaits one continues with what comes next.</summary>
    public void SkipAndStop(bool isHeard = true)
    {
        if (isHeard) SoundManager.Instance?.PlaySe(SkipSound);
        foreach (var player in singleDemoPlayers) player.Skip();
    }

    protected override void Awake()
    {
        if (Instance == null) instance = this;
        UI = DemoUI.Build();
        UI.Actor.SetParent(Actor);
        Cursor.ActiveSelf = false;
        Cursor.SetParent(Actor);
    }

    protected override void LateUpdate() => HideIdle();

    /// <summary>Makes sure that nothing waits forever for a scene of a disabled manager.</summary>
    protected override void OnDisable()
    {
        Stop();
        HideIdle();
    }

    /// <summary>Hides everybody who is in no scene, but only at the end of a frame, as most of them play in the next scene.</summary>
    void HideIdle()
    {
        foreach (var thing in Returned)
            if (thing.IsAlive() && !Showings.Any(showing => showing.Has(thing))) thing.ActiveSelf = false;
        Returned.Clear();
    }
}
