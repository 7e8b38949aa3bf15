using System.Numerics;

namespace Vesk;

public enum PanelMotion
{
    /// <summary>Fades in and grows a little.</summary>
    Pop,

    /// <summary>Comes up from below.</summary>
    Sheet,
    Fade,

    /// <summary>Groups of the HUD slide off their own edge.</summary>
    FromTop,
    FromBottom,
    FromRight
}

public static partial class Ui
{
    /// <summary>A panel that starts closed; its children come and go with it. It fills its parent until the caller places it.</summary>
    public static TweenableUI Panel(string name, PanelMotion motion = PanelMotion.Pop, params ReadOnlySpan<Actor> children) =>
        Panel(Group(name, children), motion);

    /// <summary>Turns an existing actor into a panel. Keep that actor active: hide its children instead.</summary>
    public static TweenableUI Panel(Actor actor, PanelMotion motion = PanelMotion.Pop)
    {
        actor.Add(new CanvasGroup { Alpha = 0, BlocksTouches = false, Interactable = false });
        return actor.Add(motion switch
        {
            PanelMotion.Sheet => new TweenableUI
            {
                OpenType = OpenCloseType.Fade | OpenCloseType.Move,
                OpenTime = 0.28f,
                OpenEaseType = Ease.OutCubic,
                MoveFrom = new(0, -240),
                CloseType = OpenCloseType.Fade | OpenCloseType.Move,
                CloseTime = 0.18f,
                CloseEaseType = Ease.InCubic
            },
            PanelMotion.Fade => new TweenableUI(),
            PanelMotion.FromTop => Slide(new(0, 560)),
            PanelMotion.FromBottom => Slide(new(0, -700)),
            PanelMotion.FromRight => Slide(new(600, 0)),
            _ => new TweenableUI
            {
                OpenType = OpenCloseType.Fade | OpenCloseType.Scale,
                OpenTime = 0.22f,
                OpenEaseType = Ease.OutBack,
                StartScale = new Vector3(0.92f),
                CloseType = OpenCloseType.Fade | OpenCloseType.Scale,
                CloseTime = 0.14f,
                CloseEaseType = Ease.InQuad,
                EndScale = new Vector3(0.96f)
            }
        });
    }

    static TweenableUI Slide(Vector2 from) => new()
    {
        OpenType = OpenCloseType.Move,
        OpenTime = 0.5f,
        OpenEaseType = Ease.OutExpo,
        MoveFrom = from,
        CloseType = OpenCloseType.Move,
        CloseTime = 0.5f,
        CloseEaseType = Ease.OutExpo
    };
}
