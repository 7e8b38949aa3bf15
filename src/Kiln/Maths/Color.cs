/*
 * A colour as four floats, with conversion from and to hex text, blending and tinting. Only ToHex
 * clamps components to the range from 0 to 1; the arithmetic lets them leave it.
 */
using System.Globalization;
using System.Numerics;

namespace Kiln;

/// <summary>A colour with components from 0 to 1, not premultiplied by alpha.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    /// <summary>
    /// White rather than black, so that a Lerp to White changes only the alpha and doesn't pass
    /// through grey.
    /// </summary>
    public static readonly Color Clear = new(1, 1, 1, 0);

    /// <summary>From "RRGGBB" or "RRGGBBAA", with or without "#".</summary>
    public static Color Hex(string text)
    {
        var digits = text.AsSpan().TrimStart('#');
        if (digits.Length is not (6 or 8)) throw new FormatException($"\"{text}\" is no colour.");
        return new(Part(digits, 0), Part(digits, 2), Part(digits, 4), digits.Length == 8 ? Part(digits, 6) : 1);
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>
    /// Not clamped: a t outside 0 to 1 extrapolates.
    /// </summary>
    public static Color Lerp(Color a, Color b, float t) => new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static implicit operator Vector4(Color c) => new(c.R, c.G, c.B, c.A);

    public string ToHex() => $"{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}";

    /// <summary>
    /// Adding a half rounds instead of cutting off: 0.5 gives 128, written as 80.
    /// </summary>
    static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);

    static float Part(ReadOnlySpan<char> digits, int at) => byte.Parse(digits.Slice(at, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture) / 255f;
}
