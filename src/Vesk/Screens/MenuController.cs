namespace Vesk;

/// <summary>
/// The controller of a <see cref="MenuScreen"/>. It decides for itself when the menu opens, and whether anything may delay its
/// closing.
/// </summary>
public abstract class MenuController : BaseSceneController
{
    public required MenuScreen Menu { get; init; }

    /// <summary>Slides the menu away and closes the screen.</summary>
    protected internal async Task Finish()
    {
        Menu.Window.Close();
        await Own(Menu.Window.Ended);
        RemoveScene();
    }
}
