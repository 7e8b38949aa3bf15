using Vesk.Content.Arena;

namespace Vesk.Stadium;

/// <summary>
/// A visit to the stadium that was chosen on the map: from the check-in to the way back. Anything the user begins here is an
/// <see cref="BaseSceneController.Errand"/>, one at a time.
/// </summary>
public sealed partial class StadiumMenuController : BaseSceneController
{
    public required StadiumProgramme Programme { get; init; }
    public required StadiumMenuPlayerIconFrames IconFrames { get; init; }
    public required VisitCameras Cameras { get; init; }
    public required ArenaView Arena { get; init; }
    public required StadiumBar Bar { get; init; }
    public required PageBar PageBar { get; init; }
    public required PageControl[] Pages { get; init; }
    public required PlayerPanel Panel { get; init; }
    public required PlayerFigures Figures { get; init; }
    public required ClassAEntryStaging Staging { get; init; }
    public required CinemaBars CinemaBars { get; init; }

    /// <summary>Buys and uses tickets.</summary>
    public required StadiumMenuItemUseBuyDialogs ItemDialogs { get; init; }

    /// <summary>What the user places here.</summary>
    public required StadiumItemDialogs Items { get; init; }

    public required ItemStaging ItemStaging { get; init; }

    public required DialogStage Dialogs { get; init; }

    /// <summary>For messages.</summary>
    public required Canvas Canvas { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;
    static StadiumInfomation Stadium => WorldManager.GetCurrentStadiumInfo();

    protected override void OnMenuStart() => Run(Begin);

    protected override void OnUpdate()
    {
        Bar.Show(Elites);
        Bar.ExpBoost.Tick();
        ShowFlags();
        ShowName();
        ShowPages();
        Panel.Waiting.ActiveSelf = Programme.IsKnown && !Programme.OnStage.Any();
        ListenToKeys();
        // Anything the user pressed just before a film takes precedence.
        if (IconFrames.IconsState == IconsState.ClassAEntryStart && !CanCutIn) Staging.Skip();
    }

    /// <summary>The programme and the ring go on, without films.</summary>
    protected override void OnPause(bool paused)
    {
        isMinimised = paused;
        if (paused) Staging.Skip();
    }
}
