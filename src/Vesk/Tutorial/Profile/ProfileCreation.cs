namespace Vesk.Tutorial;

/// <summary>
/// The steps in which a new player becomes somebody. Each shows its own page over the tutorial and ends when the server knows the
/// answer. A no of the server, a lost answer or a change of mind leads back into the same step:
/// <code>
/// var profile = ProfileCreation.On(canvas);
/// var name = await Own(profile.CreateName());
/// </code>
/// </summary>
public sealed partial class ProfileCreation : Component
{
    public required DialogStage Stage { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <summary>The player as he has become so far. The duels of the tutorial show him.</summary>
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

    /// <returns>What he is sure of, when the server knows it.</returns>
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

    /// <summary>Meanwhile the guide goes on: nobody reads his last words again.</summary>
    async Task Leave(Component page, Func<Task> close)
    {
        await Own(close());
        page.Actor.Destroy();
    }

    /// <returns>Null if there was no answer or a no; the player has been told then.</returns>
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

    /// <summary>Asks whether he is sure. The question goes away with the answer.</summary>
    async Task<bool> IsSure(string icon, string question)
    {
        var isSure = await Own(Stage.Confirm(icon, question));
        await Own(Stage.Close());
        return isSure;
    }
}
