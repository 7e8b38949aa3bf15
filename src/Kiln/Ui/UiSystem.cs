namespace Kiln;

/// <summary>The interface's own work in each frame.</summary>
sealed class UiSystem
{
    public Canvases Canvases { get; } = new();
    public PictureRasters Rasters { get; } = new();

    public void TakeInput()
    {
    }

    public void Arrange()
    {
        Canvases.FitScreen();
        Rasters.Step();
    }
}
