namespace Vesk.Map;

/// <content>Starts the map, up to the user's first step.</content>
sealed partial class ZRMapMain
{
    const double PatienceForPlace = 3, PatienceForTown = 4;

    bool isOpening;

    /// <summary>Whether the user can walk. Before that there are notices to read.</summary>
    public bool IsWalking { get; private set; }

    /// <summary>The streets are made while everything else is still being prepared.</summary>
    public void BeginTown()
    {
        isOpening = true;
        // With a candy the hour depends on the place.
        FindsPlace();
        Radar.Show(default, Ranges.Entering, isCandy: false);
        MaterialValues.Everywhere.Set("_TownDrift", System.Numerics.Vector4.Zero).Set("_TownSite", System.Numerics.Vector4.Zero);
        UpdateDayNight();
    }

    /// <summary>Begins when the head-up display has loaded.</summary>
    public void Boot(MapUIController hud)
    {
        Hud = hud;
        Touch.Tapped = Tap;
        Touch.Targets = () => CanChoose ? Scenes.All<MapStreetBattleController>().Concat<Component>(Stadiums.Icons.Where(icon => icon.IsStadiumEnterable)) : [];
        Run(Begin);
    }

    async Task Begin()
    {
        await FindPlace();
        await ShowFirstTown();
        Run(ShowKnownStadiums);
        await Own(Hud.ShowNotices());
        IsWalking = true;
        WorldManager.Instance?.CurrentUserLocation = LatLng;
        Hud.Chat.Begin(Hud);
        Run(AskForZones);
        Run(AskForStadiums);
    }

    /// <summary>Lifts the cover once the streets nearby are ready, or if that takes too long.</summary>
    async Task ShowFirstTown()
    {
        var end = Time.UnscaledNow + PatienceForTown;
        await Until(() => Town.IsNearReady || Time.UnscaledNow > end);
        Uncover();
        IsMapInitializeLoad = true;
    }

    /// <summary>Waits for the device to know where it is. If that takes long, the user is told, and can read it.</summary>
    async Task FindPlace()
    {
        var end = Time.UnscaledNow + PatienceForPlace;
        await Until(() => HasPlace || Time.UnscaledNow > end);
        if (HasPlace) return;
        Uncover();
        Run(OpenLocationNotFound);
        await Until(() => HasPlace);
        Dialogs.Instance?.CloseDialog();
    }

    /// <summary>Restarts the game once the user has read it, unless the position is known by then.</summary>
    async Task OpenLocationNotFound()
    {
        await Own(Dialogs.Instance!.Tell(GameText.GetText("Label_Map_LocationNotFound"), icon: Icons.Compass));
        if (!HasPlace) SystemBuilder.ForceReboot();
    }

    void Uncover()
    {
        if (isUncovered) return;
        isUncovered = true;
        VuiUIManager.Instance?.OpenFlickeringPrevention(VuiUIManager.CoverTime, false);
    }

    bool isUncovered;
}
