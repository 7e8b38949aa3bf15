namespace Vesk;

/// <summary>
/// All that map and duels know of the tutorial. It leaves functions here while it runs; whoever comes to such a place
/// awaits the task, which ends when the tutorial lets go on. What is null is passed over.
/// </summary>
public sealed class TutorialHooks
{
    static readonly RunScoped<TutorialHooks> current = new(static () => new());

    /// <summary>A reboot and a sign-out clear them.</summary>
    public static TutorialHooks Current => current.Value;

    // A duel

    /// <summary>The duel pauses: the guide says his next lines.</summary>
    public Func<Task>? ScenarioSetAction { get; set; }

    /// <summary>The user has thrown, well or badly. Says whether he shall try once more.</summary>
    public Func<bool, Task<bool>>? InGameRetryAction { get; set; }

    /// <summary>The result has been shown.</summary>
    public Func<Task>? ResultAction { get; set; }

    /// <summary>The field of this area is there: its music begins.</summary>
    public Action<ASSOCIATION_AREA>? TutorialInGameBGM { get; set; }

    // The way to a home stadium, over the map

    /// <summary>The map is there and waits until the guide sends the user to look for a stadium.</summary>
    public Func<Task>? StadiumSearch { get; set; }

    /// <summary>The map has looked around: is a stadium near that can become his home?</summary>
    public Func<bool, Task>? IsSelectStadium { get; set; }

    /// <summary>He has chosen or built this one. If the task ends, he didn't want it, and chooses again.</summary>
    public Func<StadiumInfomation, Task>? StadiumSelectAction { get; set; }

    /// <summary>He wants to build at this place. Gives the name that he chose, or null if he changed his mind.</summary>
    public Func<LatLng, Task<string?>>? CreateStadiumName { get; set; }

    /// <summary>The server has refused something without which the tutorial can't go on.</summary>
    public Func<ERROR_CODE, Task>? APIErrorAction { get; set; }
}
