using System.Runtime.Intrinsics;

namespace Vesk.Content.Sound.Synthesis;

/// <summary>One turn of a wave, for phases from 0 to 1. The step is how far the phase goes in one sample.</summary>
interface IWave
{
    Vector256<float> At(Vector256<float> phase, Vector256<float> perStep);
}

readonly struct SineWave : IWave
{
    public Vector256<float> At(Vector256<float> phase, Vector256<float> perStep) => Of(phase);

    /// <summary>The sine of an angle in turns.</summary>
    public static Vector256<float> Of(Vector256<float> turns)
    {
        var x = turns - Vector256.Round(turns);
        var square = x * x;
        var series = Vector256.MultiplyAddEstimate(square, Vector256.Create(3.0583293f), Vector256.Create(-9.530801f));
        series = Vector256.MultiplyAddEstimate(series, square, Vector256.Create(16.760975f));
        series = Vector256.MultiplyAddEstimate(series, square, Vector256.Create(-16.20867f));
        series = Vector256.MultiplyAddEstimate(series, square, Vector256.Create(6.2831826f));
        return series * Vector256.MultiplyAddEstimate(square * -4, x, x);
    }
}

readonly struct TriangleWave : IWave
{
    public Vector256<float> At(Vector256<float> phase, Vector256<float> perStep)
    {
        var x = phase + Vector256.Create(.25f);
        return Vector256<float>.One - 4 * Vector256.Abs(x - Vector256.Floor(x) - Vector256.Create(.5f));
    }
}

readonly struct SawWave : IWave
{
    /// <summary>The jump is smoothed over the two samples around it, which removes most of the aliasing.</summary>
    public Vector256<float> At(Vector256<float> phase, Vector256<float> perStep)
    {
        var one = Vector256<float>.One;
        var after = Vector256.Max(Vector256<float>.Zero, one - phase * perStep);
        var before = Vector256.Max(Vector256<float>.Zero, one - (one - phase) * perStep);
        return phase + phase - one + after * after - before * before;
    }
}

readonly struct PulseWave(float width) : IWave
{
    public Vector256<float> At(Vector256<float> phase, Vector256<float> perStep)
    {
        var later = phase - Vector256.Create(width);
        return new SawWave().At(phase, perStep) - new SawWave().At(later - Vector256.Floor(later), perStep);
    }
}
