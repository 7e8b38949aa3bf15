namespace Vesk;

/// <summary>The page about a user as a screen of its own, on a background as wide as the window.</summary>
public sealed record UserScreen(Canvas Back, Image Ground, Canvas Canvas, UserInfoController Info, SimpleFlickGesture Flick);

public static partial class Ui
{
    public static UserScreen UserScreen(string name, UserInfoKind kind)
    {
        var back = Canvas("Ground", CanvasOrder.Menu, fillsScreen: true);
        var ground = Picture(Draw.MenuFrame(), takesTouches: true).On(back).Fill();
        ground.Alpha = 0;
        back.HidesOthers = () => ground.Alpha >= 1;
        var canvas = Canvas(name, CanvasOrder.Menu, fillsScreen: true);
        var info = UserInfo(kind).On(canvas).Upright();
        return new(back, ground, canvas, info, info.Actor.Add(new SimpleFlickGesture()));
    }
}
