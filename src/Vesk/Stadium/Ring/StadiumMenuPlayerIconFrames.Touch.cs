using System.Numerics;
using Vesk.Content.Arena;

namespace Vesk.Stadium;

/// <content>What the user wants. He is heard while nothing else is due, also while the ring still turns for him.</content>
public sealed partial class StadiumMenuPlayerIconFrames
{
    /// <summary>So long whom the user has chosen keeps his place: only the user turns the ring.</summary>
    const double Choosing = 6;

    /// <summary>How hard the ring is drawn to its place.</summary>
    const float Pull = 12;

    TransformGesture drag = null!;
    TapGesture tap = null!;
    (IconsState State, int Places)? wish;
    double chosenUntil;

    /// <summary>In places a second.</summary>
    float speed;

    /// <summary>Where the finger would be if the ring weren't turned, while it holds the ring.</summary>
    float? grip;

    bool IsChoosing => Time.Now < chosenUntil;

    /// <summary>The icons go to the left: whoever stands on the right comes to the front.</summary>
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

    /// <summary>The ring follows the finger. Let go, or when something else is due, it brings to the front who is nearest to it.</summary>
    async Task TurnByHand()
    {
        while (true)
        {
            chosenUntil = Time.Now + Choosing;
            var isFree = Due() == null;
            if (isFree && drag.IsRunning) Follow();
            else
            {
                // The finger has moved since the last frame.
                if (grip != null) Follow();
                if (isFree && wish is { } next) Shift(next.Places);
                (grip, wish) = (null, null);
                if (Swing()) return;
            }
            await NextFrame();
        }
    }

    /// <summary>Who comes nearest to the front is the chosen one.</summary>
    void Follow()
    {
        grip ??= drag.Place.X + turned * PlaceWidth;
        (turned, speed) = ((grip.Value - drag.Place.X) / PlaceWidth, 0);
        Shift(-(int)MathF.Round(turned));
    }

    /// <summary>Brings somebody to the front of the list. Nobody moves by it: the ring is turned by so much more.</summary>
    void Shift(int places)
    {
        if (places == 0) return;
        var count = ActiveIconInfos.Count;
        Rotate((places % count + count) % count);
        turned += places;
        grip += places * PlaceWidth;
    }

    /// <summary>A step on the way to rest, like something heavy on a spring. True when it is there.</summary>
    bool Swing()
    {
        var (seconds, push) = (Time.UnscaledDelta, speed + Pull * turned);
        var rest = MathF.Exp(-Pull * seconds);
        (turned, speed) = ((turned + push * seconds) * rest, (speed - Pull * push * seconds) * rest);
        if (MathF.Abs(turned) > 0.005f || MathF.Abs(speed) > 0.05f) return false;
        turned = speed = 0;
        return true;
    }

    /// <summary>On the screen, from the front to its neighbour.</summary>
    float PlaceWidth => MathF.Abs(OnCanvas(RingPlaces.Frames[1].Position).Place.X - OnCanvas(RingPlaces.Frames[0].Position).Place.X) * Near.Scale;
}
