namespace Vesk.Team;

/// <summary>
/// A page of the team menu. It lies over the one that opened it until the user goes back, by its button, escape or a flick
/// downwards. Whatever is started on it is an errand of its own.
/// </summary>
abstract class TeamPage : Component
{
    TaskCompletionSource? left;

    public required MenuPage Page { get; init; }

    protected static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    protected Errand Errand => field ??= new(this);

    protected override void Awake()
    {
        Page.Frame.Close.OnReactionComplete = _ => Errand.Leave(Back);
        Page.Frame.Actor.Add(new OriginalFlickGesture { OnDownComplete = () => Errand.Begin(Back) });
    }

    /// <summary>Completes when the page has been left.</summary>
    protected async Task Open()
    {
        left = new();
        Page.Window.Open();
        await Own(left.Task);
    }

    protected void Leave()
    {
        Page.Window.Close();
        left?.TrySetResult();
    }

    /// <summary>Waits for the answer to a change, and takes over what is stored then. Nothing can be pressed meanwhile.</summary>
    /// <returns>Whether the server has done it.</returns>
    protected async Task<bool> Settle(Task<APIResponse?> call)
    {
        using var overlay = CallOverlay.Open();
        var isDone = await Own(call) is { Ok: true };
        WorldManager.Instance!.Squad = await Own(Squad.Load());
        return isDone;
    }

    /// <summary>A yes sounds like any press here.</summary>
    protected Task<bool> IsSure(string question, string yes, string no, bool isDanger = false) =>
        Own(Dialogs.Instance!.Ask(question, yes, no, isDanger: isDanger, asker: this, sounds: new(Yes: UiSound.Press)));

    protected Task Tell(string message, string icon = Icons.Info) => Own(Dialogs.Instance!.Tell(message, icon: icon, sound: UiSound.Back));

    protected virtual Task Back()
    {
        Leave();
        return Task.CompletedTask;
    }
}
