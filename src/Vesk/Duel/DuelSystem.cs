namespace Vesk.Duel;

/// <summary>The root of every duel: waits until the game is ready, plays the mode that was prepared, and always finds a way out.</summary>
public sealed class DuelSystem : Component
{
    bool isCovered;

    public required DuelField Field { get; init; }
    public required DuelRings Rings { get; init; }
    public required DuelUI UI { get; init; }
    public required EnergyController Cards { get; init; }

    /// <summary>Holds the cards, so that they can be hidden during a film.</summary>
    public required Actor Table { get; init; }

    public required CPCompare Comparison { get; init; }
    public required ScreenTap Tap { get; init; }
    public required DuelQuestions Questions { get; init; }

    /// <summary>Only in trainings.</summary>
    public TrainingBoard? Training { get; init; }

    /// <summary>Only in the tutorial.</summary>
    public TutorialBoard? Lessons { get; init; }

    /// <summary>Only for developers.</summary>
    public DuelDebug? Debug { get; init; }

    /// <summary>For messages.</summary>
    public required Canvas Canvas { get; init; }

    /// <summary>Decides everything left to chance in this duel.</summary>
    public Random Dice { get; init; } = new();

    /// <summary>Removes the loading cover when the first film begins.</summary>
    public void Uncover()
    {
        if (!isCovered) return;
        isCovered = false;
        VuiUIManager.Instance?.OpenFlickeringPrevention(VuiUIManager.CoverTime, false);
    }

    /// <summary>Closes whatever is open, at any point of the duel.</summary>
    public void CloseAll()
    {
        Uncover();
        Tap.ClearScreenTap();
        Cards.End();
        UI.Timer.StopTimer();
        UI.DuelUIClose();
    }

    protected override void Start() => Run(Begin);

    /// <summary>Clocks, cards and films stand still while the window is minimised. Calls to the server go on.</summary>
    protected override void OnPause(bool paused) => Time.Scale = paused ? 0 : 1;

    protected override void OnDestroy()
    {
        Time.Scale = 1;
        Uncover();
    }

    async Task Begin()
    {
        await Until(() => SystemBuilder.IsInitialized.CurrentValue && WorldManager.IsReady());
        // A screen that led here has already raised the cover.
        VuiUIManager.Instance!.OpenFlickeringPrevention(0, true);
        isCovered = true;
        CameraManager.Instance?.ActivationAll(false);
        var duel = WorldManager.DuelInformation;
        if (duel.Mode == DuelMode.Invalid && await Own(SeededDuel.Prepare(Actor.Scene!.Name)))
        {
            // Loads the scene again, alone: a duel replaces all other scenes.
            Uncover();
            WorldManager.Instance?.RequestLoadScene(Actor.Scene.Name);
            return;
        }
        if (DuelModes.Create(this, duel) is not { } mode)
        {
            Log.Warn($"There is no duel of the mode {duel.Mode}.");
            Uncover();
            WorldManager.Instance?.RequestLoadScene(SceneNames.Map);
            return;
        }
        try
        {
            await mode.Play();
        }
        catch (DuelRefusedException e)
        {
            Log.Warn(e.Message);
            await mode.CallOff();
        }
        finally
        {
            Uncover();
        }
        await mode.End();
    }
}
