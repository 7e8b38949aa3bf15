namespace Vesk.Tutorial;

/// <summary>
/// The steps in which a new player creates a profile. Each shows its own page over the tutorial and completes when the server has
/// stored the answer. A refusal, a lost answer or a change of mind repeats the step:
/// <code>
/// var profile = ProfileCreation.On(canvas);
/// var name = await Own(profile.CreateName());
/// </code>
/// </summary>
public sealed partial class ProfileCreation : Component
{
    public required DialogStage Stage { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <summary>The player's profile so far. The duels of the tutorial show it.</summary>
    static UserDetail? User => Server.UserData;

    /// <param name="canvas">For its pages alone; they cover the whole window.</param>
    public static ProfileCreation On(Canvas canvas)
    {
        canvas.FillsScreen = true;
        var actor = Ui.Group(nameof(ProfileCreation));
        var stage = Ui.Group("Questions").Add(new DialogStage());
        actor.With(stage.Actor);
        return actor.Add(new ProfileCreation { Stage = stage }).On(canvas);
    }

    /// <returns>The confirmed choice, once the server has stored it.</returns>
    async Task<T> AskPerson<T>(PersonQuestion<T> page, string icon, Func<T, string> confirm, Func<T, Task<APIResponse?>> store) where T : struct, Enum
    {
        page.On(this);
        // In front of the last page, behind the questions.
        page.Actor.SiblingIndex = Stage.Actor.SiblingIndex;
        page.Show(User?.Avatar ?? new());
        T choice;
        do choice = await Own(page.Ask());
        while (!await IsSure(icon, confirm(choice)) || await Send(() => store(choice)) == null);
        Run(() => Leave(page, page.Close));
        return choice;
    }

    /// <summary>Closes a page while the guide goes on, so that his last words aren't seen again.</summary>
    async Task Leave(Component page, Func<Task> close)
    {
        await Own(close());
        page.Actor.Destroy();
    }

    /// <returns>Null if the answer was lost or a refusal; the player has then been told.</returns>
    async Task<T?> Send<T>(Func<Task<T?>> call) where T : APIResponse
    {
        var (answer, reason) = await Try(call);
        if (reason == null) return answer;
        await Own(Stage.Tell(reason));
        await Own(Stage.Close());
        return null;
    }

    /// <returns>Why it didn't work, in words for the player, or null.</returns>
    async Task<(T? Answer, string? Reason)> Try<T>(Func<Task<T?>> call) where T : APIResponse
    {
        try
        {
            var answer = await Own(call());
            return (answer, NameDialog.ReasonOf(answer));
        }
        catch (ZRAPIConnectionError)
        {
            return (null, GameText.GetText("Label_Tutorial_NoAnswer"));
        }
    }

    /// <summary>Asks whether the player is sure. The question closes with the answer.</summary>
    async Task<bool> IsSure(string icon, string question)
    {
        var isSure = await Own(Stage.Confirm(icon, question));
        await Own(Stage.Close());
        return isSure;
    }
}
