namespace Vesk.Server;

/// <summary>Pictures that the server hands out but can't draw itself. Must be thread-safe.</summary>
public interface IPictures
{
    /// <summary>The head and shoulders of a user who has no picture yet, as a PNG file.</summary>
    byte[]? Portrait(AvatarValue avatar, int width, int height);

    /// <summary>A banner as a PNG file, or null if there is none by this name.</summary>
    byte[]? Banner(string name);
}
