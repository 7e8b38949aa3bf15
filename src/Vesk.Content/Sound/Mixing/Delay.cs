namespace Vesk.Content.Sound.Mixing;

/// <summary>Delays sound by some samples. Take out as many as you are about to put in, then put them in; never more than it holds.</summary>
sealed class Delay(int length)
{
    readonly float[] held = new float[length];
    int at;

    public void TakeOut(Span<float> oldest)
    {
        var first = Math.Min(oldest.Length, held.Length - at);
        held.AsSpan(at, first).CopyTo(oldest);
        held.AsSpan(0, oldest.Length - first).CopyTo(oldest[first..]);
    }

    public void PutIn(ReadOnlySpan<float> newest)
    {
        var first = Math.Min(newest.Length, held.Length - at);
        newest[..first].CopyTo(held.AsSpan(at));
        newest[first..].CopyTo(held);
        at = (at + newest.Length) % held.Length;
    }
}
