using System.Text.Json;

namespace Vesk.Map;

/// <summary>Fetches a list of named places.</summary>
sealed class LocationDataAccess : Component
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(15);

    /// <summary>Where the list is kept.</summary>
    public required string URL { get; init; }

    public bool Loading { get; private set; }

    public bool Loaded { get; private set; }

    /// <summary>Keeps the last list until there is another.</summary>
    public IReadOnlyList<TempLocation> Locations { get; private set; } = [];

    public void Flush() => Run(LoadJson);

    public async Task LoadJson()
    {
        (Loading, Loaded) = (true, false);
        using var request = new CancellationTokenSource(patience);
        try
        {
            var json = await Own(Web.Http.GetStringAsync(URL + "?sheetName=Locations", request.Token));
            (Locations, Loaded) = (TempLocation.FromListJson(json) ?? throw new JsonException("It is no list."), true);
        }
        catch (Exception e) when (e is HttpRequestException or JsonException || e is OperationCanceledException && !IsDestroyed)
        {
            Log.Warn($"The list of places could not be read: {e.Message}");
        }
        finally
        {
            // Nobody waits for it any more when the component has died.
            await request.CancelAsync();
            Loading = false;
        }
    }
}
