namespace Vesk.Server;

/// <summary>Pictures that the server gives out but can't draw itself. Any thread may ask.</summary>
public interface IPictures
{
    /// <summary>The head and shoulders of a user who has no picture yet, as a PNG file.</summary>
    byte[]? Portrait(AvatarValue avatar, int width, int height);

    /// <summary>A banner as a PNG file, or null when there is none of this name.</summary>
    byte[]? Banner(string name);
}
