namespace Vesk.Map;

/// <content>From the open door to the first step.</content>
sealed partial class ZRMapMain
{
    const double PatienceForPlace = 3, PatienceForTown = 4;
    const float CoverTime = 1;

    /// <summary>Begins when the head-up display has loaded.</summary>
    public void Boot(MapUIController hud)
    {
        Hud = hud;
        Touch.Tapped = Tap;
        Run(Begin);
    }

    async Task Begin()
    {
        await FindPlace();
        var end = Time.UnscaledNow + PatienceForTown;
        await Until(() => Town.IsNearReady || Time.UnscaledNow > end);
        Uncover();
        IsMapInitializeLoad = true;
        Run(ShowKnownStadiums);
        await Own(Hud.ShowNotices());
        isWalking = true;
        Run(AskForZones);
        Run(AskForStadiums);
    }

    /// <summary>Waits for the device to know where it is. If that takes long, the user is told, and can read it.</summary>
    async Task FindPlace()
    {
        var end = Time.UnscaledNow + PatienceForPlace;
        await Until(() => FindsPlace() || Time.UnscaledNow > end);
        if (!HasPlace)
        {
            Uncover();
            Hud.OpenLocationNotFound();
            await Until(FindsPlace);
            Hud.CloseLocationNotFound();
        }
    }

    void Uncover()
    {
        if (isUncovered) return;
        isUncovered = true;
        VuiUIManager.Instance?.OpenFlickeringPrevention(CoverTime, false);
    }

    bool isUncovered;
}
