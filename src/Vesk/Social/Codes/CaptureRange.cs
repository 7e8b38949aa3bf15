namespace Vesk.Social;

/// <summary>The square in the middle of a camera's picture that is searched for a code, in pixels.</summary>
public readonly record struct CaptureRange(int Left, int Top, int Width, int Height)
{
    public static CaptureRange Of(int width, int height)
    {
        var side = (int)(height * 0.4f);
        return new(width / 2 - side / 2, height / 2 - side / 2, side, side);
    }
}
