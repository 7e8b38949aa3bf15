/*
 * Runs the card phase of a round and judges it. BattleSetup or BattleRestart readies display,
 * cards and clock through SetupRound. GameMain then loops once a frame until the Thrown callback
 * has stored a throw, while the opponent plays and items are served. PreBattle judges the two
 * throws that GameMain left in Round and books the point. The virtual members let a mode go
 * without items, skills or a clock.
 */
namespace Vesk.Duel;

/// <content>The ten seconds of cards and their outcome.</content>
public abstract partial class Duel1on1
{
    /// <summary>Seconds left.</summary>
    const double CallBelow = 5;

    /// <summary>Whether boosters, high energy and the stock of energy balls count.</summary>
    protected virtual bool HasItems => true;

    /// <summary>Whether both sides' colours and their worth are shown.</summary>
    protected virtual bool HasSkills => true;

    /// <summary>Time for a throw; 0 if there is no clock.</summary>
    protected virtual double ThrowSeconds => 10;

    protected EnergyController Cards => DuelSys.Cards;
    protected DuelUI UI => DuelSys.UI;

    /// <summary>Sets up the first round of a match.</summary>
    void BattleSetup()
    {
        UI.Mine.Setup(DuelInfo.CurrentMyPlayer);
        UI.Enemy.Setup(DuelInfo.CurrentEnemyPlayer);
        UI.Matches.Show(DuelInfo);
        Cards.ClearAllEnergy();
        SetupRound();
    }

    /// <summary>Sets up each later round. The cards stay as they were stacked.</summary>
    void BattleRestart()
    {
        Cards.ClearThrowEnergy();
        ApplyBoosters();
        SetupRound();
    }

    void SetupRound()
    {
        UI.MySkills.ParamSetUp(DuelInfo.CurrentMyPlayer, Round.PlaySide);
        UI.EnemySkills.ParamSetUp(DuelInfo.CurrentEnemyPlayer, Round.EnemySide);
        UI.Show(items: HasItems, skills: HasSkills, stock: HasItems);
        UI.ShowRole(Round.IsUserAttacking);
        UI.Buffs.SetupBuffItemUI(HasItems ? DuelInfo.FreezeItemValues : [], DuelInfo.CPBoosterTotalCount, DuelInfo.EasySpikeTotalCount);
        foreach (var item in UI.Items) item.ItemSetUp(DuelInfo.GetInventoryItemCount(item.ItemId));
        UI.Timer.SetTimer(ThrowSeconds);
        Cards.Timing.SetZones(Round.Zones);
        SetupDealing();
    }

    protected virtual void SetupDealing()
    {
        var energy = Round.Energy;
        energy.Setup(DuelInfo.GetInventoryItemCount(LocalItemUtility.ENERGY_BALL));
        (Cards.LevelMax, Cards.Aimed, Cards.Released) = (5, null, null);
        // Null means that no card is dealt. The stock of energy balls is asked only if items
        // count; otherwise cards keep coming.
        Cards.Next = () => !HasItems || energy.CanGenerate ? energy.GenerateRandom() : null;
        Cards.Stacked = _ => Round.StackingCount++;
    }

    protected virtual async Task GameMain()
    {
        var order = MuchupOrder.Draw(ThinkPattern, Dice);
        ShowWaiting(Dice.DrawWaiting(DuelInfo.CurrentMyPlayer.EnergyParameter), Dice.DrawWaiting(DuelInfo.CurrentEnemyPlayer.EnergyParameter));
        BeginFaceOff();
        await Own(DuelSys.NextFrame());
        var opponent = new MuchupOperation(DuelInfo.CurrentEnemyPlayer, Round.EnemyWaiting, order, Round.Zones, Dice);
        // Set by the callback below, which ends the loop. A throw of type None counts too, and
        // leads to the time-over display.
        EnergyThrow? thrown = null;
        Cards.Thrown = energy =>
        {
            thrown = energy;
            return true;
        };
        Cards.Begin();
        // Without any debug settings the pattern doesn't match null, so the clock starts as usual.
        if (DuelSys.Debug is not { HasNoTimeLimit: true }) UI.Timer.StartTime();
        // Hooks up the item buttons and the dealing of cards once; the action it returns has to
        // run every frame.
        var items = ServeItems();
        while (thrown == null)
        {
            opponent.Play(Time.Delta);
            ShowLevels(opponent);
            items();
            await Own(DuelSys.NextFrame());
        }
        UI.Timer.StopTimer();
        Cards.End();
        foreach (var item in UI.Items) item.Button.Interactable = false;
        if (thrown.Value.Type == POWER_TYPE.None) Cards.Timing.PlayTimeOver();
        (Round.PlayerThrow, Round.EnemyThrow) = (thrown.Value, opponent.Finish());
        // Shown once more, since the loop's last call came before the throw and before Finish.
        ShowLevels(opponent);
    }

    protected virtual EnemyThinkPattern ThinkPattern => EnemyThinkPattern.For(DuelInfo.CurrentEnemyPlayer.Ability);

    void PreBattle()
    {
        var judged = Judgement.Judge(
            new(DuelInfo.CurrentMyPlayer, Round.PlaySide, Round.PlayerWaiting, Round.PlayerThrow) { IsTutorialMode = IsTutorial },
            new(DuelInfo.CurrentEnemyPlayer, Round.EnemySide, Round.EnemyWaiting, Round.EnemyThrow) { IsTutorialMode = IsTutorial }, Round.Zones, Dice) with
            { HasHighEnergy = HasItems && UI.Items.Any(static item => item.TotalCount > 0) };
        // Debug settings may replace the outcome. This has to come before the result is stored and
        // the points are given, so that both follow the same judgement.
        judged = DuelSys.Debug?.Decide(judged) ?? judged;
        if (DuelSys.Debug is { RoundMax: > 0 and var most }) DuelInfo.Round.Limit(most, canBeMore: DuelInfo.DoNotConnect);
        DuelInfo.MatchResults[DuelInfo.Match.NowIndex] = judged;
        if (judged is { Player.IsSpecial: true, Enemy.IsSpecial: true }) DuelInfo.Round.SetSpecialCase();
        // Comes after Limit and SetSpecialCase, which act on the same Round that is asked here. A
        // miss with a round still to come gives neither side a point.
        if (judged.IsWon) DuelInfo.MyTeamData.Point++;
        else if (!DuelInfo.Round.CanNextRound) DuelInfo.EnemyTeamData.Point++;
    }

    protected virtual bool IsTutorial => false;

    /// <summary>Lets the user spend high energy while no card is held, and reports whatever was spent to the server, at most once a frame.</summary>
    Action ServeItems()
    {
        // Without items hasCalled starts as true, which rules out the reminder.
        var (isSpent, hasCalled) = (false, !HasItems);
        Cards.Dealt = _ =>
        {
            if (!HasItems || isByItem) return;
            Round.Energy.Countup();
            isSpent = true;
        };
        // Use runs even if isSpent is already true, since |= doesn't short-circuit, and a refused
        // use doesn't erase an earlier true.
        foreach (var item in UI.Items) item.Button.OnReactionComplete = _ => isSpent |= Use(item);
        return () =>
        {
            UI.Stock.EnergyConsumptionText(Round.Energy.Remaining);
            foreach (var item in UI.Items) item.SetUsable(Cards.CanUseItem(item.Type), canPress: Cards.Held == null);
            // Tried again each frame in the last five seconds until one call succeeds. A held card
            // or a high stack only puts it off.
            hasCalled = hasCalled || UI.Timer.Left < CallBelow && Cards.Held == null && CallHighEnergy();
            // Several uses since the last frame share one flag and so end in a single report.
            if (!isSpent) return;
            isSpent = false;
            Referee.GameRoundUseItems(Round);
        };
    }

    /// <summary>Highlights the most helpful high energy when time is short and nothing is stacked high. Nothing else turns so many rounds.</summary>
    bool CallHighEnergy()
    {
        if (Cards.Cards.Any(static card => card.Level > 2)) return false;
        // True sorts above false, so an item in the leading colour comes first. The sort is
        // stable: otherwise the order of UI.Items decides.
        var next = UI.Items.Where(item => item.TotalCount > 0 && Cards.CanUseItem(item.Type)).OrderByDescending(item => item.Type == UI.MySkills.Leading.Type).FirstOrDefault();
        next?.Call();
        return next != null;
    }

    /// <summary>
    /// True only while Use calls UseItem. The Dealt callback reads it to leave such a card out of
    /// the energy count.
    /// </summary>
    bool isByItem;

    /// <summary>A card that an item brings costs no energy ball.</summary>
    bool Use(ItemSlotElement item)
    {
        if (item.TotalCount <= 0) return false;
        isByItem = true;
        var isUsed = Cards.UseItem(item.Type, item.UpLevel);
        isByItem = false;
        // The item is counted down and recorded only once the cards have taken it, so a refused
        // use costs nothing.
        if (!isUsed) return false;
        item.ItemUse();
        Round.ItemConsumed(item.ItemId);
        return true;
    }

    protected void ShowLevels(MuchupOperation opponent)
    {
        UI.MySkills.Show(Cards.LevelOf, UI.EnemySkills);
        UI.EnemySkills.Show(opponent.LevelOf, UI.MySkills);
        DuelSys.Rings.ShowSkill(UI.MySkills.Leading is { IsSkillReady: true } leading ? leading.Type : POWER_TYPE.None);
    }

    void ApplyBoosters()
    {
        if (DuelInfo.Mode != DuelMode.Single) return;
        var energy = DuelInfo.CurrentMyPlayer.EnergyParameter;
        // Passes on only the gain: if a base of 1000 is boosted to 1100, that is 100. The power is
        // shown afterwards, so that it includes the boost.
        energy.CPBoost(CPBooster.CalcCPBoostValue(energy.BaseCP, DuelInfo.CPBoosterTotalCount) - energy.BaseCP);
        UI.Mine.ShowPower(energy.TotalPower);
    }
}
