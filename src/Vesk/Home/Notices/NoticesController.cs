namespace Vesk.Home;

/// <summary>Tells one thing after the other, then closes. What fails is left out, so that the map always goes on.</summary>
sealed class NoticesController : BaseSceneController
{
    public required IReadOnlyList<INotice> Notices { get; init; }
    public required DialogStage Stage { get; init; }

    /// <summary>Ends when all have been read.</summary>
    public async Task TellAll()
    {
        foreach (var notice in Notices)
        {
            try
            {
                await Own(notice.Tell());
            }
            catch (Exception e) when (!IsDestroyed)
            {
                // An error in the log would stop the game.
                Log.Warn($"{notice.GetType().Name} was left out: {e}");
                // The server is away: each of the others would keep the user waiting as long again.
                if (e is ZRAPIConnectionError) return;
            }
            await Own(Stage.Close());
        }
    }

    protected override void OnMenuStart() => Run(async () =>
    {
        await TellAll();
        RemoveScene();
    });
}
