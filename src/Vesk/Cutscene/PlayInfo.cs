using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>
/// Asks for a cut-scene and lends it whom and what it moves. They come back when something else takes its place, where it left them.
/// Whoever is lent is seen, and nobody else.
/// </summary>
public sealed record PlayInfo(string keyCode)
{
    /// <summary>Where the scene's own middle lies, and where its +z looks.</summary>
    public Vector3 pivotPosition { get; init; }

    public Quaternion pivotRotation { get; init; } = Quaternion.Identity;

    /// <summary>Of those who attack; places may be empty.</summary>
    public IReadOnlyList<SoccerPlayer?> offenseMember { get; init; } = [];

    public IReadOnlyList<SoccerPlayer?> defenseMember { get; init; } = [];
    public SoccerBall? ball { get; init; }

    /// <summary>The goal that is attacked.</summary>
    public SoccerGoal? offGoal { get; init; }

    public SoccerGoal? defGoal { get; init; }

    /// <summary>Whoever watches loses by it: the stands sigh where they would sing.</summary>
    public bool isAgainstUser { get; init; }

    /// <summary>Has the cursor over his head, so that the user finds himself.</summary>
    public SoccerPlayer? marked { get; init; }

    /// <summary>Who does a special move in it, and in which colour he glows.</summary>
    public (SoccerPlayer Player, POWER_TYPE Color)? special { get; init; }

    /// <summary>Where it begins; null is the scene's own beginning.</summary>
    public double? initialTime { get; init; }

    /// <summary>Which of the scene's first shots is taken; 0 is its own.</summary>
    public int opening { get; init; }

    /// <summary>What the canvases of the scene show.</summary>
    public object? addParameter { get; init; }

    /// <summary>Told what the scene has to say.</summary>
    public Action<DemoNotice>? noticeEvent { get; init; }
}

/// <summary>How a cut-scene ended for whoever waits for it.</summary>
public enum DemoEnd
{
    /// <summary>It ran to its end, and holds its last picture until another one begins.</summary>
    Over,

    /// <summary>The user wants to get on. It is seen until another one begins.</summary>
    Skipped,

    Stopped,

    /// <summary>Another one took its channel, its place or what it was lent.</summary>
    Replaced,

    /// <summary>There is none of this kind.</summary>
    Missing
}
