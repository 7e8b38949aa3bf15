namespace Vesk;

/// <summary>The state of the game from boot to reboot, which screens of all kinds read and write.</summary>
public sealed partial class WorldManager : SystemInBehaver<WorldManager>
{
    static readonly RunScoped<DuelInformation> duelInformation = new(static () => new(DuelMode.Invalid));
    static readonly RunScoped<List<int>> duelUseItemID = new(static () => []);
    static readonly RunScoped<StadiumInfomation> currentStadiumInfo = new(static () => new());

    /// <summary>There is one duel at a time. It can be read until the next begins.</summary>
    public static DuelInformation DuelInformation => duelInformation.Value;

    /// <summary>The items that the user has chosen for the next duel.</summary>
    public static List<int> DuelUseItemID => duelUseItemID.Value;

    /// <summary>The user as the server knows them; null until they have signed in. Setting it also updates <see cref="UserInfomation"/>.</summary>
    public UserDetail? UserDetail
    {
        get;
        set
        {
            field = value;
            if (value != null) UserInfomation.Import(value);
        }
    }

    /// <summary>The user's cards and teams, shared by all screens about them; null until one has asked for them.</summary>
    public Squad? Squad { get; set; }

    public UserInfomation UserInfomation { get; private set; } = new();

    /// <summary>The stadiums that the map has placed in this run, so that it can place them again at once.</summary>
    public List<StadiumInfomation> MapStadiumCache { get; } = [];

    /// <summary>The street battles that the user has played.</summary>
    public GameSessionHistoryValue[]? ChallengerHistories { get; set; }

    public MissionProgressListResponse? TutorialMissionProgress { get; set; }

    /// <summary>Whether the tutorial has just ended, so that the map gives the award for it, once.</summary>
    public bool FirstTutorialPassed { get; set; }

    public LatLng CurrentUserLocation { get; set; }

    /// <summary>The tutorial is running.</summary>
    public static bool CheckTutorial => ZRConnectionManager.Instance?.GetConnectionStatus() == API_CONNECTION_STATUS._TutorialStart;

    /// <summary>True if all tutorial missions are complete, or none are known.</summary>
    public bool FinishedTutorialMission => TutorialMissionProgress?.MissionList?.All(mission => mission.Status == MISSION_STATUS.Complete) ?? true;

    public static bool IsReady() => Instance is { IsInitialized: true };

    /// <summary>The stadium that the user visits or looks at.</summary>
    public static StadiumInfomation GetCurrentStadiumInfo() => currentStadiumInfo.Value;

    public static void SetCurrentStadiumInfo(StadiumInfomation info) => currentStadiumInfo.Value = info;

    public override void Initialize()
    {
        CreateUserInfo();
        ZRConnectionManager.Instance?.GlobalUserLoginEvent += user => Run(() => Welcome(user));
        IsInitialized = true;
    }

    /// <summary>Waits for the master data that the user's data refer to.</summary>
    async Task Welcome(UserDetail user)
    {
        await Until(() => MasterDataManager.IsInitMaster);
        UserDetail = user;
        if (CaptureManager.Instance is { } captures) await Own(captures.GetUserThumbnailImage(user));
    }

    /// <summary>Switches to a main scene, such as "Map", and closes all others.</summary>
    public void RequestLoadScene(string name)
    {
        CameraManager.Instance?.ActivationAll(true);
        KilnSceneManager.Instance.LoadScene(name, isAdditive: false);
    }

    sealed class Recipe : ManagerRecipe<WorldManager>
    {
        protected override WorldManager Build() => new Actor(nameof(WorldManager)).Add(new WorldManager());
    }
}
