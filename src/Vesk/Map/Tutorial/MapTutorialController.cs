namespace Vesk.Map;

/// <summary>What lies over the map while the user looks for a home stadium.</summary>
sealed class MapTutorialController : Component
{
    static readonly AnswerSounds answers = new(Yes: UiSound.Press);

    bool isAccepted, isFoundAgain;

    public required TweenableUI TweenableUI { get; init; }
    public required SimplePressButtonPane CloseButton { get; init; }
    public required SimplePressButtonPane CreateStadiumButton { get; init; }
    public required Actor CreateStadiumMenuView { get; init; }
    public required Actor SelectHomeStadiumText { get; init; }
    public required Actor LoadView { get; init; }
    public required CreateStadiumPointer Pointer { get; init; }

    /// <summary>The stadium in hand may stand where it is.</summary>
    public bool IsEnable { get; private set; } = true;

    /// <summary>It is over water.</summary>
    public bool IsMapGround { get; private set; }

    /// <summary>Looks for the position again.</summary>
    public Action? Reload { get; set; }

    protected override void Awake()
    {
        CloseButton.OnReactionComplete = _ => Run(isFoundAgain ? OpenGpsFoundView : OpenGpsReloadView);
        CreateStadiumButton.OnReactionComplete = _ => isAccepted = true;
    }

    public void Open()
    {
        (CreateStadiumMenuView.ActiveSelf, SelectHomeStadiumText.ActiveSelf, LoadView.ActiveSelf) = (false, false, false);
        TweenableUI.Open();
    }

    public void Close() => TweenableUI.Close();

    public void VisibleLoadView(bool isVisible) => LoadView.ActiveSelf = isVisible;

    public void VisibleSelectStadiumText(bool isVisible) => SelectHomeStadiumText.ActiveSelf = isVisible;

    public void OpenCreateStadiumMenu()
    {
        isAccepted = false;
        (CreateStadiumMenuView.ActiveSelf, SelectHomeStadiumText.ActiveSelf, Pointer.Actor.ActiveSelf) = (true, false, true);
    }

    /// <summary>Asked each frame: whether the user has accepted the place where the stadium is now.</summary>
    public bool TakesPlace(bool isAllowed, bool isWater)
    {
        (IsEnable, IsMapGround) = (isAllowed, isWater);
        CreateStadiumButton.Interactable = isAllowed;
        Pointer.Show(isAllowed);
        if (isAccepted && isAllowed) return true;
        return isAccepted = false;
    }

    async Task OpenGpsReloadView()
    {
        if (!await Own(Dialogs.Instance!.Ask(GameText.GetText("Label_Home_FindAgain"), icon: Icons.Compass, sounds: answers))) return;
        isFoundAgain = true;
        Reload?.Invoke();
    }

    /// <summary>A user who wants to leave although their position was found can return to the title.</summary>
    async Task OpenGpsFoundView()
    {
        isFoundAgain = false;
        if (await Own(Dialogs.Instance!.Ask(GameText.GetText("Label_Home_LeaveQuestion"), icon: Icons.Home, sounds: answers))) SystemBuilder.ForceReboot();
    }
}
