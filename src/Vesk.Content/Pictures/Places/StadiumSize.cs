using System.Numerics;

namespace Vesk.Content;

/// <summary>What is built for a stadium of a grade, and how large.</summary>
sealed record StadiumSize(int Grade, float HalfLength, float HalfWidth, float Corner, float Height, int Stands = 0, int Tiers = 0, float Roof = 0,
    int Masts = 0, float MastHeight = 0, bool Towers = false, bool Fins = false, bool Arches = false, bool Crown = false)
{
    /// <summary>The number of points around the outline.</summary>
    public const int Steps = 72;

    Vector2[]? outline;

    /// <summary>A point of the outline, moved outwards by some metres. Steps are equally long, even around the corners.</summary>
    public Vector3 At(int step, float out_, float y)
    {
        var point = (outline ??= Array.ConvertAll(EvenTurns(), Point))[step % Steps];
        return new(point.X * (HalfLength + out_), y, point.Y * (HalfWidth + out_));
    }

    /// <summary>A point of an outline that is one metre from its middle to each side.</summary>
    Vector2 Point(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn);
        return new(MathF.CopySign(MathF.Pow(MathF.Abs(cos), 2 / Corner), cos), MathF.CopySign(MathF.Pow(MathF.Abs(sin), 2 / Corner), sin));
    }

    float[] EvenTurns()
    {
        const int fine = 4000;
        var way = new float[fine + 1];
        var (half, last) = (new Vector2(HalfLength, HalfWidth), Point(0));
        for (var i = 0; i < fine; i++)
        {
            var next = Point((i + 1) * MathF.Tau / fine);
            way[i + 1] = way[i] + Vector2.Distance(last * half, next * half);
            last = next;
        }
        var even = new float[Steps];
        for (int i = 0, at = 0; i < Steps; i++)
        {
            while (way[at + 1] < way[fine] * i / Steps) at++;
            even[i] = at * MathF.Tau / fine;
        }
        return even;
    }
}
