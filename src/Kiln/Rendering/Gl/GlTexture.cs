using Silk.NET.OpenGL;

namespace Kiln;

sealed unsafe class GlTexture : GlThing
{
    readonly int width;
    readonly int height;

    public GlTexture(GlDevice device, int width, int height, TextureFilter filter, bool repeats, byte[][] levels, long version) : base(device)
    {
        (this.width, this.height) = (width, height);
        Id = Gl.GenTexture();
        device.EditTexture(Id);
        Set(TextureParameterName.TextureMinFilter, filter switch
        {
            TextureFilter.Pixels => (int)TextureMinFilter.Nearest,
            TextureFilter.Smooth => (int)TextureMinFilter.Linear,
            _ => (int)TextureMinFilter.LinearMipmapNearest
        });
        Set(TextureParameterName.TextureMagFilter, filter == TextureFilter.Pixels ? (int)TextureMagFilter.Nearest : (int)TextureMagFilter.Linear);
        Set(TextureParameterName.TextureWrapS, repeats ? (int)TextureWrapMode.Repeat : (int)TextureWrapMode.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, repeats ? (int)TextureWrapMode.Repeat : (int)TextureWrapMode.ClampToEdge);
        Set(TextureParameterName.TextureMaxLevel, Math.Max(0, levels.Length - 1));
        if (levels.Length == 0) Gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        else Fill(levels, version);
    }

    public uint Id { get; }

    public long Version { get; private set; }

    public void Fill(byte[][] levels, long version)
    {
        Device.EditTexture(Id);
        for (var level = 0; level < levels.Length; level++)
            fixed (byte* pixels = levels[level])
                Gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)Math.Max(1, width >> level), (uint)Math.Max(1, height >> level), 0,
                    PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        Version = version;
    }

    void Set(TextureParameterName name, int value) => Gl.TexParameter(TextureTarget.Texture2D, name, value);

    protected override void Delete()
    {
        Device.ForgetTexture(Id);
        Gl.DeleteTexture(Id);
    }
}
