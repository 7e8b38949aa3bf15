namespace Vesk;

/// <summary>
/// All that map and duels know of the tutorial. While it runs, it leaves functions here; code that reaches such a point awaits
/// the task, which completes when the tutorial lets the game go on. A null one is skipped.
/// </summary>
public sealed class TutorialHooks
{
    static readonly RunScoped<TutorialHooks> current = new(static () => new());

    /// <summary>A reboot and a sign-out clear them.</summary>
    public static TutorialHooks Current => current.Value;

    // A duel

    /// <summary>Called when the duel pauses for the guide's next lines.</summary>
    public Func<Task>? ScenarioSetAction { get; set; }

    /// <summary>Called after a throw, with whether it was good. Returns whether to try once more.</summary>
    public Func<bool, Task<bool>>? InGameRetryAction { get; set; }

    /// <summary>Called after the result has been shown.</summary>
    public Func<Task>? ResultAction { get; set; }

    /// <summary>Called when an area's field is ready, to start its music.</summary>
    public Action<ASSOCIATION_AREA>? TutorialInGameBGM { get; set; }

    // The way to a home stadium, over the map

    /// <summary>Called when the map is ready; it waits until the guide sends the user to look for a stadium.</summary>
    public Func<Task>? StadiumSearch { get; set; }

    /// <summary>Called after the search, with whether a possible home stadium is near.</summary>
    public Func<bool, Task>? IsSelectStadium { get; set; }

    /// <summary>Called with the chosen or newly built stadium. If the task completes, the user declined it and chooses again.</summary>
    public Func<StadiumInfomation, Task>? StadiumSelectAction { get; set; }

    /// <summary>Called with the place where the user wants to build. Returns the chosen name, or null if they changed their mind.</summary>
    public Func<LatLng, Task<string?>>? CreateStadiumName { get; set; }

    /// <summary>Called when the server has refused something without which the tutorial can't go on.</summary>
    public Func<ERROR_CODE, Task>? APIErrorAction { get; set; }
}
