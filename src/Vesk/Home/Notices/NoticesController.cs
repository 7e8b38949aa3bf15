namespace Vesk.Home;

/// <summary>Tells one thing after the other, then closes. If one fails, it is skipped, so that the map always goes on.</summary>
sealed class NoticesController : BaseSceneController
{
    public required IReadOnlyList<INotice> Notices { get; init; }
    public required DialogStage Stage { get; init; }

    /// <summary>Completes when all have been read.</summary>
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
                // A logged error would stop the game.
                Log.Warn($"{notice.GetType().Name} was left out: {e}");
                // The server can't be reached: each of the others would keep the user waiting just as long.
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
