namespace Vesk.Content.People;

static class Soft
{
    /// <summary>0 up to <paramref name="from"/>, 1 from <paramref name="to"/> on, smooth in between.</summary>
    public static float Step(float from, float to, float value)
    {
        var t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
