namespace Vesk;

public enum EDuelKind
{
    Single = 0,
    GetBattle = 1,
    Game = 2
}

/// <content>How fast the game goes, and whether the user touches it.</content>
public sealed partial class WorldManager
{
    EDuelKind duelKind;

    /// <summary>0 during a pause.</summary>
    public float GameSpeed
    {
        get => Pause ? 0 : field;
        set;
    } = 1;

    public bool Pause { get; set; }

    /// <summary>The game shows something by itself.</summary>
    public bool Demo { get; set; }

    /// <summary>Whether the user has to wait, for whatever reason.</summary>
    public static bool IsPause() => Time.Scale <= 0 || Instance is { Demo: true } or { GameSpeed: <= 0 };

    public void SetDuelKind(EDuelKind kind) => duelKind = kind;

    public EDuelKind GetDuelKind() => duelKind;

    public static bool IsTouchStart() => Input.Touches is [{ Phase: TouchPhase.Began }, ..];

    public static bool IsTouch() => Input.Touches.Any(touch => touch.Phase != TouchPhase.Ended);

    /// <summary>The first touch is on the world, not on a control in front of it.</summary>
    public static bool IsEnableTapWorld() => Input.Touches is [{ Place: var place }, ..] && HitTest.First(place) == null;
}
