namespace Vesk.Tutorial;

/// <summary>A page that shows the player's figure so far and asks one question. It stays until the player is sure of the answer.</summary>
abstract class PersonQuestion<T> : Component where T : struct, Enum
{
    TaskCompletionSource<T>? answer;

    public required TweenableUI Window { get; init; }
    public required FigureStage Stage { get; init; }

    /// <summary>Each with what it answers.</summary>
    public required IReadOnlyList<(T Answer, SimplePressButtonPane Button)> Buttons { get; init; }

    /// <summary>Puts the player on the stage.</summary>
    public abstract void Show(AvatarValue avatar);

    public async Task<T> Ask()
    {
        answer = new();
        if (!Window.IsOpen()) Window.Open();
        return await Own(answer.Task);
    }

    public async Task Close()
    {
        Window.Close();
        await Own(Window.Ended);
    }

    protected override void Awake()
    {
        foreach (var (choice, button) in Buttons) button.OnReactionComplete = _ => Choose(choice);
    }

    /// <summary>Called when a button is pressed. That is the answer, unless a page asks for more.</summary>
    protected virtual void Choose(T choice) => Answer(choice);

    protected void Answer(T choice) => answer?.TrySetResult(choice);

    /// <returns>The window, which fills the screen, and in it a page as wide as a phone.</returns>
    protected static (TweenableUI Window, Actor Page) Frame(Actor root, Picture ground)
    {
        var window = Ui.Panel("Window", PanelMotion.Fade).On(root);
        Ui.Picture(ground, takesTouches: true).On(window).Fill();
        var page = Actor.WithRect("Page").On(window).Pin(Corner.Middle, 0, 0, Canvas.Reference.X, Canvas.Reference.Y);
        page.Add(new ArrowKeys());
        return (window, page);
    }
}
