using System.Numerics;

namespace Kiln;

/// <summary>
/// The surface that the interface is built on; its actor needs a rectangle. It measures 1080 x 1920 units whatever the window, and
/// lies above all cameras unless it has one.
/// </summary>
public sealed partial class Canvas : Component, ICanvasPainter
{
    /// <summary>The size that screens are designed for.</summary>
    public static readonly Vector2 Reference = new(1080, 1920);

    /// <summary>For canvases that are scaled to fit the screen.</summary>
    internal static float PixelsPerUnit => ScaleIn(new(Screen.Width, Screen.Height));

    int order;
    Camera? camera;
    bool sortsAlone;
    bool fillsScreen;
    bool standsInWorld;

    /// <summary>Higher values are in front, across all scenes.</summary>
    public int Order
    {
        get => order;
        set => Set(ref order, value);
    }

    /// <summary>The camera that draws it, after its models.</summary>
    public Camera? Camera
    {
        get => camera;
        set => Set(ref camera, value);
    }

    /// <summary>For a canvas on another one: whether it is sorted by its own order instead of its parent's.</summary>
    public bool SortsAlone
    {
        get => sortsAlone;
        set
        {
            if (sortsAlone == value) return;
            if (!HasActor)
            {
                sortsAlone = value;
                return;
            }
            Root.Redraw();
            Leave();
            sortsAlone = value;
            if (IsLive) Join();
            Root.Redraw();
        }
    }

    /// <summary>Whether it covers the whole window, even beyond 1080 x 1920 units, so that its size depends on the window.</summary>
    public bool FillsScreen
    {
        get => fillsScreen;
        set => Set(ref fillsScreen, value);
    }

    /// <summary>Whether it stands in the world like a board, measured in metres and seen by <see cref="Camera"/>.</summary>
    public bool StandsInWorld
    {
        get => standsInWorld;
        set => Set(ref standsInWorld, value);
    }

    /// <summary>For a canvas above all cameras: returns whether it currently hides everything below it, which then isn't drawn.</summary>
    public Func<bool>? HidesOthers { get; set; }

    /// <summary>The same for one that dims what lies below it: while it returns true, the cameras' picture there is frozen.</summary>
    public Func<bool>? FreezesCameras { get; set; }

    /// <summary>The outermost canvas, which determines the scale of everything.</summary>
    internal Canvas Root => Actor.Parent?.Canvas?.Root ?? this;

    /// <summary>Whether it is painted separately, not as a part of the canvas that it is on.</summary>
    internal bool IsSeparate => sortsAlone || Actor.Parent?.Canvas == null;

    /// <summary>Canvases with equal order are sorted by when they were enabled.</summary>
    internal long Age { get; private set; }

    Camera? ICanvasPainter.Camera => Root.camera;
    bool ICanvasPainter.HidesOthers => HidesOthers?.Invoke() == true;
    bool ICanvasPainter.FreezesCameras => FreezesCameras?.Invoke() == true;

    internal override void Join(Actor owner)
    {
        base.Join(owner);
        owner.OwnCanvas = this;
        FitScreen();
    }

    protected override void OnEnable()
    {
        Join();
        Actor.Parent?.Redraw();
    }

    protected override void OnDisable()
    {
        Leave();
        Actor.Parent?.Redraw();
    }

    void Join()
    {
        FitScreen();
        if (!IsSeparate) return;
        Age = KilnHost.Current.Ui.Canvases.Add(this);
        KilnHost.Current.Display.Add(this);
    }

    void Leave()
    {
        if (!KilnHost.Current.Ui.Canvases.Remove(this)) return;
        KilnHost.Current.Display.Remove(this);
        Forget();
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (!HasActor) return;
        if (IsLive) FitScreen();
        Redraw();
    }
}
