using System.Numerics;
using Vesk.Content.Arena;

namespace Vesk.Stadium;

/// <content>What the user does with the ring. Input counts while nothing else is due, even while the ring is still turning.</content>
public sealed partial class StadiumMenuPlayerIconFrames
{
    /// <summary>Seconds for which a player chosen by the user stays in place: only the user turns the ring.</summary>
    const double Choosing = 6;

    /// <summary>How strongly the ring is pulled to its place.</summary>
    const float Pull = 12;

    TransformGesture drag = null!;
    TapGesture tap = null!;
    (IconsState State, int Places)? wish;
    double chosenUntil;

    /// <summary>In places per second.</summary>
    float speed;

    /// <summary>Where the finger would be if the ring weren't turned; null unless it holds the ring.</summary>
    float? grip;

    bool IsChoosing => Time.Now < chosenUntil;

    /// <summary>The icons move left: the one on the right comes to the front.</summary>
    public void ArrowMoveLeft() => Wish(IconsState.ArrowMoveStart, -1);

    public void ArrowMoveRight() => Wish(IconsState.ArrowMoveStart, 1);

    (IconsState, Func<Task>)? UsersTurn() =>
        isOpen && Host!.Mode == RingMode.Open && ActiveIconInfos.Count > 1 && (drag.IsRunning ? IconsState.DragMoveStart : wish?.State) is { } state ? (state, TurnByHand) : null;

    void WatchTouches()
    {
        (drag, tap) = (TouchArea.Add(new TransformGesture()), TouchArea.Add(new TapGesture()));
        tap.Tapped = Tap;
    }

    void Wish(IconsState state, int places)
    {
        if (IconsState is IconsState.Stanby or IconsState.ArrowMoveStart or IconsState.TapMoveStart or IconsState.DragMoveStart && Host?.Mode == RingMode.Open) wish = (state, places);
    }

    /// <summary>The frontmost icon under the finger comes to the front. Those behind the player are too small to be meant.</summary>
    void Tap()
    {
        var frames = RingLayout.FramesOf(ActiveIconInfos.Count);
        var near = ActiveIconInfos.Where((icon, place) => frames[place] is 1 or 2 or 6 or 7 && Covers(icon, tap.Place)).MinBy(icon => icon.Now.Position.Z);
        if (near == null) return;
        UiSound.Play(UiSound.Press);
        Wish(IconsState.TapMoveStart, WayToFront(near));
    }

    static bool Covers(StadiumMenuPlayerIcon icon, Vector2 point) =>
        Vector2.Distance(icon.Rect.ScreenCenter(), point) < Vector2.Distance(icon.Rect.ScreenCenter(), icon.Rect.ToScreen(new(icon.Rect.Bounds.Right, 0)));

    /// <summary>Lets the ring follow the finger. Once released, or when something else is due, the nearest icon comes to the front.</summary>
    async Task TurnByHand()
    {
        while (true)
        {
            chosenUntil = Time.Now + Choosing;
            var isFree = Due() == null;
            if (isFree && drag.IsRunning) Follow();
            else
            {
                // The finger may have moved since the last frame.
                if (grip != null) Follow();
                if (isFree && wish is { } next) Shift(next.Places);
                (grip, wish) = (null, null);
                if (Swing()) return;
            }
            await NextFrame();
        }
    }

    /// <summary>The icon nearest to the front counts as chosen.</summary>
    void Follow()
    {
        grip ??= drag.Place.X + turned * PlaceWidth;
        (turned, speed) = ((grip.Value - drag.Place.X) / PlaceWidth, 0);
        Shift(-(int)MathF.Round(turned));
    }

    /// <summary>Brings somebody to the front of the list. No icon moves on the screen, as the ring is turned to compensate.</summary>
    void Shift(int places)
    {
        if (places == 0) return;
        var count = ActiveIconInfos.Count;
        Rotate((places % count + count) % count);
        turned += places;
        grip += places * PlaceWidth;
    }

    /// <summary>Moves the ring one step towards rest, like a weight on a spring. Returns true once it is there.</summary>
    bool Swing()
    {
        var (seconds, push) = (Time.UnscaledDelta, speed + Pull * turned);
        var rest = MathF.Exp(-Pull * seconds);
        (turned, speed) = ((turned + push * seconds) * rest, (speed - Pull * push * seconds) * rest);
        if (MathF.Abs(turned) > 0.005f || MathF.Abs(speed) > 0.05f) return false;
        turned = speed = 0;
        return true;
    }

    /// <summary>The distance on the screen from the front place to the next.</summary>
    float PlaceWidth => MathF.Abs(OnCanvas(RingPlaces.Frames[1].Position).Place.X - OnCanvas(RingPlaces.Frames[0].Position).Place.X) * Near.Scale;
}
