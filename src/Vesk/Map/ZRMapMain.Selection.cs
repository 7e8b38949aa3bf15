using System.Numerics;

namespace Vesk.Map;

/// <content>What a tap on the map chooses, and where it leads.</content>
sealed partial class ZRMapMain
{
    const float TapReach = 3000, FocusRange = 1000;

    /// <summary>The cover closes over the flight to a gate.</summary>
    const float FlightTime = 0.6f;

    /// <summary>Whether the user is on the way into a stadium or a battle.</summary>
    public bool IsSettingOut { get; private set; }

    bool CanChoose => IsWalking && Hud.IsFree && !MapOrbit.IsFlying;

    /// <summary>The stadium at whose gate the user stands.</summary>
    StadiumIcon? Gate => Stadiums.Icons.Where(icon => icon.IsStadiumEnterable).MinBy(icon => DistanceTo(icon.Place));

    public void EnterGate()
    {
        if (CanChoose && Gate is { } stadium) Hud.Errand.Begin(() => Enter(stadium));
    }

    void Tap(Vector2 place)
    {
        if (!CanChoose) return;
        if (HitAt(place)?.GetInParents<MapStreetBattleController>() is { } challenger) Hud.Errand.Begin(() => Meet(challenger));
        else if (StadiumAt(place) is { } stadium)
        {
            if (stadium.IsStadiumEnterable) Hud.Errand.Begin(() => Enter(stadium));
            else
            {
                stadium.Nod();
                if (!RunTo(stadium.Place)) SoundManager.Instance?.PlaySe(UiSound.Refused);
            }
        }
        else if (MapOrbit.MainCamera.GroundAt(place) is { } ground) RunTo(FromVector3ToLatLng(ground));
    }

    /// <summary>Lets the user walk without a keyboard. With a candy there is the joystick instead.</summary>
    bool RunTo(LatLng place)
    {
        if (Candy != MovingCandyState.None || DistanceTo(place) > FocusRange) return false;
        DeviceLocation.Walker.RunTo(place.Latitude, place.Longitude);
        return true;
    }

    Actor? HitAt(Vector2 place) => Picking.First(MapOrbit.MainCamera.ScreenToRay(place), TapReach, LayerMask.Of(Layers.MapSelectObject))?.Actor;

    /// <summary>The stadium at a point on the screen; if there is none, the nearest one whose plate is there.</summary>
    StadiumIcon? StadiumAt(Vector2 place) => HitAt(place)?.GetInParents<StadiumIcon>() ?? Stadiums.Icons.Where(icon => icon.HasPlateAt(place, MapOrbit.MainCamera)).MinBy(icon => DistanceTo(icon.Place));

    /// <summary>Makes it the current stadium, in the same light as the map.</summary>
    void GoTo(StadiumIcon stadium)
    {
        stadium.Information.DayNight = DayNight;
        WorldManager.SetCurrentStadiumInfo(stadium.Information);
    }

    async Task Enter(StadiumIcon stadium)
    {
        IsSettingOut = true;
        SoundManager.Instance?.PlaySe(UiSound.StadiumChosen);
        GoTo(stadium);
        // It takes no more input from now on.
        VuiUIManager.Instance?.OpenFlickeringPrevention(FlightTime, true);
        MapOrbit.FocusIn(stadium.Actor).Forget();
        KilnSceneManager.Instance.LoadScene(SceneNames.StadiumMenu, isAdditive: false);
        // This unloads the map; until then nothing else can be started.
        await Until(() => false);
    }

    async Task Meet(MapStreetBattleController challenger)
    {
        SoundManager.Instance?.PlaySe(UiSound.PersonChosen);
        challenger.Choose(true);
        GoTo(challenger.Stadium);
        WorldManager.BeginDuel(new DuelInformation(DuelMode.Challenge)
        {
            Opponent = new(challenger.UserInfo.UserKey, challenger.UserInfo.ChallengerKey, challenger.Stadium.Information.StadiumKey)
        });
        IsSettingOut = true;
        try
        {
            await Own(MapOrbit.FocusIn(challenger.Actor));
            await Own(Doors.Visit(SceneNames.ChallengerBattleMenu));
        }
        finally
        {
            IsSettingOut = false;
        }
        challenger.Live()?.Choose(false);
        await Own(MapOrbit.FocusOut());
    }

    /// <summary>Shows the user a stadium that somebody speaks of, if it is near enough.</summary>
    public async Task StadiumFocus(Ulid stadiumKey)
    {
        if (MapOrbit.IsFlying) return;
        if (Stadiums.Find(stadiumKey) is { } icon && DistanceTo(icon.Place) < FocusRange) await Own(MapOrbit.StadiumFocus(icon.Actor));
        else await Own(Hud.OpenStadiumFocusDialog());
    }
}
