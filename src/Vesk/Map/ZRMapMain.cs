using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <summary>
/// The map. It owns the plane on which everything stands, the user's place and the order of events in a frame, which is all in
/// <see cref="Update"/>. What the user is busy with belongs to the <see cref="Errand"/> of the head-up display.
/// </summary>
sealed partial class ZRMapMain : Component
{
    /// <summary>The map that is open, if one is.</summary>
    public static ZRMapMain? Instance => instance.Live();

    static ZRMapMain? instance;

    public required ZRMapAvaterController AvaterController { get; init; }
    public required ZRMapOrbit MapOrbit { get; init; }
    public required TownView Town { get; init; }
    public required MapTouch Touch { get; init; }

    public required StadiumController Stadiums { get; init; }
    public required CircleRadar Radar { get; init; }

    /// <summary>Of the map's camera alone.</summary>
    public required Lighting Light { get; init; }

    /// <summary>Set by <see cref="Boot"/>.</summary>
    MapUIController Hud { get; set; } = null!;

    /// <summary>Whether the first streets are ready, or took too long.</summary>
    public bool IsMapInitializeLoad { get; private set; }

    protected override void Awake() => instance = this;

    protected override void OnDestroy()
    {
        LetGoOfDevice();
        if (instance == this) instance = null;
    }

    protected override void Update()
    {
        if (!isOpening || !FindsPlace()) return;
        if (IsWalking) Walk();
        ShowTown();
        if (Hud != null || Overlay != null) ShowStadiums();
    }
}
