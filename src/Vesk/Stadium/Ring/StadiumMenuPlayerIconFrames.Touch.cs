using System.Numerics;

namespace Vesk.Stadium;

/// <content>What the user wants. He is heard only while nothing is due, and nothing is saved up.</content>
public sealed partial class StadiumMenuPlayerIconFrames
{
    TransformGesture drag = null!;
    TapGesture tap = null!;
    (IconsState, Func<Task>)? wish;

    public void ArrowMoveLeft() => Wish(IconsState.ArrowMoveStart, () => Turn(1));

    public void ArrowMoveRight() => Wish(IconsState.ArrowMoveStart, () => Turn(-1));

    (IconsState, Func<Task>)? UsersTurn()
    {
        var next = wish;
        wish = null;
        return next;
    }

    void WatchTouches()
    {
        (drag, tap) = (TouchArea.Add(new TransformGesture()), TouchArea.Add(new TapGesture()));
        drag.Started = () => Wish(IconsState.DragMoveStart, Drag);
        tap.Tapped = Tap;
    }

    void Wish(IconsState state, Func<Task> play)
    {
        if (IconsState == IconsState.Stanby && isOpen && Host?.Mode == RingMode.Open && ActiveIconInfos.Count > 1) wish = (state, play);
    }

    /// <summary>The frontmost icon under the finger comes to the front. Those behind the player are too small to be meant.</summary>
    void Tap()
    {
        var frames = RingLayout.FramesOf(ActiveIconInfos.Count);
        var near = ActiveIconInfos.Where((icon, place) => frames[place] is 1 or 2 or 6 or 7 && Covers(icon, tap.Place)).MinBy(icon => icon.Now.Position.Z);
        if (near != null) Wish(IconsState.TapMoveStart, () => Turn(ActiveIconInfos.IndexOf(near)));
    }

    static bool Covers(StadiumMenuPlayerIcon icon, Vector2 point) =>
        Vector2.Distance(icon.Rect.ScreenCenter(), point) < Vector2.Distance(icon.Rect.ScreenCenter(), icon.Rect.ToScreen(new(icon.Rect.Bounds.Right, 0)));

    /// <summary>The whole ring follows the finger, and snaps to the nearest place. It ends as soon as something is due.</summary>
    async Task Drag()
    {
        while (drag.IsTouched && Due() == null)
        {
            turned = -drag.Delta.X / Screen.Width * ActiveIconInfos.Count;
            await NextFrame();
        }
        var count = ActiveIconInfos.Count;
        var place = (int)MathF.Round(-turned);
        var rest = turned + place;
        Rotate((place % count + count) % count);
        await Own(Tweens.Play(this, MoveTime * 0.5, share => turned = rest * (1 - share)).Ease(Ease.OutCubic).Over);
        turned = 0;
    }
}
