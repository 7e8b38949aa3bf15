using Vesk.Content.Sound.Filters;
using Vesk.Content.Sound.Scores;

namespace Vesk.Content.Sound.Mixing;

/// <summary>Where all tracks of a piece come together: the sound itself, and what is sent into the room and to the echo.</summary>
sealed class Desk(int frames, bool echoes) : IDisposable
{
    const int Part = 512;
    const float EchoInRoom = .15f;

    public Stereo Sound { get; } = new(frames);
    public Stereo ToRoom { get; } = new(frames);
    public Stereo? ToEcho { get; } = echoes ? new(frames) : null;

    /// <summary>Adds room, echo and tone to the sound.</summary>
    /// <param name="loops">The end is heard before the beginning, so the room is full already.</param>
    public void Finish(Piece piece, bool loops)
    {
        var chain = new Chain(piece);
        if (loops)
            for (var at = Math.Max(0, frames - Samples.WholeBlocks(Samples.Count(1.6 * piece.Room + 1.5))); at < frames; at += Part)
                chain.Run(this, at, keep: false);
        for (var at = 0; at < frames; at += Part) chain.Run(this, at, keep: true);
    }

    public void Dispose()
    {
        Sound.Dispose();
        ToRoom.Dispose();
        ToEcho?.Dispose();
    }

    sealed class Chain(Piece piece)
    {
        readonly Echo echo = new(Samples.Count(3 * piece.StepSeconds));
        readonly Reverb room = new(piece.Room, piece.Damp);
        readonly float[] roomLeft = new float[Part], roomRight = new float[Part];
        readonly float[] echoLeft = new float[Part], echoRight = new float[Part];
        readonly float[] left = new float[Part], right = new float[Part];
        FixedFilter lowLeft = Low(piece), lowRight = Low(piece), highLeft = High(piece), highRight = High(piece);

        static FixedFilter Low(Piece piece) => new(Section.HighPass(35), Section.LowShelf(170, piece.Equaliser[0]));

        static FixedFilter High(Piece piece) => new(Section.Bell(750, .6, piece.Equaliser[1]), Section.HighShelf(3200, piece.Equaliser[2]));

        public void Run(Desk desk, int at, bool keep)
        {
            var length = Math.Min(Part, desk.Sound.Frames - at);
            var l = left.AsSpan(0, length);
            var r = right.AsSpan(0, length);
            var el = echoLeft.AsSpan(0, length);
            var er = echoRight.AsSpan(0, length);
            var rl = roomLeft.AsSpan(0, length);
            var rr = roomRight.AsSpan(0, length);
            Take(desk.Sound, at, l, r);
            Take(desk.ToRoom, at, rl, rr);
            if (desk.ToEcho != null)
            {
                Take(desk.ToEcho, at, el, er);
                echo.Run(el, er);
                Mix(el, er, l, r, 1);
                Mix(el, er, rl, rr, EchoInRoom);
            }
            room.Run(rl, rr);
            Mix(rl, rr, l, r, 1);
            lowLeft.Run(l);
            lowRight.Run(r);
            highLeft.Run(l);
            highRight.Run(r);
            if (!keep) return;
            l.CopyTo(desk.Sound.Left[at..]);
            r.CopyTo(desk.Sound.Right[at..]);
        }

        static void Take(Stereo from, int at, Span<float> left, Span<float> right)
        {
            from.Left.Slice(at, left.Length).CopyTo(left);
            from.Right.Slice(at, right.Length).CopyTo(right);
        }

        static void Mix(Span<float> left, Span<float> right, Span<float> toLeft, Span<float> toRight, float gain)
        {
            Samples.Add(toLeft, left, gain);
            Samples.Add(toRight, right, gain);
        }
    }
}
