/*
 * Compares within an inclusive tolerance; NaN on either side gives false.
 */
namespace Vesk;

public static class FloatExtensions
{
    public static bool SafeEquals(this float self, float other, float threshold) => MathF.Abs(self - other) <= threshold;
}
