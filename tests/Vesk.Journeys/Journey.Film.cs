namespace Vesk.Journeys;

/// <content>Looks closely at what lies between two screens.</content>
public abstract partial class Journey
{
    Film? film;

    protected async Task Record(string name, Func<Task> way)
    {
        var folder = Directory.CreateDirectory(Path.Combine(pictures, GetType().Name)).FullName;
        film = new(Path.Combine(folder, name));
        try
        {
            await way();
        }
        finally
        {
            film.Save();
            film = null;
        }
    }
}
