namespace Vesk.Tutorial;

/// <summary>What a stadium and the page before a duel show, as far as a newcomer needs them.</summary>
sealed class TutorialStadiumMenu : Component
{
    /// <summary>Who has come.</summary>
    public required TweenableUI PlayerInfo { get; init; }

    public required PlayerPlate Plate { get; init; }
    public required Emphasis EmphasisCP { get; init; }

    /// <summary>Which colour beats which.</summary>
    public required TweenableUI EnergyBall { get; init; }

    public required TweenableUI Play { get; init; }
    public required SimplePressButtonPane PlayButton { get; init; }

    /// <summary>Both sides of the duel.</summary>
    public required TweenableUI InfoWindow { get; init; }

    public required DuelistCard Opponent { get; init; }
    public required DuelistCard User { get; init; }
    public required SimplePressButtonPane StatusChangeButton { get; init; }
    public required SimplePressButtonPane DuelNextButton { get; init; }

    /// <summary>What they will throw.</summary>
    public required TweenableUI ItemWindow { get; init; }

    public required SimplePressButtonPane DuelStartButton { get; init; }

    bool isSpecialSkillGroup;

    public void Show(DuelPlayerData user, DuelPlayerData opponent)
    {
        Plate.Show(opponent);
        Opponent.Show(opponent);
        User.Show(user);
        ShowSkills(false);
    }

    /// <summary>Completes when the user has pressed through to the duel.</summary>
    public async Task AskForDuel()
    {
        Play.Open();
        await Press(PlayButton);
        Play.Close();
        PlayerInfo.Close();
        InfoWindow.Open();
        await Press(DuelNextButton);
        ItemWindow.Open();
        await Press(DuelStartButton);
    }

    /// <summary>Closes all panels again.</summary>
    public void InitDuelPreparing()
    {
        foreach (var panel in (ReadOnlySpan<TweenableUI>)[PlayerInfo, Play, InfoWindow, ItemWindow, EnergyBall, EmphasisCP.Panel]) panel.SetClose();
    }

    protected override void Awake() => StatusChangeButton.OnReactionComplete = _ => ShowSkills(!isSpecialSkillGroup);

    void ShowSkills(bool isShown)
    {
        isSpecialSkillGroup = isShown;
        Opponent.ShowSkills(isShown);
        User.ShowSkills(isShown);
    }

    async Task Press(SimplePressButtonPane button)
    {
        var pressed = new TaskCompletionSource();
        button.OnReactionComplete = _ => pressed.TrySetResult();
        await Own(pressed.Task);
    }
}
