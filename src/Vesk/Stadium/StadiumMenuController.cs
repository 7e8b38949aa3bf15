namespace Vesk.Stadium;

/// <summary>A visit to the stadium that the map has chosen.</summary>
public sealed partial class StadiumMenuController : BaseSceneController
{
    public required StadiumProgramme Programme { get; init; }
    public required StadiumMenuPlayerIconFrames IconFrames { get; init; }

    protected override void OnMenuStart() => IsInitialized = true;
}
