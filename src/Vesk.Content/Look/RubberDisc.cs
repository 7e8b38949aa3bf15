using System.Numerics;
using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content;

/// <summary>
/// An energy card as a rubber disc: pulled beyond its rim, it stretches into a drop. Call <see cref="Follow"/> once a frame, then show
/// its <see cref="Face"/>. Points are relative to its middle, y up.
/// </summary>
public sealed class RubberDisc
{
    const int Corners = 48;
    const float Step = MathF.Tau / Corners;

    /// <summary>Clear pixels round the card make a soft edge, which triangles don't have.</summary>
    const float Margin = 0.01f;

    /// <summary>Enough for a window of 1600 pixels.</summary>
    const int FacePixels = 320;

    static readonly Vector2[] circle = [.. Enumerable.Range(0, Corners).Select(i => new Vector2(MathF.Cos(i * Step), MathF.Sin(i * Step)))];
    static readonly SKPoint[] places = [new(FacePixels / 2f, FacePixels / 2f), .. circle.Append(circle[0]).Select(point => new SKPoint((1 + point.X) * FacePixels / 2, (1 - point.Y) * FacePixels / 2))];
    static readonly Dictionary<(POWER_TYPE, int), Lazy<SKShader>> faces = (
        from power in (POWER_TYPE[])[POWER_TYPE.Red, POWER_TYPE.Blue, POWER_TYPE.Yellow]
        from level in Enumerable.Range(1, Draw.MostCardLevels)
        select (power, level)).ToDictionary(card => card, card => new Lazy<SKShader>(() => MakeFace(card.power, card.level)));

    readonly Vector2[] rim = new Vector2[Corners];
    readonly float radius;
    Vector2 tip;

    public RubberDisc(float radius = Draw.CardRadius)
    {
        this.radius = radius;
        Shape();
    }

    /// <summary>Where the disc is stretched to.</summary>
    public Vector2 Tip => tip;

    /// <summary>How far the middle of the picture follows the tip, from 0 to 1.</summary>
    public float MiddleRate { get; set; }

    /// <summary>The outline, anticlockwise from the right.</summary>
    public ReadOnlySpan<Vector2> Rim => rim;

    /// <summary>Paints the faces of all cards in advance, a few milliseconds each; on any thread.</summary>
    public static void Prepare()
    {
        foreach (var face in faces.Values) _ = face.Value;
    }

    /// <summary>Moves the tip a part of the way towards the pull.</summary>
    /// <param name="pull">Null lets the disc spring back.</param>
    public void Follow(Vector2? pull)
    {
        tip = Vector2.Lerp(tip, pull ?? Vector2.Zero, pull == null ? 0.15f : 0.2f);
        if (pull == null && tip.LengthSquared() < 0.25f) tip = Vector2.Zero;
        Shape();
    }

    /// <summary>At rest this is <see cref="Draw.CardFace"/>, whose pixels are kept.</summary>
    public Picture Face(POWER_TYPE power, int level, bool lit = false)
    {
        var middle = MiddleAt(MiddleRate);
        if (tip.Length() <= radius && middle.Length() < 1) return Draw.CardFace(power, level, lit);
        var points = new SKPoint[Corners + 2];
        points[0] = Flip(middle);
        for (var i = 0; i <= Corners; i++) points[i + 1] = Flip(rim[i % Corners]);
        var face = faces[(power, Math.Clamp(level, 1, Draw.MostCardLevels))];
        return SkiaPictures.Draw(new(radius * 2), (canvas, area) =>
        {
            using var vertices = SKVertices.CreateCopy(SKVertexMode.TriangleFan, points, places, null);
            using var paint = new SKPaint { Shader = face.Value, ColorFilter = lit ? Draw.CardLight(power) : null };
            canvas.Save();
            canvas.Translate(area.MidX, area.MidY);
            canvas.Scale(area.Width / 2 / radius / (1 - Margin * 2));
            canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
            canvas.Restore();
        }, MathF.Max(0, tip.Length() - radius) + radius * 0.05f);
    }

    static SKPoint Flip(Vector2 point) => new(point.X, -point.Y);

    /// <summary>
    /// The half that faces the tip is drawn out along two curves, which leave the rim on both sides and meet in the tip. Corners
    /// only ever move outwards, so a short pull leaves it round.
    /// </summary>
    void Shape()
    {
        for (var i = 0; i < Corners; i++) rim[i] = circle[i] * radius;
        if (tip.Length() <= radius) return;
        var towards = MathF.Atan2(tip.Y, tip.X);
        var first = (int)MathF.Floor((towards - MathF.PI / 2) / Step) + 1;
        var last = (int)MathF.Ceiling((towards + MathF.PI / 2) / Step) - 1;
        var middle = first + (last - first) / 2;
        var side = Vector2.Normalize(new(tip.Y, -tip.X)) * radius;
        for (var i = first; i < middle; i++) PullOut(i, Curve(side, (i - first + 1f) / (middle - first + 1)));
        for (var i = last; i > middle; i--) PullOut(i, Curve(-side, (last - i + 1f) / (last - middle + 1)));
        PullOut(middle, tip);
    }

    void PullOut(int corner, Vector2 to)
    {
        if (to.Length() > radius) rim[(corner % Corners + Corners) % Corners] = to;
    }

    Vector2 Curve(Vector2 from, float t) => Bezier(from, from + tip / 4, tip + from / 4, tip, t);

    Vector2 MiddleAt(float t) => Bezier(Vector2.Zero, tip / 4, tip, tip, t);

    static Vector2 Bezier(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t)
    {
        var s = 1 - t;
        return a * (s * s * s) + b * (3 * s * s * t) + c * (3 * s * t * t) + d * (t * t * t);
    }

    static SKShader MakeFace(POWER_TYPE power, int level)
    {
        using var surface = SKSurface.Create(new SKImageInfo(FacePixels, FacePixels, SKColorType.Rgba8888, SKAlphaType.Premul));
        Draw.PaintEnergyCard(surface.Canvas, new SKRect(0, 0, FacePixels, FacePixels).Inset(FacePixels * Margin), power, level);
        using var image = surface.Snapshot();
        return image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
