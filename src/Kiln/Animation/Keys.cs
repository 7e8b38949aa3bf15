/*
 * Samples keyframe arrays at any time, interpolating between neighbours. The At methods differ
 * only in how they blend; Find locates the keys, which must be sorted by time and not empty.
 */
using System.Numerics;

namespace Kiln;

static class Keys
{
    public static float At(this Keyframe<float>[] keys, float time)
    {
        var (i, share) = Find(keys, time);
        // A share of 0 must not touch the next key, because there is none after the last.
        return share == 0 ? keys[i].Value : keys[i].Value + (keys[i + 1].Value - keys[i].Value) * share;
    }

    public static Vector3 At(this Keyframe<Vector3>[] keys, float time)
    {
        var (i, share) = Find(keys, time);
        return share == 0 ? keys[i].Value : Vector3.Lerp(keys[i].Value, keys[i + 1].Value, share);
    }

    public static Quaternion At(this Keyframe<Quaternion>[] keys, float time)
    {
        var (i, share) = Find(keys, time);
        // Lerp takes the shorter way round and normalizes the result.
        return share == 0 ? keys[i].Value : Quaternion.Lerp(keys[i].Value, keys[i + 1].Value, share);
    }

    public static Color At(this Keyframe<Color>[] keys, float time)
    {
        var (i, share) = Find(keys, time);
        return share == 0 ? keys[i].Value : Color.Lerp(keys[i].Value, keys[i + 1].Value, share);
    }

    /// <summary>The key at or before a time, and the fraction of the way to the next one.</summary>
    static (int Index, float Share) Find<T>(Keyframe<T>[] keys, float time)
    {
        var last = keys.Length - 1;
        // Times outside the keys hold the end values. A single key is always settled here, so the
        // division below never sees an empty span.
        if (time <= keys[0].Time) return (0, 0);
        if (time >= keys[last].Time) return (last, 0);
        // Start from a guess: most clips have evenly spaced keys.
        var i = Math.Clamp((int)((time - keys[0].Time) / (keys[last].Time - keys[0].Time) * last), 0, last - 1);
        while (keys[i].Time > time) i--;
        while (keys[i + 1].Time <= time) i++;
        // Keys at 0, 1 and 4 with time 2: the guess is index 1, and the share is 1/3. Of keys with
        // equal times the last is chosen, so the divisor isn't zero.
        return (i, (time - keys[i].Time) / (keys[i + 1].Time - keys[i].Time));
    }
}
