namespace Vesk;

/// <summary>A menu that slides over the screen below: as wide as a phone, on a background as wide as the window.</summary>
public sealed record MenuScreen(Canvas Canvas, MenuFrame Frame, TweenableUI Window);

public static partial class Ui
{
    public static MenuScreen MenuScreen(string name, string title)
    {
        var canvas = Canvas(name, CanvasOrder.Menu, fillsScreen: true);
        var frame = MenuFrame(title).Upright();
        var ground = Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        var window = Panel("Window", PanelMotion.Sheet, ground.Actor, frame.Actor).On(canvas);
        canvas.HidesOthers = window.IsOpen;
        return new(canvas, frame, window);
    }
}
