/*
 * Keeps returned render textures for reuse by exact size. ReleaseForgotten calls ReleaseSpare,
 * which disposes of those that have lain unused for 60 frames.
 */
namespace Kiln;

sealed partial class GlDevice
{
    const int FramesKept = 60;

    readonly List<(RenderTexture Texture, long Since)> spare = [];

    /// <summary>Lends a texture for temporary use: effects need the same ones in every frame.</summary>
    public RenderTexture Borrow(int width, int height)
    {
        var at = spare.FindIndex(entry => entry.Texture.Width == width && entry.Texture.Height == height);
        if (at < 0) return new(width, height);
        var texture = spare[at].Texture;
        spare.RemoveAt(at);
        return texture;
    }

    /// <summary>
    /// The frame number starts the waiting time afresh at each return.
    /// </summary>
    public void GiveBack(RenderTexture texture) => spare.Add((texture, Time.Frame));

    void ReleaseSpare()
    {
        // Runs backwards, because RemoveAt shifts the entries behind the removed one.
        for (var i = spare.Count - 1; i >= 0; i--)
        {
            if (Time.Frame - spare[i].Since < FramesKept) continue;
            spare[i].Texture.Dispose();
            spare.RemoveAt(i);
        }
    }
}
