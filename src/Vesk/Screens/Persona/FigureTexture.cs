using System.Numerics;

namespace Vesk;

/// <summary>Textures for the figures on a page.</summary>
static class FigureTexture
{
    /// <summary>At most twice as fine as the window shows it: anything scaled down further gets ragged edges.</summary>
    /// <param name="room">Its size on the page, in canvas units.</param>
    public static RenderTexture Build(Vector2 room)
    {
        var fineness = MathF.Min(1, 2 * MathF.Min(Screen.Width / Canvas.Reference.X, Screen.Height / Canvas.Reference.Y));
        var size = Vector2.Max(room * fineness, Vector2.One);
        return new((int)size.X, (int)size.Y);
    }
}
