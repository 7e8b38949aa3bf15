using System.Numerics;

namespace Kiln;

/// <summary>
/// Everything of the interface stands on one, on an actor with a rectangle. It measures 1080 x 1920 units whatever the window,
/// and lies above all cameras unless it has one.
/// </summary>
public sealed partial class Canvas : Component, ICanvasPainter
{
    /// <summary>The size that screens are designed for.</summary>
    public static readonly Vector2 Reference = new(1080, 1920);

    /// <summary>Of canvases that show as much as fits the screen.</summary>
    internal static float PixelsPerUnit => ScaleIn(new(Screen.Width, Screen.Height));

    int order;
    Camera? camera;
    bool sortsAlone;
    bool fillsScreen;
    bool standsInWorld;

    /// <summary>Larger is further in front, over all scenes.</summary>
    public int Order
    {
        get => order;
        set => Set(ref order, value);
    }

    /// <summary>Draws it after what the camera sees.</summary>
    public Camera? Camera
    {
        get => camera;
        set => Set(ref camera, value);
    }

    /// <summary>For a canvas on another one: it takes its own place in the order instead of its parent's.</summary>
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
            if (IsOn) Join();
            Root.Redraw();
        }
    }

    /// <summary>Covers the whole window, also beside the 1080 x 1920 units, so its own size depends on the window.</summary>
    public bool FillsScreen
    {
        get => fillsScreen;
        set => Set(ref fillsScreen, value);
    }

    /// <summary>Stands as a board at its own place, in metres, and is seen by <see cref="Camera"/>.</summary>
    public bool StandsInWorld
    {
        get => standsInWorld;
        set => Set(ref standsInWorld, value);
    }

    /// <summary>For a canvas above all cameras: says whether it hides all that lies below it now. None of that is drawn then.</summary>
    public Func<bool>? Hides { get; set; }

    /// <summary>The same for one that dims what lies below it: while it says so, what cameras show there stands still.</summary>
    public Func<bool>? Calms { get; set; }

    /// <summary>The outermost canvas: it says how large everything is.</summary>
    internal Canvas Root => Actor.Parent?.Canvas?.Root ?? this;

    /// <summary>Whether it is painted by itself and not as a part of the canvas that it stands on.</summary>
    internal bool IsSeparate => sortsAlone || Actor.Parent?.Canvas == null;

    /// <summary>The order in which canvases went on decides between equal ones.</summary>
    internal long Age { get; private set; }

    Camera? ICanvasPainter.Camera => Root.camera;
    bool ICanvasPainter.HidesOthers => Hides?.Invoke() == true;
    bool ICanvasPainter.CalmsCameras => Calms?.Invoke() == true;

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
        if (IsOn) FitScreen();
        Redraw();
    }
}
