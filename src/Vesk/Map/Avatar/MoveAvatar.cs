using System.Numerics;
using Vesk.Content.People;
using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <summary>The user's figure on the map: it glides to the user's position, faces the way it goes, and stands, walks or runs to match.</summary>
sealed class MoveAvatar : Component
{
    /// <summary>In metres left to go: below the first the figure stands still, above the second it runs.</summary>
    const float Standing = 0.1f, Running = 6;

    /// <summary>The same for the joystick, in metres a frame.</summary>
    const float RunningStep = 1;

    const float GlideShare = 1 / 60f, TurnShare = 5 / 60f;

    /// <summary>Times life size at the nearest and the farthest view.</summary>
    const float SmallestFigure = 10.5f, LargestFigure = 24.5f;

    MotionType motion = MotionType.Idle;
    Quaternion heading = Quaternion.Identity;
    AvatarValue? worn;
    bool isDressed;

    /// <summary>Radius of the disc below the figure, relative to the figure's scale.</summary>
    const float DiscShare = 0.36f;

    public required SoccerPlayer SoccerPlayer { get; init; }
    public required Transform Disc { get; init; }

    /// <summary>Dresses the figure as the user is.</summary>
    public async Task Init()
    {
        worn = Avatar;
        await Own(SoccerPlayer.Setup2(worn, Position, AnimatorMove.RootMotion.Ignore, MotionMode.AnimatorController, false));
        GroundRings.PutBelow(SoccerPlayer.Actor);
        isDressed = true;
    }

    /// <summary>A frame's share of the way to a place.</summary>
    public void GlideTo(Vector3 target)
    {
        var way = target - Transform.Position;
        var distance = way.Length();
        if (distance >= Standing) Transform.Position += way * GlideShare;
        Show(way, distance < Standing ? MotionType.Idle : distance > Running ? MotionType.Run : MotionType.Walk);
    }

    public void Step(Vector3 way)
    {
        var distance = way.Length();
        Transform.Position += way;
        Show(way, distance == 0 ? MotionType.Idle : distance > RunningStep ? MotionType.Run : MotionType.Walk);
    }

    public static float ScaleAt(float zoom) => SmallestFigure + (LargestFigure - SmallestFigure) * zoom;

    /// <param name="zoom">Of the camera, 0 to 1. Seen from afar the figure is larger, to stay visible.</param>
    public void Grow(float zoom)
    {
        SoccerPlayer.Transform.LocalScale = new(ScaleAt(zoom));
        Disc.LocalScale = SoccerPlayer.Transform.LocalScale * DiscShare;
    }

    /// <summary>The user may have changed clothes on another screen.</summary>
    protected override void Update()
    {
        if (!isDressed || ReferenceEquals(worn, Avatar)) return;
        var isSame = Equals(worn, Avatar);
        worn = Avatar;
        if (!isSame) Run(ChangeClothes);
    }

    async Task ChangeClothes()
    {
        await Own(SoccerPlayer.Wear(FootballerLook.Of(worn, Position)));
        GroundRings.PutBelow(SoccerPlayer.Actor);
    }

    static AvatarValue? Avatar => (WorldManager.Instance!.UserDetail ?? ZRConnectionManager.Instance?.UserData)?.Avatar;

    static POSITION_ID Position => WorldManager.Instance!.UserInfomation.GameAdd.Position;

    void Show(Vector3 way, MotionType next)
    {
        if (next != MotionType.Idle) heading = Angles.Looking(way with { Y = 0 }, Vector3.UnitY);
        SoccerPlayer.Transform.LocalRotation = Quaternion.Slerp(SoccerPlayer.Transform.LocalRotation, heading, TurnShare);
        if (next == motion) return;
        motion = next;
        SoccerPlayer.animator.CrossFade(next.ToString(), 0.2f);
    }
}
