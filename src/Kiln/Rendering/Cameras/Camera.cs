namespace Kiln;

public enum CameraClear
{
    /// <summary>Clears to its <see cref="Camera.Sky"/>, or to its background if it has none.</summary>
    Sky,

    /// <summary>Clears to its background.</summary>
    Color,

    /// <summary>Draws over what earlier cameras drew.</summary>
    Depth,

    /// <summary>Draws among what earlier cameras drew, using their depths.</summary>
    Nothing
}

/// <summary>Draws what is on its layers, looking along its +z. All enabled cameras draw in every frame, those of lower depth first.</summary>
public sealed partial class Camera : Component
{
    public bool IsOrthographic { get; set; }

    /// <summary>Half of the height that an orthographic camera sees, in metres.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>The vertical angle, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;

    /// <summary>Cameras with a lower depth draw first.</summary>
    public float Depth { get; set; }

    public LayerMask Layers { get; set; } = LayerMask.All;
    public CameraClear Clear { get; set; } = CameraClear.Sky;
    public Color Background { get; set; } = Color.Black;
    public Material? Sky { get; set; }

    /// <summary>Where it draws; null is the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Its own light and fog.</summary>
    public Lighting? Lighting { get; set; }

    /// <summary>If set, only surfaces of one kind are drawn, all with the same shader.</summary>
    public ShaderReplacement? Replacement { get; set; }

    /// <summary>The fraction of its picture, from the lower edge up, that something else hides: nothing is drawn there.</summary>
    public float HiddenBottom { get; set; }

    /// <summary>Applied to its picture, in order.</summary>
    public List<CameraEffect> Effects { get; } = [];

    /// <summary>Draws once, immediately, whether enabled or not. Needs a target; does nothing without a window.</summary>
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
