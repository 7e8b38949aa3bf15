using System.Numerics;

namespace Kiln.Tests;

/// <summary>A fact about pixels. It is skipped where nothing can draw them.</summary>
public sealed class DrawnFactAttribute : FactAttribute
{
    static readonly string? reason = FindReason();

    public DrawnFactAttribute() => Skip = reason;

    static string? FindReason()
    {
        using var host = new KilnHost();
        try
        {
            _ = new Window(host, new() { IsVirtual = true });
            return null;
        }
        catch (NoWindowException e)
        {
            return $"{e.Message} Debian has what it needs in libegl1 and libgl1-mesa-dri.";
        }
    }
}

/// <summary>A small window that nobody sees, and a camera that looks north at the origin: 2 metres from edge to edge.</summary>
public abstract class DrawnTest : HostedTest
{
    protected static readonly Color Red = Color.Hex("FF0000");
    protected static readonly Color Green = Color.Hex("00FF00");
    protected static readonly Color Blue = Color.Hex("0000FF");

    protected DrawnTest()
    {
        _ = new Window(Host, new() { IsVirtual = true, Size = new(300, 500) });
        Camera = AddCamera();
    }

    protected Camera Camera { get; }

    protected Camera AddCamera(float depth = 0)
    {
        var actor = new Actor("Camera");
        actor.Transform.LocalPosition = new(0, 0, -10);
        return Scene.Add(actor).Add(new Camera { IsOrthographic = true, OrthographicSize = 500 / 300f, Clear = CameraClear.Color, Depth = depth });
    }

    protected MeshRenderer Put(Color color, Vector3 at, float size = 1, Shader? shader = null)
    {
        var actor = new Actor("Board");
        actor.Transform.LocalPosition = at;
        actor.Transform.LocalScale = new(size);
        return Scene.Add(actor).Add(new MeshRenderer(Meshes.Quad, new Material(shader ?? Shaders.Unlit) { Color = color }));
    }

    /// <summary>The colour at a place of the screen in metres, after the next frame.</summary>
    protected string ColorAt(float x, float y)
    {
        Step();
        return ColorAt(Screen.Capture()!, 150 + x * 150, 250 - y * 150);
    }

    /// <summary>Red, green, blue and alpha, each as one digit from 0 to F, so that rounding doesn't matter.</summary>
    /// <param name="x">In pixels from the upper left corner.</param>
    protected static string ColorAt(Picture picture, float x, float y)
    {
        var pixels = picture.ToPixels((int)picture.Width, (int)picture.Height);
        var at = ((int)y * (int)picture.Width + (int)x) * 4;
        return string.Concat(pixels[at..(at + 4)].Select(part => ((part + 8) / 17).ToString("X")));
    }
}
