namespace Vesk;

/// <summary>The one order of all canvases over all scenes, from back to front. Leave room: add small numbers for layers of your own.</summary>
public static class CanvasOrder
{
    public const int BackUi = 0;
    public const int FrontUi = 1000;

    /// <summary>Of every page, also where it has several canvases: whichever comes later lies in front. So add nothing to it.</summary>
    public const int Menu = 2000;

    /// <summary>Who leads a newcomer stays in front of all pages.</summary>
    public const int Guide = 3000;

    public const int Dialog = 10000;
    public const int Waiting = 40000;
    public const int FlickerGuard = 41000;
    public const int InputLock = 42000;

    /// <summary>The app update and what must be answered although input is locked.</summary>
    public const int CommonDialog = 43000;
    public const int ErrorWindow = 44000;
}
