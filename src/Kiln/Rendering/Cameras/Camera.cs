namespace Kiln;

public enum CameraClear
{
    /// <summary>Begins with its <see cref="Camera.Sky"/>, or with its background where there is none.</summary>
    Sky,

    /// <summary>Begins with one colour.</summary>
    Color,

    /// <summary>Draws over what the cameras before it have drawn.</summary>
    Depth,

    /// <summary>Draws among what the cameras before it have drawn.</summary>
    Nothing
}

/// <summary>
/// Looks along its +z at what is on its layers. All cameras that are on draw in each frame, those of lower depth first.
/// </summary>
public sealed partial class Camera : Component
{
    public bool IsOrthographic { get; set; }

    /// <summary>Half of the height that an orthographic camera sees, in metres.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>From its lower to its upper edge, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;

    /// <summary>Its place in the order of the cameras.</summary>
    public float Depth { get; set; }

    public LayerMask Layers { get; set; } = LayerMask.All;
    public CameraClear Clear { get; set; } = CameraClear.Sky;
    public Color Background { get; set; } = Color.Black;
    public Material? Sky { get; set; }

    /// <summary>Where it draws; null is the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Its own light and fog.</summary>
    public Lighting? Lighting { get; set; }

    /// <summary>Draws only surfaces of a kind, and all of them with one shader.</summary>
    public ShaderReplacement? Replacement { get; set; }

    /// <summary>Something else hides this share of its picture, from the lower edge up: nothing is drawn there.</summary>
    public float HiddenFoot { get; set; }

    /// <summary>What is done to its picture, in order.</summary>
    public List<CameraEffect> Effects { get; } = [];

    /// <summary>Draws once, now, whether it is on or not. It needs a target; without a window nothing happens.</summary>
    public void Render()
    {
        if (Target == null) throw new InvalidOperationException($"{this} has no target to draw on by itself.");
        KilnHost.Current.Display.DrawNow(this);
    }

    internal DrawList DrawList { get; } = new();

    protected override void OnEnable() => KilnHost.Current.Display.Cameras.Add(this);

    protected override void OnDisable() => KilnHost.Current.Display.Cameras.Remove(this);
}

/// <summary>Surfaces with this tag (<see cref="Kiln.Shader.Tag"/>), drawn by this shader.</summary>
public sealed record ShaderReplacement(string Tag, Shader Shader);
