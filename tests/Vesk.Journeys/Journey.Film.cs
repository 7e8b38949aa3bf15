namespace Vesk.Journeys;

/// <content>Looks closely at what lies between two screens: with FILMS=1 in the environment this part of the way is filmed at its true pace.</content>
public abstract partial class Journey
{
    Film? film;

    /// <param name="interval">Frames between two pictures.</param>
    protected async Task Record(string name, Func<Task> way, int interval = 5)
    {
        if (Environment.GetEnvironmentVariable("FILMS") == null)
        {
            await way();
            return;
        }
        var folder = Directory.CreateDirectory(Path.Combine(Pictures, GetType().Name)).FullName;
        film = new(Path.Combine(folder, name), interval);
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
