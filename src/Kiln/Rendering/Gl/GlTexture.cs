/*
 * Holds one OpenGL 2D texture, either RGBA8 colour with optional smaller levels or combined depth
 * and stencil. The public constructor and ForDepth both go through the private constructor, which
 * generates the id and hands it to the device for editing, so that SetUp and TexImage2D then act
 * on it. Fill replaces the pixels later and records the version that the caller gives for them.
 */
using Silk.NET.OpenGL;

namespace Kiln;

sealed unsafe class GlTexture : GlThing
{
    readonly int width;
    readonly int height;

    public GlTexture(GlDevice device, int width, int height, TextureFilter filter, bool repeats, byte[][] levels, long version) : this(device, width, height)
    {
        var smallFilter = filter switch
        {
            TextureFilter.Pixels => TextureMinFilter.Nearest,
            TextureFilter.Smooth => TextureMinFilter.Linear,
            _ => TextureMinFilter.LinearMipmapNearest
        };
        // With no levels or one, the last level is 0; with four it is 3. A mipmapping filter needs
        // all levels up to this one, otherwise OpenGL treats the texture as incomplete.
        SetUp(smallFilter, repeats ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge, Math.Max(0, levels.Length - 1));
        // Without levels only the storage is reserved: its contents are undefined until something
        // is drawn there, and Version stays 0.
        if (levels.Length > 0) Fill(levels, version);
        else Gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
    }

    GlTexture(GlDevice device, int width, int height) : base(device)
    {
        (this.width, this.height) = (width, height);
        Id = Gl.GenTexture();
        device.EditTexture(Id);
    }

    public uint Id { get; }

    public long Version { get; private set; }

    public static GlTexture ForDepth(GlDevice device, int width, int height)
    {
        var texture = new GlTexture(device, width, height);
        texture.SetUp(TextureMinFilter.Nearest, TextureWrapMode.ClampToEdge, 0);
        device.Gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Depth24Stencil8, (uint)width, (uint)height, 0, PixelFormat.DepthStencil, PixelType.UnsignedInt248, null);
        return texture;
    }

    public void Fill(byte[][] levels, long version)
    {
        Device.EditTexture(Id);
        // Each level halves both sides, but not below 1: 8 by 2 is followed by 4 by 1, 2 by 1 and
        // 1 by 1. Each array must hold 4 bytes per pixel of its level, as OpenGL reads that many
        // from the bare pointer.
        for (var level = 0; level < levels.Length; level++)
            fixed (byte* pixels = levels[level])
                Gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)Math.Max(1, width >> level), (uint)Math.Max(1, height >> level), 0,
                    PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        Version = version;
    }

    /// <summary>Safe even while Skia is drawing.</summary>
    public byte[] ToPixels()
    {
        var pixels = new byte[width * height * 4];
        // The active unit is read before EditTexture and set again at the end, so that drawing in
        // progress finds it unchanged.
        Gl.GetInteger(GetPName.ActiveTexture, out var unit);
        Device.EditTexture(Id);
        fixed (byte* to = pixels) Gl.GetTexImage(TextureTarget.Texture2D, 0, PixelFormat.Rgba, PixelType.UnsignedByte, to);
        Gl.ActiveTexture((TextureUnit)unit);
        return pixels;
    }

    void SetUp(TextureMinFilter filter, TextureWrapMode wrap, int lastLevel)
    {
        Set(TextureParameterName.TextureMinFilter, (int)filter);
        Set(TextureParameterName.TextureMagFilter, filter == TextureMinFilter.Nearest ? (int)TextureMagFilter.Nearest : (int)TextureMagFilter.Linear);
        Set(TextureParameterName.TextureWrapS, (int)wrap);
        Set(TextureParameterName.TextureWrapT, (int)wrap);
        Set(TextureParameterName.TextureMaxLevel, lastLevel);

        void Set(TextureParameterName name, int value) => Gl.TexParameter(TextureTarget.Texture2D, name, value);
    }

    protected override void Delete()
    {
        // OpenGL may give a deleted id to a new texture, so the device must not go on remembering
        // it.
        Device.ForgetTexture(Id);
        Gl.DeleteTexture(Id);
    }
}
