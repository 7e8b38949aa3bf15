namespace Kiln;

/// <summary>
/// Something that an actor does. Override what you need: the engine only calls what is overridden.
/// A destroyed component's fields stay readable; ask <see cref="Life.IsAlive"/> before you act on an old reference.
/// </summary>
public abstract partial class Component
{
    Actor? actor;
    bool enabled = true;
    bool awake;
    bool on;
    bool started;

    public Actor Actor => actor ?? throw new InvalidOperationException($"{GetType().Name} is on no actor yet.");

    internal bool HasActor => actor != null;

    public Transform Transform => Actor.Transform;
    public RectTransform Rect => Actor.Rect;
    public bool IsDestroyed { get; internal set; }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (actor is { Scene: { IsBuilding: false }, Active: true } && !IsDestroyed)
            {
                if (value) Wake();
                else TurnOff();
            }
            actor?.Transform.MarkChanged();
        }
    }

    /// <summary>Enabled, on an active actor in a scene.</summary>
    public bool IsLive => on;

    /// <summary>Called once, when its actor first becomes active, after the whole tree around it has been built.</summary>
    protected virtual void Awake()
    {
    }

    protected virtual void OnEnable()
    {
    }

    /// <summary>Called once, before the first <see cref="Update"/>, never inside the call that creates it.</summary>
    protected virtual void Start()
    {
    }

    protected virtual void FixedUpdate()
    {
    }

    protected virtual void Update()
    {
    }

    protected virtual void LateUpdate()
    {
    }

    protected virtual void OnDisable()
    {
    }

    protected virtual void OnDestroy()
    {
    }

    /// <summary>Called when the window was minimised (true) or restored.</summary>
    protected virtual void OnPause(bool paused)
    {
    }

    public void Destroy()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        KilnHost.Current.Objects.Bury(this);
    }

    public T? Get<T>() where T : class => Actor.Get<T>();

    public override string ToString() => $"{GetType().Name} on {actor?.Path ?? "nothing"}";

    internal virtual void Join(Actor owner) => actor = owner;

    internal void Wake()
    {
        if (IsDestroyed) return;
        if (!awake)
        {
            awake = true;
            Do(Stage.Awake);
        }
        if (!enabled || on || IsDestroyed || !Actor.Active) return;
        on = true;
        KilnHost.Current.Objects.Add(this);
        Do(Stage.OnEnable);
    }

    internal void Sleep()
    {
        waits?.ActorSleeps();
        TurnOff();
    }

    void TurnOff()
    {
        if (!on) return;
        on = false;
        KilnHost.Current.Objects.Remove(this);
        Do(Stage.OnDisable);
    }

    internal void End()
    {
        IsDestroyed = true;
        TurnOff();
        if (awake) Do(Stage.OnDestroy);
        waits?.End();
        actor?.Remove(this);
    }

    internal bool NeedsStart => on && !started && !IsDestroyed;

    internal void RunStart()
    {
        if (!NeedsStart) return;
        started = true;
        Do(Stage.Start);
    }

    internal void RunUpdate()
    {
        if (on && started && !IsDestroyed) Do(Stage.Update);
    }

    internal void RunLateUpdate()
    {
        if (on && started && !IsDestroyed) Do(Stage.LateUpdate);
    }

    internal void RunFixedUpdate()
    {
        if (on && started && !IsDestroyed) Do(Stage.FixedUpdate);
    }

    internal void RunPause(bool paused) => Do(paused ? Stage.Pause : Stage.Resume);

    enum Stage
    {
        Awake,
        OnEnable,
        Start,
        FixedUpdate,
        Update,
        LateUpdate,
        OnDisable,
        OnDestroy,
        Pause,
        Resume
    }

    /// <summary>A component's failure is logged and doesn't stop the frame.</summary>
    void Do(Stage stage)
    {
        try
        {
            switch (stage)
            {
                case Stage.Awake: Awake(); break;
                case Stage.OnEnable: OnEnable(); break;
                case Stage.Start: Start(); break;
                case Stage.FixedUpdate: FixedUpdate(); break;
                case Stage.Update: Update(); break;
                case Stage.LateUpdate: LateUpdate(); break;
                case Stage.OnDisable: OnDisable(); break;
                case Stage.OnDestroy: OnDestroy(); break;
                case Stage.Pause: OnPause(true); break;
                case Stage.Resume: OnPause(false); break;
            }
        }
        catch (OperationCanceledException)
        {
            // A wait ended with its owner: nothing went wrong.
        }
        catch (Exception e)
        {
            Log.Error(e, $"{stage} of {this} failed");
        }
    }
}
