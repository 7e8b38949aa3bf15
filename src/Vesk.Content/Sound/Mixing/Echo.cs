/*
 * Two delays feed each other crosswise through dampers, so a sound changes sides at each turn and
 * keeps .42 of its level: .42, then about .18. A part may not be longer than the delays.
 */
using Vesk.Content.Sound.Filters;

namespace Vesk.Content.Sound.Mixing;

/// <summary>An echo that swings from side to side and gets duller at each turn.</summary>
sealed class Echo(int length)
{
    const float Kept = .42f;
    const float Dull = .45f;
    const float FromRight = .3f;

    readonly Delay left = new(length), right = new(length);
    Damper dampLeft = new(Dull, Kept), dampRight = new(Dull, Kept);

    /// <summary>Replaces the input with its echoes.</summary>
    public void Run(Span<float> inLeft, Span<float> inRight)
    {
        Span<float> fromLeft = stackalloc float[inLeft.Length];
        Span<float> fromRight = stackalloc float[inLeft.Length];
        Span<float> toLeft = stackalloc float[inLeft.Length];
        Span<float> toRight = stackalloc float[inLeft.Length];
        left.TakeOut(fromLeft);
        right.TakeOut(fromRight);
        // Crossed here; the output below still gets the undamped copies.
        fromLeft.CopyTo(toRight);
        fromRight.CopyTo(toLeft);
        dampLeft.Run(toRight);
        dampRight.Run(toLeft);
        Samples.Add(toLeft, inLeft, 1);
        // The right input enters more quietly. Both inputs have to be added before the echoes
        // overwrite them.
        Samples.Add(toRight, inRight, FromRight);
        left.PutIn(toLeft);
        right.PutIn(toRight);
        fromLeft.CopyTo(inLeft);
        fromRight.CopyTo(inRight);
    }
}
