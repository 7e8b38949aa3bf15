using System.Numerics;

namespace Vesk;

/// <summary>What people on a page are drawn on.</summary>
static class FigureTexture
{
    /// <summary>At most twice as fine as the window shows it: what is shrunk more gets ragged edges.</summary>
    /// <param name="room">On the page, in canvas units.</param>
    public static RenderTexture Build(Vector2 room)
    {
        var fineness = MathF.Min(1, 2 * MathF.Min(Screen.Width / Canvas.Reference.X, Screen.Height / Canvas.Reference.Y));
        var size = Vector2.Max(room * fineness, Vector2.One);
        return new((int)size.X, (int)size.Y);
    }
}
