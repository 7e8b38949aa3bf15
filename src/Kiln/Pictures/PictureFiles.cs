using SkiaSharp;

namespace Kiln;

public static class PictureFiles
{
    /// <summary>Reads a PNG, JPEG or WebP; null if it is anything else.</summary>
    public static Picture? Read(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        var image = SKImage.FromEncodedData(data)?.ToRasterImage(ensurePixelData: true);
        return image == null ? null : new BitmapPicture(image);
    }

    public static byte[] ToPng(this Picture picture, int width = 0, int height = 0)
    {
        using var image = ToImage(picture, width, height);
        return image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    /// <summary>Takes half the time, but the file is larger: for screenshots.</summary>
    public static byte[] ToQuickPng(this Picture picture)
    {
        using var image = ToImage(picture, 0, 0);
        using var pixels = image.PeekPixels();
        return pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 1))!.ToArray();
    }

    static SKImage ToImage(Picture picture, int width, int height) =>
        picture.ToImage(width > 0 ? width : (int)MathF.Ceiling(picture.Width), height > 0 ? height : (int)MathF.Ceiling(picture.Height));
}
