namespace Vesk;

/// <summary>What a <see cref="FigureStage"/> shows of its figures, in metres.</summary>
/// <param name="Middle">The height above the ground that is seen in the middle of the room.</param>
/// <param name="Height">From the lower to the upper edge of the room.</param>
/// <param name="Room">How much of the page, from its upper edge down, is free of sheets.</param>
/// <param name="Turn">In degrees, for parts better seen from the side.</param>
public readonly record struct FigureView(float Middle, float Height, float Room, float Turn = 0)
{
    public static FigureView Between(FigureView a, FigureView b, float share) =>
        new(Mix(a.Middle, b.Middle, share), Mix(a.Height, b.Height, share), Mix(a.Room, b.Room, share), Mix(a.Turn, b.Turn, share));

    static float Mix(float a, float b, float share) => a + (b - a) * share;
}
