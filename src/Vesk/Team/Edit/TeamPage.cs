namespace Vesk.Team;

/// <summary>
/// A page of the team menu. It lies over the one that opened it until the user goes back, by its button, escape or a flick
/// downwards. What he begins on it is an errand of its own.
/// </summary>
abstract class TeamPage : Component
{
    TaskCompletionSource? left;

    public required MenuPage Page { get; init; }

    protected static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    protected Errand Errand => field ??= new(this);

    protected override void Awake()
    {
        Page.Frame.Close.OnReactionComplete = _ => Errand.Begin(Back);
        Page.Frame.Actor.Add(new OriginalFlickGesture { OnDownComplete = () => Errand.Begin(Back) });
    }

    /// <summary>Ends when the page has been left.</summary>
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

    protected virtual Task Back()
    {
        Leave();
        return Task.CompletedTask;
    }
}
