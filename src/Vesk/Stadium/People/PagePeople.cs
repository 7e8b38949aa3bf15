using System.Numerics;
using Vesk.Content.Arena;
using Vesk.Content.People;

namespace Vesk.Stadium;

/// <summary>
/// Other users standing about on the training ground or in the clubhouse, with their plates. They are costly, so they are only there
/// while their page is visible.
/// </summary>
public sealed class PagePeople : Component
{
    const float HeadHeight = 1.87f, PlateAbove = 26, Gap = 8;

    /// <summary>How many degrees somebody may be turned away from the visitor, to either side.</summary>
    const float MostTurned = 105;

    /// <summary>Metres from the camera within which eyes and collars can be seen.</summary>
    const float Close = 9;

    readonly List<StadiumMenuUserName> plates = [];

    public required ArenaPage Page { get; init; }

    /// <summary>The page's area of the interface.</summary>
    public required Actor Area { get; init; }

    /// <summary>Called when a plate's like button is pressed.</summary>
    public Action<StadiumMenuUserName>? Liked { get; set; }

    /// <summary>Called when a finger rests on somebody or the keys choose their name.</summary>
    public Action<Ulid>? Opened { get; set; }

    public IReadOnlyList<StadiumMenuUserName> Plates => plates;

    /// <summary>Seats as many users as there are places. Their figures follow one by one.</summary>
    public async Task Seat(IReadOnlyList<StadiumUserSimpleInfo> users, Color tint)
    {
        var seated = Page.Users.Zip(users).ToArray();
        foreach (var (place, user) in seated) PutTouch(place, user.Key);
        foreach (var (place, user) in seated.OrderBy(seat => Vector3.Distance(seat.First, Page.Eye))) PutPlate(place, user);
        foreach (var (place, user) in seated)
        {
            var figure = SoccerPlayer.Create("User", Vector3.Distance(place, Page.Eye) < Close ? Detail.Middle : Detail.Far);
            figure.Transform.LocalPosition = place;
            figure.Transform.LocalRotation = Angles.ToRotation(new(0, Page.Yaw + 180 + MostTurned * (2 * Random.Shared.NextSingle() - 1), 0));
            figure.Actor.SetParent(Actor);
            await Own(figure.Setup2(user.Avatar, POSITION_ID.None, AnimatorMove.RootMotion.Ignore, MotionMode.AnimatorController, autoPoseChange: true));
            foreach (var renderer in figure.Actor.AllInChildren<Renderer>(alsoInactive: true)) renderer.Tint = tint;
            figure.AddBall();
        }
    }

    void PutTouch(Vector3 place, Ulid user)
    {
        var (head, foot) = (OnPage(place + new Vector3(0, HeadHeight, 0)), OnPage(place));
        var body = Ui.Picture(null, takesTouches: true).On(Area);
        body.Pin(Corner.Middle, foot.X, (head.Y + foot.Y) / 2, (head.Y - foot.Y) * 0.4f, head.Y - foot.Y);
        body.Actor.Add(new LongPressGesture
        {
            LongPressed = () =>
            {
                UiSound.Play(UiSound.Press);
                Opened?.Invoke(user);
            }
        });
    }

    /// <summary>Must be called for the nearest first. Plates of people farther away go behind, and higher where they would overlap.</summary>
    void PutPlate(Vector3 place, StadiumUserSimpleInfo user)
    {
        var head = OnPage(place + new Vector3(0, HeadHeight, 0));
        var plate = StadiumMenuUserName.Build().On(Area);
        plate.Setup(user);
        var size = plate.Rect.SizeDelta;
        var most = (Canvas.Reference.X - size.X) / 2 - 2 * Gap;
        var at = new Vector2(Math.Clamp(head.X, -most, most), head.Y + PlateAbove + size.Y / 2);
        foreach (var nearer in plates.Select(nearer => nearer.Rect).OrderBy(nearer => nearer.AnchoredPosition.Y))
        {
            var least = (nearer.SizeDelta + size) / 2 + new Vector2(Gap);
            var apart = Vector2.Abs(nearer.AnchoredPosition - at);
            if (apart.X < least.X && apart.Y < least.Y) at.Y = nearer.AnchoredPosition.Y + least.Y;
        }
        plate.Pin(Corner.Middle, at.X, at.Y);
        if (plates.Count > 0) plate.Actor.SiblingIndex = plates[^1].Actor.SiblingIndex;
        plate.GoodButton.OnReactionComplete = _ => Liked?.Invoke(plate);
        plate.OpenButton.OnReactionComplete = _ => Opened?.Invoke(user.Key);
        plates.Add(plate);
    }

    /// <summary>Where a point appears, from the middle of the screen, when the camera is at the page's own place.</summary>
    Vector2 OnPage(Vector3 point)
    {
        var seen = Vector3.Transform(point - Page.Eye, Quaternion.Inverse(Page.Turn));
        var canvas = Area.Canvas;
        var half = canvas == null ? Canvas.Reference.Y / 2 : Screen.Size.Y / canvas.Scale / 2;
        return new Vector2(seen.X, seen.Y) / (seen.Z * MathF.Tan(Page.FieldOfView * MathF.PI / 360)) * half;
    }
}
