/*
 * Puts the duel's UI and its card table over a plain ground and plays a short scripted move, so
 * that one moment of it can be looked at. Build makes the canvases and adds a ScriptedHand. Its
 * Start fills the UI with two sample players, deals four cards, starts the table and the timer,
 * and then passes itself to the scene's Play. Each scene gives the script and, in Until, its
 * length in seconds, so a changed wait in Play usually calls for another Until.
 */
using Vesk.Town;

namespace Vesk.Duel;

/// <summary>The throw phase without a field, as it looks in the middle of a move.</summary>
public abstract class DuelTableScene : Showcase
{
    /// <summary>
    /// Must leave room for the waits in Play: the aim scene waits 0.6 + 4.2 = 4.8 seconds before
    /// its last press and has 6.4 here.
    /// </summary>
    protected abstract double Until { get; }

    public override double Seconds => Until;

    public override void Build(Scene scene)
    {
        var ground = Ui.Canvas("Ground", CanvasOrder.BackUi, fillsScreen: true);
        Ui.Picture(Draw.Flat(Fill.Down(Palette.Ink700, Palette.Turf600))).On(ground).Fill();
        scene.Add(ground.Actor);
        var ui = DuelUIRecipe.Build(scene);
        var canvas = Ui.Canvas("Table", CanvasOrder.BackUi + 12, fillsScreen: true);
        scene.Add(canvas.Actor);
        // The table gets the timer of the same UI that the hand starts, so both run on one clock.
        canvas.Actor.Add(new ScriptedHand { UI = ui, Table = TableRecipe.Build(canvas, ui.Timer), Play = Play });
    }

    /// <summary>
    /// Runs after the deal and the start of the timer, so slots 0 to 3 have been dealt a card.
    /// </summary>
    protected abstract Task Play(ScriptedHand hand);
}

/// <summary>Deals a table and plays on it.</summary>
public sealed class ScriptedHand : Component
{
    public required DuelUI UI { get; init; }
    public required EnergyController Table { get; init; }
    public required Func<ScriptedHand, Task> Play { get; init; }

    protected override void Start()
    {
        DuelPlayerData Somebody(string name, int cp) => new() { Name = name, EnergyParameter = new(cp, 3, 4, 3), SpecialParameter = new() };
        UI.Mine.Setup(Somebody("Mika", 3126));
        UI.Enemy.Setup(Somebody("Okavu", 3840));
        var skilled = Somebody("", 0);
        // Gives the user one skill, in red, by taking the first Shoot skill of the master data;
        // First throws if there is none. Blue and yellow stay null.
        skilled.SpecialParameter = new(Red: GameData.Installed.Read<MD_SpecialSkillBaseMaster[]>("master/specialSkillBase.json").First(static skill => skill.SkillType == SPECIAL_SKILL_TYPE.Shoot));
        UI.MySkills.ParamSetUp(skilled, GAME_OFFENSIVE_MODE.Offence);
        UI.EnemySkills.ParamSetUp(Somebody("", 0), GAME_OFFENSIVE_MODE.Deffence);
        UI.EnemySkills.Ring = POWER_TYPE.Blue;
        foreach (var item in UI.Items) item.ItemSetUp(4);
        UI.Stock.EnergyConsumptionText(96);
        UI.Buffs.SetupBuffItemUI([], 1, 1);
        UI.Timer.SetTimer(10);
        UI.DuelUIOpen();
        Run(async () =>
        {
            POWER_TYPE[] colors = [POWER_TYPE.Blue, POWER_TYPE.Red, POWER_TYPE.Yellow, POWER_TYPE.Red];
            // Slots 1 and 3 both get red. The scripts below pick cards by slot, and the aim scene
            // stacks just these two.
            for (var slot = 0; slot < colors.Length; slot++) Table.Deal(slot, colors[slot]);
            // A fixed colour instead of a random one keeps the picture the same from run to run.
            // It is set before Begin, so the table has it from the start.
            Table.Next = () => POWER_TYPE.Blue;
            Table.Begin();
            UI.Timer.StartTime();
            await Play(this);
        });
    }

    protected override void Update()
    {
        // The user's skills follow the levels on the table in each frame, while the enemy's are
        // fixed: 3 for yellow, 1 for the other colours.
        UI.MySkills.Show(Table.LevelOf, UI.EnemySkills);
        UI.EnemySkills.Show(static color => color == POWER_TYPE.Yellow ? 3 : 1, UI.MySkills);
    }
}

public sealed class DuelTableWaitScene : DuelTableScene
{
    public override string Name => "DuelTableWait";
    protected override double Until => 1.6;

    protected override Task Play(ScriptedHand hand) => Task.CompletedTask;
}

public sealed class DuelTableDragScene : DuelTableScene
{
    public override string Name => "DuelTableDrag";
    protected override double Until => 1.5;

    protected override async Task Play(ScriptedHand hand)
    {
        await hand.Seconds(0.6);
        var card = hand.Table.At(1)!;
        hand.Table.Press(card);
        // Nothing releases the card, so it is still being dragged when the scene ends.
        hand.Table.Drag(card, new(390, 30));
    }
}

public sealed class DuelTableHoldScene : DuelTableScene
{
    public override string Name => "DuelTableHold";
    protected override double Until => 1.3;

    protected override async Task Play(ScriptedHand hand)
    {
        await hand.Seconds(0.6);
        // The press comes at 0.6 and Until is 1.3, so the card has been held for about 0.7 seconds
        // at the end.
        hand.Table.Press(hand.Table.At(1)!);
    }
}

public sealed class DuelTableAimScene : DuelTableScene
{
    public override string Name => "DuelTableAim";
    protected override double Until => 6.4;

    protected override async Task Play(ScriptedHand hand)
    {
        await hand.Seconds(0.6);
        var (one, other) = (hand.Table.At(1)!, hand.Table.At(3)!);
        hand.Table.Stack(one, other);
        await hand.Seconds(4.2);
        hand.Table.Press(one);
    }
}

public sealed class DuelTableThrowScene : DuelTableScene
{
    public override string Name => "DuelTableThrow";
    protected override double Until => 2.55;

    protected override async Task Play(ScriptedHand hand)
    {
        await hand.Seconds(0.6);
        var card = hand.Table.At(1)!;
        hand.Table.Press(card);
        // Waits for the state of the table, not for a fixed time: the release has to fall into the
        // Perfect zone while the card is aimed, or the throw would be graded differently. Until
        // leaves 1.95 seconds after the press for this and for the throw.
        await hand.Until(() => hand.Table.Timing.Zones.Grade(hand.Table.Timing.Score) == TIMING_TYPE.Perfect && hand.Table.IsAiming);
        hand.Table.Release(card);
    }
}
