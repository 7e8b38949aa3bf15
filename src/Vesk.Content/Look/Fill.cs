/*
 * Describes a colour or gradient apart from any rectangle and turns it into paint settings once
 * the rectangle is known. Callers get a fill from the colour conversion or a factory method, and
 * painting code hands its paint and area to Prepare. Gradients compare by the contents of their
 * arrays, so two built alike are equal.
 */
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>What a surface is filled with: a colour, or a gradient that fits itself to any size.</summary>
public abstract record Fill
{
    public static implicit operator Fill(Color color) => new Plain(color);

    public static Fill Down(Color top, Color bottom) => new Linear(90, [top, bottom], null);

    /// <param name="degrees">0 runs to the right, 90 down.</param>
    /// <param name="stops">Where each colour stands, from 0 to 1; null spreads them evenly.</param>
    public static Fill Across(float degrees, Color[] colors, float[]? stops = null) => new Linear(degrees, colors, stops);

    /// <param name="x">The middle, a share of the width; likewise <paramref name="y"/>.</param>
    /// <param name="radius">A share of the longer side.</param>
    public static Fill Glow(float x, float y, float radius, Color[] colors, float[]? stops = null) => new Radial(x, y, radius, colors, stops);

    /// <summary>
    /// Expects a paint without a shader: a plain colour sets only the colour, and a shader left
    /// from before would hide it.
    /// </summary>
    internal abstract void Prepare(SKPaint paint, SKRect area);

    internal abstract Color Start { get; }

    /// <summary>
    /// Needed because a record's own equality compares arrays by reference. Two nulls are equal,
    /// null and an array are not.
    /// </summary>
    static bool Same<T>(T[]? a, T[]? b) => a == b || a != null && b != null && a.AsSpan().SequenceEqual(b);

    sealed record Plain(Color Color) : Fill
    {
        internal override Color Start => Color;

        internal override void Prepare(SKPaint paint, SKRect area) => paint.Color = Color.ToSk();
    }

    sealed record Linear(float Degrees, Color[] Colors, float[]? Stops) : Fill
    {
        /// <summary>
        /// Converted once, so the array passed in must not change later: Start and Equals would see
        /// the change, the painting would not.
        /// </summary>
        readonly SKColor[] colors = [.. Colors.Select(color => color.ToSk())];

        internal override Color Start => Colors[0];

        public bool Equals(Linear? other) => other != null && Degrees == other.Degrees && Same(Colors, other.Colors) && Same(Stops, other.Stops);

        /// <summary>
        /// Colours in between and stops are left out, so such fills may share a hash and Equals
        /// tells them apart. Needs at least one colour.
        /// </summary>
        public override int GetHashCode() => HashCode.Combine(Degrees, Colors.Length, Colors[0], Colors[^1]);

        internal override void Prepare(SKPaint paint, SKRect area)
        {
            var (sin, cos) = MathF.SinCos(Degrees * MathF.PI / 180);
            // Half the rectangle's extent along the direction, so the end colours land on its
            // edges or corners: 200 by 100 gives 50 at 90 degrees and about 106 at 45.
            var half = (MathF.Abs(cos) * area.Width + MathF.Abs(sin) * area.Height) / 2;
            SKPoint middle = new(area.MidX, area.MidY), way = new(cos * half, sin * half);
            using var shader = SKShader.CreateLinearGradient(middle - way, middle + way, colors, Stops, SKShaderTileMode.Clamp);
            paint.Shader = shader;
        }
    }

    sealed record Radial(float X, float Y, float Radius, Color[] Colors, float[]? Stops) : Fill
    {
        readonly SKColor[] colors = [.. Colors.Select(color => color.ToSk())];

        internal override Color Start => Colors[0];

        public bool Equals(Radial? other) => other != null && (X, Y, Radius) == (other.X, other.Y, other.Radius) && Same(Colors, other.Colors) && Same(Stops, other.Stops);

        public override int GetHashCode() => HashCode.Combine(X, Y, Radius, Colors[0], Colors[^1]);

        internal override void Prepare(SKPaint paint, SKRect area)
        {
            SKPoint middle = new(area.Left + X * area.Width, area.Top + Y * area.Height);
            // With a radius of 0.5, an area of 200 by 100 gets 100, which reaches the left and
            // right edges. The minimum keeps the radius above zero in an empty area.
            using var shader = SKShader.CreateRadialGradient(middle, MathF.Max(0.1f, Radius * MathF.Max(area.Width, area.Height)), colors, Stops, SKShaderTileMode.Clamp);
            paint.Shader = shader;
        }
    }
}
