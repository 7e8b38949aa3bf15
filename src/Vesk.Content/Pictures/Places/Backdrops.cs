using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>Large pictures that take long to paint. They are kept on disk, so ask for them ahead.</summary>
static class Backdrops
{
    const int Version = 3;

    /// <param name="name">"Town_Day", "Town_Night", "Stadium_Day", "Stadium_Evening" or "Stadium_Night"; with "_Soft" behind it blurred, to stand behind something.</param>
    public static Picture? Make(string name) => name.Split('_') switch
    {
        ["Town", "Day" or "Night"] parts => Keep(name, () => TownPicture.Make(parts[1] == "Night"), 0),
        ["Town", "Day" or "Night", "Soft"] parts => Keep(name, () => TownPicture.Make(parts[1] == "Night"), Blur),
        ["Stadium", "Day" or "Evening" or "Night"] parts => Keep(name, () => Stadium(parts[1]), 0),
        ["Stadium", "Day" or "Evening" or "Night", "Soft"] parts => Keep(name, () => Stadium(parts[1]), Blur),
        _ => null
    };

    const float Blur = 9;

    static SKImage Stadium(string time)
    {
        using var surface = SKSurface.Create(new SKImageInfo(StadiumScene.Width, StadiumScene.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        new StadiumScene(Enum.Parse<Daytime>(time)).Paint(surface.Canvas, 0);
        return surface.Snapshot();
    }

    static Picture? Keep(string name, Func<SKImage> make, float blur) => PictureFiles.Read(Assets.Cache.GetOrMake("Backdrop/" + name, Version, () =>
    {
        using var image = make();
        using var soft = blur > 0 ? Soften(image, blur) : null;
        return (soft ?? image).Encode(SKEncodedImageFormat.Jpeg, 92).ToArray();
    }));

    static SKImage Soften(SKImage image, float blur)
    {
        using var surface = SKSurface.Create(new SKImageInfo(image.Width, image.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var filter = SKImageFilter.CreateBlur(blur, blur, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { ImageFilter = filter };
        surface.Canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default, paint);
        return surface.Snapshot();
    }
}
