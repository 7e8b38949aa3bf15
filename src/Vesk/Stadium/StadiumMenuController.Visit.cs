namespace Vesk.Stadium;

/// <content>Coming and going.</content>
public sealed partial class StadiumMenuController
{
    /// <summary>Seconds after which the stadium is shown, however much of it has been built.</summary>
    const double PatienceForPicture = 0.4;

    /// <summary>The same for the page that lies over it after a training.</summary>
    const double PatienceForTraining = 3;

    bool isUncovered;

    static bool IsFromTraining => WorldManager.DuelInformation.Mode is DuelMode.Training1 or DuelMode.Training2;

    async Task Begin()
    {
        if (Stadium.StadiumKey == default && !await FindHome()) return;
        CameraManager.Instance?.ActivationAll(false);
        try
        {
            ShowStadium();
            ShowSelected();
            BindButtons();
            Run(BuildArena);
            if (await CheckIn() is not { } visit) return;
            IsInitialized = true;
            Run(MissOpponent);
            Run(LoadUser);
            Run(KeepItemInfo);
            Run(() => Seat(visit.StadiumDetail!));
            WorldManager.RequestPlayBGMStadium();
            Errand.Begin(async () =>
            {
                await Welcome(visit);
                await GoOnTraining();
            });
        }
        finally
        {
            if (!IsFromTraining) Uncover();
        }
    }

    async Task BuildArena()
    {
        var stadium = Stadium;
        var isReal = stadium.Type == STADIUM_TYPE.RealStadium;
        var building = Arena.Build(Cameras.StadiumCamera, LevelOf(stadium), isReal ? "Neutral" : StadiumInfomation.GetStadiumModelAreaName(stadium.Area), TimeOf(stadium));
        var end = Time.UnscaledNow + PatienceForPicture;
        await Until(() => building.IsCompleted || Time.UnscaledNow > end);
        if (!IsFromTraining) Uncover();
        await Own(building);
        Figures.Tint = Arena.PeopleTint;
        Bar.FlagButton.Actor.ActiveSelf = !isReal;
    }

    public static string LevelOf(StadiumInfomation stadium) => stadium.Type == STADIUM_TYPE.RealStadium ? "Real" : stadium.Grade switch
    {
        >= 0 and <= 2 => "Lv1",
        3 or 4 => "Lv2",
        5 or 6 => "Lv3",
        7 or 8 => "Lv4",
        9 => "Lv5",
        _ => "Lv6"
    };

    /// <summary>The last daylight has a look of its own.</summary>
    static TimeOfDay TimeOf(StadiumInfomation stadium)
    {
        var hour = Time.Clock.GetLocalNow().TimeOfDay.TotalHours;
        if (stadium.DayNight == DayNightType.None) stadium.DayNight = hour is >= 6 and < 18 ? DayNightType.Day : DayNightType.Night;
        return stadium.DayNight == DayNightType.Night ? TimeOfDay.Night : hour is >= 16.5 and < 19 ? TimeOfDay.Evening : TimeOfDay.Day;
    }

    void Uncover()
    {
        if (isUncovered) return;
        isUncovered = true;
        if (VuiUIManager.Instance is { FlickeringGuard.Alpha: > 0 } overlays) overlays.OpenFlickeringPrevention(VuiUIManager.CoverTime, false);
    }

    /// <summary>Returns null if the user isn't let in; they have then been told and are on the way back.</summary>
    async Task<StadiumCheckin?> CheckIn()
    {
        var here = WorldManager.Instance!.CurrentUserLocation;
        var visit = await Own(Server.CheckInStadium(new()
        {
            StadiumKey = Stadium.StadiumKey,
            CheckinMode = STADIUM_CHECKIN_MODE.Real,
            Latitude = here.Latitude,
            Longitude = here.Longitude
        }));
        if (visit is not { Ok: true, StadiumDetail: { } detail })
        {
            Uncover();
            await Own(Vesk.Dialogs.Instance!.Tell(Refusal.Of(visit)));
            await OpenMap();
            return null;
        }
        Stadium.CheckinValues = visit;
        TakeHistories((await Own(Server.GameSessionHistory2(GAME_TYPE.Friend)))?.Histories);
        Programme.Answered += Take;
        Programme.Take(detail);
        return visit;
    }

    /// <summary>Takes over what the server says about the stadium, except for what the map knows better.</summary>
    void Take(StadiumDetail detail)
    {
        var stadium = Stadium;
        (stadium.Name, stadium.Level, stadium.Area, stadium.Grade, stadium.PowerFlag) = (detail.Name ?? "", detail.Level, detail.Area, detail.Grade, detail.PowerFlag);
        (stadium.CanSetHomeStadium, stadium.TopContributor) = (detail.CanSetHomeStadium, detail.TopContributor);
        stadium.TrainingSpecialSkillsList = detail.TrainingSpecialSkills ?? [];
        stadium.TrainingPositionRolesList = detail.TrainingPositionRoles ?? [];
        stadium.StadiumItemInfo = detail.ItemInfo ?? stadium.StadiumItemInfo;
        stadium.StadiumValues = detail.StadiumValues ?? stadium.StadiumValues;
        stadium.SetSimplePlayers(detail.StadiumPlayerList);
        ShowStadium();
    }

    /// <summary>Reloads the user in the background, without blocking touches.</summary>
    async Task LoadUser()
    {
        if (await Own(Server.GetUserDetail(isLock: false)) is { } user) WorldManager.Instance!.UserDetail = user;
        ShowStadium();
        ShowLikes();
        Bar.ExpBoost.UpdateExpBoostTime(await Own(Server.GetMapMenuInformation()));
        WorldManager.Instance!.UserInfomation.PlayerDirectoryList ??= await Own(Server.GetPlayerDirectoryProgressList(isLock: false));
    }

    /// <summary>Shows what has to be read before the user does anything else.</summary>
    async Task Welcome(StadiumCheckin visit)
    {
        if (visit.HasBonus || WorldManager.Instance!.CheckMovingCandyEnable() == MovingCandyState.Invalid) Uncover();
        await Own(ItemDialogs.NoticeMovingDisable());
        if (!visit.HasBonus || Doors.SkipsCheckInBonus) return;
        var ranking = await Own(Server.GetStadiumContributionRanking(Stadium.StadiumKey));
        if (Stadium.GetCheckinBoostPresenter() is { } presenter && CaptureManager.Instance is { } pictures) await Own(pictures.GetUserThumbnailImage(presenter));
        SoundManager.Instance?.PlaySe(UiSound.CheckIn);
        await Own(CheckinBonusDialog.Tell(Dialogs, Stadium, visit, ranking));
        // The check-in may have used the booster up.
        Run(() => LoadItems());
        if (Stadium.IsHome) await Own(WeeklyResultDialog.Tell(Dialogs, Stadium.StadiumKey, Stadium.Name, ranking));
        await Own(Dialogs.Close());
    }

    /// <summary>Takes a user who comes from a training back to where it began, with the screen covered until that page is there.</summary>
    async Task GoOnTraining()
    {
        if (!IsFromTraining) return;
        OnPageChange(PageNum.Training);
        var visit = Own(Doors.Visit(SceneNames.SpecialSkillAcquire, WorldManager.DuelInformation.Training));
        var end = Time.UnscaledNow + PatienceForTraining;
        await Until(() => Scenes.Open[^1].All<MenuController>().Any(page => page.Menu.Window.IsOpen()) || Time.UnscaledNow > end);
        WorldManager.BeginDuel(DuelMode.Invalid);
        Uncover();
        await visit;
    }

    /// <summary>Leaves the stadium. The map opens whatever the server says: the next check-in ends this one.</summary>
    async Task OpenMap()
    {
        VuiUIManager.Instance?.OpenFlickeringPrevention(VuiUIManager.CoverTime, true);
        try
        {
            if (!Server.IsReconnecting) await Own(Server.LeaveStadium(new() { StadiumKey = Stadium.StadiumKey, CheckoutMode = STADIUM_CHECKIN_MODE.Real, Reason = STADIUM_LEAVE_REASON.UserLeave }));
        }
        catch (ZRAPIConnectionError e)
        {
            Log.Warn($"The server doesn't know that the user has left: {e.Message}");
        }
        finally
        {
            if (this.IsAlive()) WorldManager.Instance?.RequestLoadScene(SceneNames.Map);
        }
        // The map replaces this scene; until then, nothing else can begin.
        await Until(() => false);
    }

    /// <summary>Visits the home stadium, from just outside its gate, if the scene is opened directly.</summary>
    async Task<bool> FindHome()
    {
        if (Scenes.IsLoaded(SceneNames.Map))
        {
            // Loads the scene again, alone: the scenes below would be drawn as well, and the map would move the user back.
            WorldManager.Instance!.RequestLoadScene(SceneNames.StadiumMenu);
            return false;
        }
        if (WorldManager.Instance?.UserDetail?.HomeStadium is not { } home || await Own(Server.GetStadiumDetailData(home.StadiumKey, isLock: true)) is not { Locations: [{ } place, ..] } detail)
        {
            Log.Warn("There is no stadium to visit.");
            await OpenMap();
            return false;
        }
        WorldManager.Instance.CurrentUserLocation = new(place.Latitude, place.Longitude);
        WorldManager.SetCurrentStadiumInfo(new() { StadiumKey = detail.StadiumKey, Type = detail.Type, Latitude = place.Latitude, Longitude = place.Longitude });
        Take(detail);
        return true;
    }
}
