namespace Vesk.Duel;

/// <summary>
/// The first three duels. The guide shows how to throw a card, then the user tries it, as often as it takes. The rest is like any duel,
/// except that no server is involved and the user always wins.
/// </summary>
sealed partial class DuelTutorial(DuelSystem system, IDuelReferee referee) : DuelPlayerGetBattle(system, referee)
{
    const double LookAtGrade = 1, LookAtThrow = 2;

    static TutorialHooks Hooks => TutorialHooks.Current;

    TutorialBoard Board => DuelSys.Lessons!;

    /// <summary>Always, since there is no server to report the new teammate.</summary>
    protected override bool IsNewPlayer => true;

    protected override bool HasItems => false;

    protected override bool IsTutorial => true;

    /// <summary>Skills are the last lesson.</summary>
    protected override bool HasSkills => DuelInfo.Mode == DuelMode.Tutorial3;

    protected override double ThrowSeconds => 0;

    protected override EnemyThinkPattern ThinkPattern => EnemyThinkPattern.Tutorial;

    /// <summary>Unloads only the duel; the tutorial's own scene goes on.</summary>
    protected override async Task Leave() => await KilnSceneManager.Instance.UnloadScene(SceneNames.DuelTutorial);

    protected override void PlayMusic() => Hooks.TutorialInGameBGM?.Invoke(DuelInfo.DuelArea);

    protected override async Task GameMain()
    {
        Demos.HasCursor = false;
        Board.Backdrop.Open();
        BeginFaceOff();
        await Own(DuelSys.NextFrame());
        switch (DuelInfo.Mode)
        {
            case DuelMode.Tutorial: await ShowThrow(); break;
            case DuelMode.Tutorial2: await ShowStacking(); break;
            default:
                DealForHighest();
                await Pause();
                break;
        }
        Board.Backdrop.Close();
        do await Try();
        while (await WantsAgain());
    }

    /// <summary>The user's own throw. There is no clock.</summary>
    async Task Try()
    {
        // Red beats yellow.
        ShowWaiting(POWER_TYPE.Red, POWER_TYPE.Yellow);
        EnergyThrow? thrown = null;
        var opponent = new MuchupOperation(DuelInfo.CurrentEnemyPlayer, Round.EnemyWaiting, MuchupOrder.Draw(ThinkPattern, Dice), Round.Zones, Dice);
        Cards.Thrown = energy =>
        {
            thrown = energy;
            return true;
        };
        switch (DuelInfo.Mode)
        {
            case DuelMode.Tutorial: TryThrow(); break;
            case DuelMode.Tutorial2: TryStacking(); break;
            default: TryHighest(); break;
        }
        Cards.Begin();
        while (thrown == null)
        {
            opponent.Play(Time.Delta);
            ShowLevels(opponent);
            if (DuelInfo.Mode == DuelMode.Tutorial3) HelpOut();
            await Own(DuelSys.NextFrame());
        }
        Board.Hide();
        (Round.PlayerThrow, Round.EnemyThrow) = (thrown.Value, opponent.Finish());
    }

    /// <summary>Whether to try again: always after a bad throw, after a good one if the user likes, except in the last lesson.</summary>
    async Task<bool> WantsAgain()
    {
        await Own(DuelSys.Seconds(LookAtGrade));
        var isBad = Round.Zones.Grade(Round.PlayerThrow.Timing) == TIMING_TYPE.Bad;
        if (!isBad && DuelInfo.Mode == DuelMode.Tutorial3) return false;
        ShowSkills(false);
        // Makes room for the guide's buttons.
        if (!isBad)
            foreach (var card in Cards.Cards.Where(static card => card.IsAtHome)) card.Discard();
        var wantsMore = Hooks.InGameRetryAction is { } ask && await Own(ask(!isBad));
        ShowSkills(true);
        return isBad || wantsMore;
    }

    /// <summary>The guide says his next lines.</summary>
    async Task Pause()
    {
        ShowSkills(false);
        if (Hooks.ScenarioSetAction is { } speak) await Own(speak());
        ShowSkills(true);
    }

    /// <summary>Makes room for the guide's words.</summary>
    void ShowSkills(bool isShown) => UI.Show(items: HasItems, skills: HasSkills && isShown, stock: HasItems);

    /// <summary>Deals a fresh table on which nothing can be touched.</summary>
    void Deal(params ReadOnlySpan<POWER_TYPE> colors)
    {
        Cards.ClearAllEnergy();
        (Cards.Next, Cards.Dealt, Cards.Stacked, Cards.Aimed, Cards.Released) = (static () => null, Lock, null, null, null);
        for (var slot = 0; slot < colors.Length; slot++) Cards.Deal(slot, colors[slot]);

        static void Lock(ThrowEnergy card) => card.SelectDisable = card.HoldDisable = card.ReloadDisable = true;
    }
}
