namespace Vesk;

/// <summary>
/// Asks the user how to sort a list of cards and whom to show. One serves all lists of a scene:
/// <code>if (await Own(panel.Ask(list)) is { } next) Show(list = next);</code>
/// </summary>
public sealed class SortController : Component
{
    /// <summary>Add its actor to the scene, after the page over which it opens.</summary>
    public static SortController Build() => Ui.Canvas(nameof(SortController), CanvasOrder.Menu, fillsScreen: true).Actor.Add(new SortController());

    /// <returns>Null if the user leaves without applying the choice.</returns>
    public async Task<SortFiltering?> Ask(SortFiltering now)
    {
        var answer = new TaskCompletionSource<SortFiltering?>();
        var window = Ui.Panel(new SortPage(now, next => answer.TrySetResult(next)).Actor, PanelMotion.Sheet).On(Actor);
        window.Open();
        try
        {
            return await Own(answer.Task);
        }
        finally
        {
            if (this.IsAlive()) Run(() => Leave(window));
        }
    }

    async Task Leave(TweenableUI window)
    {
        window.Close();
        await Own(window.Ended);
        window.Actor.Destroy();
    }
}
