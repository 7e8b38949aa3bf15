using System.Numerics;

namespace Vesk.Map;

/// <content>
/// The first visit: the user looks for a home stadium. They choose one nearby or, where there is none, build their own. The
/// tutorial guides them through it with its <see cref="TutorialHooks"/>.
/// </content>
sealed partial class ZRMapMain
{
    /// <summary>In metres: how near a stadium has to be to become a home, and how far away one may build.</summary>
    const float HomeRange = 70, BuildRange = 100;

    /// <summary>Other stadiums keep that much room around them.</summary>
    const float Clearance = 40;

    Routine? search;

    MapTutorialController Overlay { get; set; } = null!;

    /// <summary>Begins instead of <see cref="Boot"/> while the tutorial runs.</summary>
    public void TutorialStart(MapTutorialController overlay)
    {
        Overlay = overlay;
        Overlay.Reload = TutorialReload;
        MapOrbit.SetVerticalMode();
        Touch.Dragged = (from, to) => Overlay.Pointer.Drag(MapOrbit.MainCamera, from, to);
        Run(async () =>
        {
            await FindPlace();
            await ShowFirstTown();
            await Own(TutorialHooks.Current.StadiumSearch?.Invoke() ?? Task.CompletedTask);
            search = Run(Search);
        });
    }

    /// <summary>Looks for the user's position again, at their request.</summary>
    void TutorialReload()
    {
        search?.Stop();
        (Touch.Tapped, Overlay.Pointer.IsHeld) = (null, false);
        MapOrbit.SetVerticalMode();
        MoveOrigin(LatLng = DevicePlace);
        search = Run(Search);
    }

    async Task Search()
    {
        Overlay.Open();
        Overlay.VisibleLoadView(true);
        while (!await IsAnswered(() => Task.WhenAll(AskForZones(), AskForTutorialStadiums()))) await Tell(default);
        await Until(() => !Stadiums.IsPlacing);
        Overlay.VisibleLoadView(false);
        var isNear = Stadiums.IsGetStadiumRange(AvaterController.Position, HomeRange);
        await Own(TutorialHooks.Current.IsSelectStadium?.Invoke(isNear) ?? Task.CompletedTask);
        if (isNear) await Choose();
        else await Build();
    }

    async Task AskForTutorialStadiums() => Show(await Own(Server.TutorialGetTileStadiumsListWaiting(LatLng.Latitude, LatLng.Longitude)), BuildRange);

    /// <summary>Passes each tapped stadium to the tutorial; if the user closes it there, they choose again.</summary>
    async Task Choose()
    {
        Overlay.VisibleSelectStadiumText(true);
        foreach (var icon in Stadiums.Icons) icon.PenaltyAreaSetVisible(icon.Information.Type != STADIUM_TYPE.UserStadium, Clearance);
        while (true)
        {
            var stadium = await TappedStadium();
            SoundManager.Instance?.PlaySe(UiSound.Press);
            stadium.Information.DayNight = DayNight;
            await Own(MapOrbit.FocusIn(stadium.Actor));
            Overlay.Close();
            await Own(TutorialHooks.Current.StadiumSelectAction?.Invoke(stadium.Information) ?? Task.CompletedTask);
            MapOrbit.SetVerticalMode();
            Overlay.Open();
            Overlay.VisibleSelectStadiumText(true);
        }
    }

    async Task<StadiumIcon> TappedStadium()
    {
        StadiumIcon? tapped = null;
        Touch.Targets = () => Touch.Tapped == null ? [] : Stadiums.Icons.Where(icon => icon.Information.Type == STADIUM_TYPE.UserStadium).OrderBy(icon => DistanceTo(icon.Place));
        Touch.Tapped = place =>
        {
            if (StadiumAt(place) is not { } stadium) return;
            if (stadium.Information.Type == STADIUM_TYPE.UserStadium) tapped = stadium;
            else stadium.Nod();
        };
        await Until(() => tapped != null);
        Touch.Tapped = null;
        return tapped!;
    }

    /// <summary>Asks for a place and a name until the server accepts them and the stadium is built.</summary>
    async Task Build()
    {
        ShowForbidden(true);
        Overlay.Pointer.Place = AvaterController.Position;
        while (true)
        {
            Overlay.OpenCreateStadiumMenu();
            Overlay.Pointer.IsHeld = true;
            await Until(() => Overlay.TakesPlace(CanBuildAt(Overlay.Pointer.Place, BuildRange), Town.IsWater(Overlay.Pointer.Place)));
            Overlay.Pointer.IsHeld = false;
            Overlay.Close();
            var place = plane.ToPlace(Overlay.Pointer.Place);
            var name = TutorialHooks.Current.CreateStadiumName is { } ask ? await Own(ask(place)) : null;
            if (!string.IsNullOrEmpty(name) && await CreateHome(name, place)) return;
            Overlay.Open();
        }
    }

    /// <param name="range">How far from the user, in metres.</param>
    bool CanBuildAt(Vector3 point, float range) =>
        AvaterController.IsSelectablePoint(point, range) && Stadiums.SafePointCheck(point, Clearance) && !IsPossibleStadiumJudgment(point) && !Town.IsWater(point);

    /// <summary>False if the server refuses; the tutorial then says what comes next.</summary>
    async Task<bool> CreateHome(string name, LatLng place)
    {
        BuildStadiumResponse? answer = null;
        await IsAnswered(async () => answer = await Server.TutorialCreateHomeStadium(name, place.Latitude, place.Longitude));
        if (answer is not { Ok: true, StadiumDetail: { } detail })
        {
            await Tell(answer?.ErrorCode ?? default);
            return false;
        }
        ShowForbidden(false);
        var stadium = StadiumInfomation.Of(detail);
        stadium.DayNight = DayNight;
        WorldManager.SetCurrentStadiumInfo(stadium);
        Overlay.Pointer.Actor.ActiveSelf = false;
        Stadiums.SetNewInfo([stadium], DistanceTo);
        await Until(() => Stadiums.Find(stadium.StadiumKey) != null || !Stadiums.IsPlacing);
        await Celebrate(Stadiums.Find(stadium.StadiumKey));
        await Own(TutorialHooks.Current.StadiumSelectAction?.Invoke(stadium) ?? Task.CompletedTask);
        return true;
    }

    /// <summary>False if the connection was lost; the tutorial then says so, and the user goes on from there.</summary>
    async Task<bool> IsAnswered(Func<Task> call)
    {
        try
        {
            await Own(call());
            return true;
        }
        catch (ZRAPIConnectionError e)
        {
            Log.Warn($"The map got no answer: {e.Message}");
            return false;
        }
    }

    Task Tell(ERROR_CODE refusal) => Own(TutorialHooks.Current.APIErrorAction?.Invoke(refusal) ?? Task.CompletedTask);

    async Task Celebrate(StadiumIcon? icon)
    {
        if (icon == null) return;
        icon.Burst(StadiumIcon.Founded);
        await Seconds(1.5);
    }

    /// <summary>Shows where nobody may build: in zones, and close to other stadiums.</summary>
    void ShowForbidden(bool isVisible)
    {
        VisibleProhibitedArea(isVisible);
        foreach (var icon in Stadiums.Icons) icon.PenaltyAreaSetVisible(isVisible, Clearance);
    }
}
