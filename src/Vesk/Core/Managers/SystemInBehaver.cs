namespace Vesk;

/// <summary>
/// A manager that lives in the scene "SystemIniters" from boot to reboot. Its registrar makes it once; it initialises itself when it starts.
/// </summary>
public abstract class SystemInBehaver<T> : Component where T : SystemInBehaver<T>
{
    static T? instance;

    /// <summary>The registered manager, or null before registration and after its end.</summary>
    public static T? Instance => instance.Live();

    public virtual bool IsInitialized
    {
        get;
        protected set
        {
            if (field) throw new InvalidOperationException("SystemInBehaverが２回初期化されました:" + Actor.Name);
            field = true;
        }
    }

    public abstract void Initialize();

    public static void SystemSetup(T manager)
    {
        if (!instance.IsAlive()) instance = manager;
    }

    protected override void Start()
    {
        if (ReferenceEquals(Instance, this)) Initialize();
        else Actor.Destroy();
    }
}
