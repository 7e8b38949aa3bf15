namespace Vesk;

/// <summary>A page that slides over a menu, in the same frame.</summary>
public sealed record MenuPage(TweenableUI Window, MenuFrame Frame);

public static partial class Ui
{
    /// <param name="hasSheet">False for a page that is dark all over.</param>
    public static MenuPage MenuPage(string name, string title, bool hasSheet = true)
    {
        var frame = MenuFrame(title).Upright();
        frame.Sheet.ActiveSelf = hasSheet;
        frame.Close.RoundButtonFace().Icon = Icons.Back;
        var ground = Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        return new(Panel(name, PanelMotion.Sheet, ground.Actor, frame.Actor), frame);
    }
}
