using System.Numerics;

namespace Kiln;

/// <summary>A camera's picture while it is being drawn. Textures obtained here are valid until the effect returns.</summary>
public sealed class CameraPicture : IDisposable
{
    readonly GlTarget target;
    readonly GlDevice device;
    readonly List<RenderTexture> borrowed = [];

    internal CameraPicture(Camera camera, GlTarget target, GlDevice device) => (Camera, this.target, this.device) = (camera, target, device);

    public Camera Camera { get; }

    public int Width => target.Width;

    public int Height => target.Height;

    /// <summary>What has been drawn so far.</summary>
    public RenderTexture Copy()
    {
        var copy = Temporary(Width, Height);
        target.CopyTo(copy.TargetOn(device));
        return copy;
    }

    /// <summary>The depth of everything drawn so far, in the red channel; <c>metresOf()</c> converts it to metres.</summary>
    public Texture Depths()
    {
        var copy = Temporary(Width, Height);
        target.CopyDepthTo(copy.TargetOn(device));
        return new DepthTexture(copy);
    }

    /// <summary>A texture to draw on, empty at first.</summary>
    public RenderTexture Temporary(int width, int height)
    {
        var texture = device.Borrow(width, height);
        borrowed.Add(texture);
        texture.TargetOn(device).Use();
        device.Clear(Color.Clear, depth: true);
        return texture;
    }

    /// <summary>Fills the picture, or another texture, with a material. <c>texCoord</c> runs from the upper left corner to the lower right.</summary>
    public void Draw(Material material, RenderTexture? on = null)
    {
        var to = on?.TargetOn(device) ?? target;
        to.Use();
        device.Begin(FrameBlock.Of(Camera, to.Size) with { ToClip = Matrix4x4.CreateScale(2, -2, 0) });
        device.DrawOne(Meshes.Quad, material);
    }

    /// <summary>Draws one model alone, as the camera sees it, all in one material.</summary>
    public void Draw(Renderer renderer, Material material, RenderTexture? on = null)
    {
        var to = on?.TargetOn(device) ?? target;
        to.Use();
        device.Begin(FrameBlock.Of(Camera, to.Size));
        var list = new DrawList();
        list.Fill(Camera, renderer, material);
        device.Draw(list, list.Items, fogReach: 0);
    }

    public void Dispose()
    {
        foreach (var texture in borrowed) device.GiveBack(texture);
        borrowed.Clear();
    }
}
