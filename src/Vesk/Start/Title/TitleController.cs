namespace Vesk.Start;

/// <summary>The first screen: a tap begins the game, after the user has accepted the terms once.</summary>
sealed class TitleController : Component
{
    const double BlinkTime = 0.9;

    public required SimplePressButtonPane StartButton { get; init; }

    /// <summary>Asks for the tap.</summary>
    public required Label Message { get; init; }

    /// <summary>Lies behind all dialogs from the terms to the sign-in, so nothing flickers between them.</summary>
    public required Image Dim { get; init; }

    public required SimplePressButtonPane SettingButton { get; init; }
    public required SimplePressButtonPane LocalDataInitButton { get; init; }
    public required MoviePlayer TitleMovie { get; init; }
    public required TermsOfUseUI Terms { get; init; }

    protected override void Start()
    {
        // The boot has put up two covers: it lifts one itself, the title the other.
        if (!SystemBuilder.IsInitialized.CurrentValue) VuiUIManager.Instance?.OpenFlickeringPrevention(VuiUIManager.CoverTime, false);
        StartButton.OnReactionComplete = _ => Run(StartGame);
        SettingButton.OnReactionComplete = _ => KilnSceneManager.Instance.LoadScene(SceneNames.Option);
        LocalDataInitButton.OnReactionComplete = _ => Run(AskToWipe);
        Message.Get<CanvasGroup>()!.FadeTo(0.45f, BlinkTime).Loop(kind: LoopKind.BackAndForth).Unscaled();
        Run(PlayMovies);
    }

    /// <summary>Dims the title until the next screen.</summary>
    public void Darken()
    {
        if (Dim.Actor.ActiveSelf) return;
        Dim.Actor.ActiveSelf = true;
        Dim.Alpha = 0;
        Dim.FadeTo(1, 0.2);
    }

    /// <summary>A call's overlay dims the screen as well: together they are as dark as one.</summary>
    protected override void LateUpdate()
    {
        var cover = VuiUIManager.Instance?.ConnectingUI.Cover.Get<CanvasGroup>()!.Alpha ?? 0;
        Dim.Get<CanvasGroup>()!.Alpha = (1 - cover) / (1 - cover * Palette.Dim.A);
    }

    async Task StartGame()
    {
        if (!TermsOfUseUI.AreAccepted)
        {
            Darken();
            await Terms.OpenMainWindow();
        }
        LeaveNothingToPress();
        KilnSceneManager.Instance.LoadScene(StartGameScene.SceneName);
    }

    void LeaveNothingToPress()
    {
        StartButton.Interactable = false;
        foreach (var part in (Component[])[Message, SettingButton, LocalDataInitButton]) part.Actor.ActiveSelf = false;
    }

    async Task AskToWipe()
    {
        if (Dialogs.Instance is not { } dialogs) return;
        // The game may already be on its way to the map: this question must not follow the player there.
        if (await Own(dialogs.Ask(GameText.GetText("Word_LocalDataInit"), icon: Icons.Trash, isDanger: true, asker: this, sounds: AnswerSounds.All("")))) WipeLocalData();
    }

    /// <summary>Makes this device forget everything, including who plays.</summary>
    static void WipeLocalData()
    {
        LocalSaveDataManager.DeleteAll();
        if (WorldManager.Instance is not { } world) return;
        world.CreateUserInfo();
        SoundManager.Instance?.SetMuteBgm(!world.UserInfomation.Settings.Music);
        SoundManager.Instance?.SetMuteSe(!world.UserInfomation.Settings.SoundEffect);
    }

    async Task SoundLetters()
    {
        var start = Time.UnscaledNow;
        foreach (var landing in Content.TitleMovie.Landings)
        {
            await Until(() => Time.UnscaledNow - start >= landing);
            UiSound.Play(UiSound.Press);
        }
    }

    async Task PlayMovies()
    {
        (var scene, TitleMovie.Screen.Picture) = await Own(TitlePicture.Take());
        TitleMovie.Clip = new TitleMovie(scene);
        var isOver = false;
        TitleMovie.Ended += () => isOver = true;
        TitleMovie.Play();
        Run(SoundLetters);
        await Until(() => isOver);
        (TitleMovie.Clip, TitleMovie.Loops) = (new TitleLoopMovie(scene), true);
        TitleMovie.Play();
        WorldManager.RequestPlayBGMTitle();
    }
}
