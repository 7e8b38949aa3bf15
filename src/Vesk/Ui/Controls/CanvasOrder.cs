namespace Vesk;

/// <summary>The order of all canvases in all scenes, from back to front. For layers of your own, add small numbers to these.</summary>
public static class CanvasOrder
{
    public const int BackUi = 0;
    public const int FrontUi = 1000;

    /// <summary>For every page, even one with several canvases: whichever comes later lies in front, so add nothing to it.</summary>
    public const int Menu = 2000;

    /// <summary>The guide who leads newcomers stays in front of all pages.</summary>
    public const int Guide = 3000;

    public const int Dialog = 10000;
    public const int Waiting = 40000;
    public const int FlickerGuard = 41000;
    public const int InputLock = 42000;

    /// <summary>The app update, and whatever must be answered even while the input is locked.</summary>
    public const int CommonDialog = 43000;
    public const int ErrorWindow = 44000;
}
