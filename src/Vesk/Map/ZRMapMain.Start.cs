namespace Vesk.Map;

/// <content>From the open door to the first step.</content>
sealed partial class ZRMapMain
{
    const double PatienceForPlace = 3, PatienceForTown = 4;

    bool isOpening;

    /// <summary>The user walks on his own; before that the notices want to be read.</summary>
    public bool IsWalking { get; private set; }

    /// <summary>The streets are made while everything else is still being prepared.</summary>
    public void BeginTown()
    {
        isOpening = true;
        // With a candy the hour depends on it.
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

    /// <summary>Lifts the cover when the streets around stand there, or when that takes too long.</summary>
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

    /// <summary>Who has read it begins anew, unless the position has come meanwhile.</summary>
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
