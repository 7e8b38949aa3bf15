using System.Numerics;

namespace Kiln;

/// <summary>Light and fog, shared by all cameras unless a camera has its own.</summary>
public sealed class Lighting
{
    Vector3 towardsSun = Vector3.Normalize(new(-0.45f, 0.75f, -0.62f));
    Color sunColor = Color.White;
    Color ambient = new(0.55f, 0.56f, 0.65f);
    Color fogColor = Color.White;
    float fogStart = 430;
    float fogEnd = 800;
    float fogDensity;
    Vector3? fogCenter;

    public static Lighting Everywhere { get; } = new();

    /// <summary>The direction from the ground to the light, of length 1.</summary>
    public Vector3 TowardsSun
    {
        get => towardsSun;
        set => Set(ref towardsSun, Vector3.Normalize(value));
    }

    public Color SunColor
    {
        get => sunColor;
        set => Set(ref sunColor, value);
    }

    /// <summary>The light that comes from everywhere.</summary>
    public Color Ambient
    {
        get => ambient;
        set => Set(ref ambient, value);
    }

    public Color FogColor
    {
        get => fogColor;
        set => Set(ref fogColor, value);
    }

    /// <summary>What fog is measured from; null is the camera.</summary>
    public Vector3? FogCenter
    {
        get => fogCenter;
        set => Set(ref fogCenter, value);
    }

    /// <summary>Metres to where fog begins.</summary>
    public float FogStart
    {
        get => fogStart;
        set => Set(ref fogStart, value);
    }

    /// <summary>Metres to where the fog is densest.</summary>
    public float FogEnd
    {
        get => fogEnd;
        set => Set(ref fogEnd, value);
    }

    /// <summary>0: no fog, 1: nothing is visible beyond its end.</summary>
    public float FogDensity
    {
        get => fogDensity;
        set => Set(ref fogDensity, value);
    }

    /// <summary>Metres over which the fog thickens; 0 if there is none.</summary>
    internal float FogReach => fogDensity > 0 ? MathF.Max(0.01f, fogEnd - fogStart) : 0;

    internal int Version { get; private set; }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Version++;
    }
}
