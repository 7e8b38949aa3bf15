namespace Vesk.Server;

/// <summary>Pictures that the server gives out but can't draw itself.</summary>
public interface IPictures
{
    /// <summary>The picture as a PNG file, or null when there is none of this name, such as "banner/3".</summary>
    byte[]? Png(string name);
}
