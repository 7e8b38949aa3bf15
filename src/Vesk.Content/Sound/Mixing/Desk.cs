namespace Vesk.Content.Sound.Mixing;

/// <summary>Mixes all strikes and adds room and echo. It works on short parts, which stay in the processor's cache.</summary>
/// <param name="loops">Whether sound that goes beyond the end continues at the beginning.</param>
sealed class Desk(int frames, bool loops)
{
    const int Part = 2048;
    const float EchoInRoom = .15f;

    readonly List<Strike>[] parts = [.. Enumerable.Range(0, (frames + Part - 1) / Part).Select(_ => new List<Strike>())];

    public Ducking? Ducking { get; init; }
    public Echo? Echo { get; init; }
    public Reverb? Room { get; init; }
    public Equaliser? Equaliser { get; init; }

    public void Add(Strike strike)
    {
        var frame = loops ? (strike.Frame % frames + frames) % frames : Math.Max(0, strike.Frame);
        for (; frame + strike.Sound.Length > 0; frame -= frames)
        {
            var last = Math.Min(frames, frame + strike.Sound.Length) - 1;
            for (var part = Math.Max(0, frame) / Part; part <= last / Part; part++) parts[part].Add(strike with { Frame = frame });
            if (!loops) return;
        }
    }

    /// <param name="before">Seconds of a loop's end to go through first, so that room and echo are full when it begins.</param>
    public Stereo Mix(double before = 0)
    {
        if (before > 0)
            for (var part = Math.Max(0, frames - Samples.Count(before)) / Part; part < parts.Length; part++)
                Play(part).Dispose();
        var all = new Stereo(frames);
        for (var part = 0; part < parts.Length; part++)
        {
            using var played = Play(part);
            played.Left.CopyTo(all.Left[(part * Part)..]);
            played.Right.CopyTo(all.Right[(part * Part)..]);
        }
        return all;
    }

    Stereo Play(int part)
    {
        var from = part * Part;
        var length = Math.Min(Part, frames - from);
        var sound = new Stereo(length);
        using var room = new Stereo(length);
        using var echo = new Stereo(length);
        foreach (var strike in parts[part].Where(strike => strike.Ducks)) strike.Play(from, sound, room, echo);
        Ducking?.Run(sound.Left, sound.Right, from);
        foreach (var strike in parts[part].Where(strike => !strike.Ducks)) strike.Play(from, sound, room, echo);

        Echo?.Run(echo.Left, echo.Right);
        sound.Add(echo, 1);
        room.Add(echo, EchoInRoom);
        Room?.Run(room.Left, room.Right);
        sound.Add(room, 1);
        Equaliser?.Run(sound.Left, sound.Right);
        return sound;
    }
}
