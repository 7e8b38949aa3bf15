namespace Vesk;

/// <summary>Converts pixels to canvas units, so that a gesture feels the same in every window.</summary>
static class ScreenUnits
{
    public static float PixelsPerUnit => MathF.Max(0.01f, MathF.Min(Screen.Width / Canvas.Reference.X, Screen.Height / Canvas.Reference.Y));
}
