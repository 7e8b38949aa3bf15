namespace Vesk.Content.Sound.Mixing;

/// <summary>One sounding of a recorded note.</summary>
/// <param name="Left">How loud it is on the left, and <paramref name="Right"/> on the right.</param>
/// <param name="ToRoom">How much of that goes into the room, and <paramref name="ToEcho"/> to the echo.</param>
/// <param name="Ducks">It gives way to the kick drum.</param>
readonly record struct Strike(int Frame, ReadOnlyMemory<float> Sound, float Left, float Right, float ToRoom, float ToEcho = 0, bool Ducks = false)
{
    /// <param name="pan">From -1 (left) to 1 (right).</param>
    public static (float Left, float Right) Between(double pan, double gain)
    {
        var angle = (Math.Clamp(pan, -1, 1) + 1) * Math.PI / 4;
        return ((float)(Math.Sqrt(2) * Math.Cos(angle) * gain), (float)(Math.Sqrt(2) * Math.Sin(angle) * gain));
    }

    /// <summary>Adds the part of it that sounds from a frame on.</summary>
    public void Play(int from, Stereo sound, Stereo room, Stereo echo)
    {
        var at = Math.Max(0, Frame - from);
        var missed = Math.Max(0, from - Frame);
        var heard = Sound.Span.Slice(missed, Math.Min(Sound.Length - missed, sound.Frames - at));
        Add(sound, at, heard, 1);
        if (ToRoom > 0) Add(room, at, heard, ToRoom);
        if (ToEcho > 0) Add(echo, at, heard, ToEcho);
    }

    void Add(Stereo to, int at, ReadOnlySpan<float> heard, float part)
    {
        Samples.Add(to.Left.Slice(at, heard.Length), heard, Left * part);
        Samples.Add(to.Right.Slice(at, heard.Length), heard, Right * part);
    }
}
