namespace Vesk.Tutorial;

/// <summary>
/// The first hour: a new player creates a profile, wins three duels and finds a home. The script sets the order; this class does what
/// its hooks ask for and ignores the words between. All progress is stored on the server, so it resumes wherever the player left.
/// </summary>
sealed partial class TutorialController : BaseSceneController
{
    const double PatienceForPlace = 3;
    const float CoverTime = VuiUIManager.CoverTime, WorstAccuracy = 100;

    /// <summary>The steps from last to first, and the level that each brings.</summary>
    static readonly (TUTORIAL_STATE Step, int Level)[] levels =
    [
        (TUTORIAL_STATE.HomeStadium, 8), (TUTORIAL_STATE.ConstructHomeStadium, 8), (TUTORIAL_STATE.FriendGame3, 7), (TUTORIAL_STATE.FriendGame2, 6),
        (TUTORIAL_STATE.FriendGame1, 5), (TUTORIAL_STATE.SupportTeam, 4), (TUTORIAL_STATE.Position, 3), (TUTORIAL_STATE.Dominant, 2),
        (TUTORIAL_STATE.UserName, 1), (TUTORIAL_STATE.None, 0)
    ];

    public required Canvas Canvas { get; init; }
    public required ScriptPlayer Script { get; init; }
    public required Cover Cover { get; init; }

    public required StadiumBackGround BackGround { get; init; }

    public required TutorialStadium Stadium { get; init; }
    public required TutorialStadiumMenu StadiumMenu { get; init; }
    public required TutorialStadiumDetail StadiumDetail { get; init; }
    public required ProfileCreation Profile { get; init; }
    public required DialogStage Dialogs { get; init; }
    public required SimplePressButtonPane Retry { get; init; }
    public required SimplePressButtonPane Next { get; init; }
    public required TweenableUI RetryTween { get; init; }

    /// <summary>No connection before the tutorial is over.</summary>
    protected override bool NeedsConnection => false;

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    static VuiUIManager Overlays => VuiUIManager.Instance!;

    static LatLng Place => new(DeviceLocation.Last.Latitude, DeviceLocation.Last.Longitude);

    static bool HasPlace => DeviceLocation.Status == LocationStatus.Running && DeviceLocation.Last.HorizontalAccuracy <= WorstAccuracy && Place != default;

    protected override void OnMenuStart()
    {
        Script.Actions = new Dictionary<string, Func<Task>>
        {
            [Hooks.Start] = WelcomePlayer,
            [Hooks.CreateName] = CreateName,
            [Hooks.CreateAvatar] = CreateAvatar,
            [Hooks.CreatePosition] = () => Become(Profile.CreatePosition),
            [Hooks.CreateSupporterTeam] = CreateSupporterTeam,
            [Hooks.Stadium] = EnterStadium,
            [Hooks.StadiumMenu] = MeetOpponent,
            [Hooks.EnergyBall] = ExplainEnergy,
            [Hooks.CPExplanation] = ExplainStrength,
            [Hooks.HomeStadium] = OpenMap,
            [Hooks.Finish] = Finish,
            [Hooks.Title] = Leave
        };
        Run(Begin);
    }

    async Task Begin()
    {
        WorldManager.RequestPlayBGMTutorial();
        CameraManager.Instance?.ActivationAll(false);
        TakeUser();
        await FindPlace();
        // The tables may still be loading when a player comes back.
        await Until(() => MasterDataManager.IsInitMaster);
        var done = (await Ask(Server.GetTutorialState)).Status;
        var level = levels.First(entry => done.HasFlag(entry.Step)).Level;
        duel = Math.Max(1, level - 3);
        await (level >= 5 ? ShowStadium() : BackGround.Show());
        Script.Begin(level);
        Overlays.OpenFlickeringPrevention(CoverTime, false);
        await Script.Open(level is 5 or 6 ? Script.Small : Script.Big);
    }

    /// <summary>Lets duels and pictures show the player's current look.</summary>
    static void TakeUser()
    {
        if (Server.UserData is { } user) WorldManager.Instance!.UserDetail = user;
    }

    /// <summary>Waits for the position around which opponents and a home are found. If that takes long, the player is told meanwhile.</summary>
    async Task FindPlace()
    {
        if (DeviceLocation.Status is LocationStatus.Stopped or LocationStatus.Failed) DeviceLocation.Start();
        var end = Time.UnscaledNow + PatienceForPlace;
        await Until(() => HasPlace || Time.UnscaledNow > end);
        if (HasPlace) return;
        Overlays.OpenFlickeringPrevention(CoverTime, false);
        var message = Run(() => Dialogs.Tell(GameText.GetText("Label_Map_LocationNotFound"), icon: Icons.Compass));
        await Until(() => HasPlace || message.IsOver);
        if (HasPlace) await Own(Dialogs.Close());
        else await Reboot();
    }

    /// <summary>
    /// Asks until there is an answer, so a lost connection costs no progress. What the server refuses here it would refuse again, so
    /// the game then restarts and resumes at the last step that the server knows.
    /// </summary>
    async Task<T> Ask<T>(Func<Task<T?>> call) where T : APIResponse
    {
        while (true)
        {
            T? answer = null;
            try
            {
                answer = await Own(call());
            }
            catch (ZRAPIConnectionError e)
            {
                Log.Warn($"The tutorial got no answer: {e.Message}");
            }
            if (answer is { Ok: true }) return answer;
            Overlays.OpenFlickeringPrevention(0, false);
            await Own(Dialogs.Tell(GameText.GetText("Label_Tutorial_ErrorText"), icon: Icons.Pass));
            await Own(Dialogs.Close());
            if (answer != null) await Reboot();
        }
    }

    /// <summary>Restarts the game. Never completes.</summary>
    async Task Reboot()
    {
        SystemBuilder.ForceReboot();
        await Until(() => false);
    }

    Task WelcomePlayer() => Cover.Over(Color.White, () =>
    {
        Script.NextTalk();
        return Task.CompletedTask;
    });

    /// <summary>The guide has nothing left to teach.</summary>
    Task Finish() => Cover.Over(Color.White, async () =>
    {
        Stadium.Actor.ActiveSelf = false;
        await BackGround.Show();
        Script.NextTalk();
    });

    /// <summary>The title screen has been waiting for this: it now goes on into the game and opens the map.</summary>
    async Task Leave()
    {
        WorldManager.Instance!.FirstTutorialPassed = true;
        await Ask(Server.FinishTutorial);
        await Until(() => false);
    }
}
