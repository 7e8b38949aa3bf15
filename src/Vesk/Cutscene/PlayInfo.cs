using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>
/// A request for a cut-scene, lending it the people and things that it moves. They are returned, where the scene left them, when
/// something else takes its place. Only those lent are shown.
/// </summary>
public sealed record PlayInfo(string keyCode)
{
    /// <summary>The position of the scene's origin, and the direction of its +z axis.</summary>
    public Vector3 pivotPosition { get; init; }

    public Quaternion pivotRotation { get; init; } = Quaternion.Identity;

    /// <summary>The attackers; places may be empty.</summary>
    public IReadOnlyList<SoccerPlayer?> offenseMember { get; init; } = [];

    public IReadOnlyList<SoccerPlayer?> defenseMember { get; init; } = [];
    public SoccerBall? ball { get; init; }

    /// <summary>The goal that is attacked.</summary>
    public SoccerGoal? offGoal { get; init; }

    public SoccerGoal? defGoal { get; init; }

    /// <summary>Whether the scene is bad for the user: the stands sigh instead of singing.</summary>
    public bool isAgainstUser { get; init; }

    /// <summary>Has the cursor overhead, so that users can find their footballer.</summary>
    public SoccerPlayer? marked { get; init; }

    /// <summary>Who does a special move in it, and in which colour he glows.</summary>
    public (SoccerPlayer Player, POWER_TYPE Color)? special { get; init; }

    /// <summary>Where it begins; null is the scene's own beginning.</summary>
    public double? initialTime { get; init; }

    /// <summary>Which opening camera shot is used; 0 is the scene's own.</summary>
    public int opening { get; init; }

    /// <summary>What the canvases of the scene show.</summary>
    public object? addParameter { get; init; }

    /// <summary>Receives the scene's notices.</summary>
    public Action<DemoNotice>? noticeEvent { get; init; }
}

/// <summary>How a cut-scene ended, for the caller who awaits it.</summary>
public enum DemoEnd
{
    /// <summary>It ran to its end and holds its last frame until another one begins.</summary>
    Over,

    /// <summary>The user skipped it. It stays visible until another one begins.</summary>
    Skipped,

    Stopped,

    /// <summary>Another one took its channel, its scene or something lent to it.</summary>
    Replaced,

    /// <summary>No such scene can be played.</summary>
    Missing
}
