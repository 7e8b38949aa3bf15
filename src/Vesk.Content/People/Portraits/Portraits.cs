using System.Numerics;
using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content.People;

/// <summary>
/// Pictures of footballers on a transparent ground, made without a graphics card. Can be called on any thread. Pictures are kept for the
/// next run; drawing somebody for the first time takes a good part of a second.
/// </summary>
public static class Portraits
{
    /// <summary>Raise it whenever the way people are drawn changes.</summary>
    const int Version = 12;

    const int FaceSize = 512;
    const float UsualTurn = 24;

    static readonly FigureView body = new(new(0, 0.91f, 0), 1.98f, 16, 3, 7);

    /// <summary>How people stand for a picture of the whole body.</summary>
    static readonly (string Clip, float Time)[] stances = [("StandHip", 0), ("StandProud", 0), ("FoldWaist", 0.5f), ("StandHipLeft", 0), ("FoldArm", 1.85f), ("StandReady", 0), ("StandCrest", 0)];

    /// <summary>
    /// The name of a card's picture: "Head_Villarmeo_ES2ABO". The cards of a footballer at one club share it, but stars have one of their own.
    /// </summary>
    public static string NameOf(MD_PlayerMaster card) =>
        $"{card.Avatar?.HeadModel}_{Base40.DeconvertCodeNum2(card.MasterId).Code}{(FootballerLook.Shines(card) ? "_Star" : "")}";

    /// <summary>Head and shoulders.</summary>
    public static Picture Bust(FootballerLook look, int size = 512) => ToPicture(BustPng(look, size, size));

    /// <summary>From head to foot, twice as high as wide.</summary>
    public static Picture Body(FootballerLook look, int height = 1024) => ToPicture(BodyPng(look, height / 2, height));

    /// <summary>Down to the waist, cropped to the person: for pages with one person in the background.</summary>
    public static Picture WaistUp(FootballerLook look, Mood mood)
    {
        var sitting = mood switch
        {
            Mood.Joy => new Sitting(look, new(new(0, 1.26f, 0), 1.2f, 14, 0, 7), Expression.Happy, "GutsPause", 1),
            Mood.Sad => new(look, new(new(0, 1.27f, 0), 1.3f, 14, -14, 7), Expression.Sad, "Dejected", 1.4f),
            Mood.Proud => new(look, new(new(0, 1.22f, 0), 1.2f, 10, 3, 7), Clip: "FoldArm", Time: 1.85f),
            _ => new(look, new(new(0, 1.26f, 0), 1.2f, 14, 2, 7), Clip: "StandHip")
        };
        return ToPicture(Assets.Cache.GetOrMake(AssetCache.Name(() => $"People/Waists/{sitting}"), Version, () =>
        {
            using var whole = Paint(sitting, 1100, 1300);
            using var person = whole.Subset(Extent(whole));
            return ToPng(person);
        }));
    }

    /// <summary>A bust as a PNG file.</summary>
    public static byte[] BustPng(FootballerLook look, int width, int height) => Take(new(look, BustView(UsualTurn)), width, height);

    public static byte[] BustPng(AvatarValue? avatar, int width, int height) => BustPng(FootballerLook.Of(avatar), width, height);

    public static byte[] BodyPng(FootballerLook look, int width, int height)
    {
        var (clip, time) = stances[StableHash.Of(look.Clothes.Print.Name + look.Hair) % stances.Length];
        return Take(new(look, body, Clip: clip, Time: time), width, height);
    }

    internal static FigureView BustView(float turn) => new(new(0, 1.565f, 0), 0.53f, turn, 1, 2.6f);

    internal static Picture ToPicture(byte[] png) => PictureFiles.Read(png) ?? throw new InvalidDataException("A portrait is no picture.");

    internal static byte[] Take(Sitting sitting, int width, int height) =>
        Assets.Cache.GetOrMake(AssetCache.Name(() => $"People/Portraits/{sitting} {width} {height}"), Version, () =>
    {
        using var image = Paint(sitting, width, height);
        return ToPng(image);
    });

    static SKImage Paint(Sitting sitting, int width, int height)
    {
        var clip = BodyClip.Installed[sitting.Clip];
        var solved = Falling.Solve(clip.At(sitting.Time));
        var view = sitting.Look.IsStar ? sitting.View with { Rim = ToonLight.OfStars } : sitting.View;
        var figure = Figure.Make(sitting.Look, sitting.Expression, FaceSize, Gaze(sitting.Look, solved, view), clip.HasClosedHands);
        var pixels = FigurePainter.Paint(figure.Take(solved), view, width, height);
        if (sitting.Shadow is { } shadow) Darken(pixels, shadow);
        return SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), pixels);
    }

    static byte[] ToPng(SKImage image)
    {
        using var map = image.PeekPixels();
        // Half the time of the default, and hardly larger.
        using var file = map.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 4))!;
        return file.ToArray();
    }

    /// <summary>The eyes stay on the viewer, as far as they can.</summary>
    static float Gaze(FootballerLook look, SolvedPose solved, FigureView view)
    {
        var head = solved.Skin(Anatomy.Installed.Builds[look.Build])[Anatomy.Installed["Head"]];
        var ahead = Vector3.Transform(Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, head)), view.ToViewer);
        return Math.Clamp(ahead.X * 13, -5.5f, 5.5f);
    }

    /// <summary>The bounds of everything painted.</summary>
    static SKRectI Extent(SKImage image)
    {
        using var map = image.PeekPixels();
        var (left, top, right, bottom) = (image.Width, image.Height, 0, 0);
        for (var y = 0; y < image.Height; y++)
        {
            var row = map.GetPixelSpan().Slice(y * map.RowBytes, image.Width * 4);
            if (row.IndexOfAnyExcept((byte)0) is not (>= 0 and var first)) continue;
            (left, right) = (Math.Min(left, first / 4), Math.Max(right, row.LastIndexOfAnyExcept((byte)0) / 4 + 1));
            (top, bottom) = (Math.Min(top, y), y + 1);
        }
        return new(left, top, right, bottom);
    }

    /// <summary>Leaves the outline only.</summary>
    static void Darken(byte[] pixels, Color color)
    {
        for (var i = 0; i < pixels.Length; i += 4)
            (pixels[i], pixels[i + 1], pixels[i + 2]) = ((byte)(pixels[i + 3] * color.R), (byte)(pixels[i + 3] * color.G), (byte)(pixels[i + 3] * color.B));
    }
}

/// <summary>How somebody stands there after a duel.</summary>
public enum Mood
{
    Calm,
    Joy,
    Sad,

    /// <summary>With folded arms: here I am.</summary>
    Proud
}

/// <summary>One picture to take. Equal ones give equal pictures.</summary>
/// <param name="Shadow">Shows no more than the outline, in this colour.</param>
sealed record Sitting(FootballerLook Look, FigureView View, Expression Expression = Expression.Normal, string Clip = "Idle", float Time = 0, Color? Shadow = null);
