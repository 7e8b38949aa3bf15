/*
 * Loads the place and push token through Open, then Step saves changes in the background and Close
 * saves the last ones. One write runs at a time, which also keeps two threads from changing the
 * saved content at once.
 */
using System.Text.Json;

namespace Kiln;

/// <summary>What a phone would know about itself, kept in a separate small file that survives when the game wipes its data.</summary>
sealed class DeviceState
{
    const double SecondsBetweenWrites = 10;

    string? path;
    /// <summary>
    /// A place is never exactly 0, so this differs from Now and the first write goes through if
    /// nothing was loaded.
    /// </summary>
    Content saved = new(0, 0, "");
    double nextWrite = SecondsBetweenWrites;
    Task writing = Task.CompletedTask;

    public EarthPlace Place { get; set; } = new(35.6812, 139.7671);

    public string PushToken { get; private set; } = Guid.NewGuid().ToString("N");

    /// <summary>Read it on the main thread, where the place changes.</summary>
    Content Now => new(Place.Latitude, Place.Longitude, PushToken);

    public void Open(string file)
    {
        // Set before the check, so that a later write creates a missing file.
        path = file;
        if (!File.Exists(file)) return;
        try
        {
            saved = JsonSerializer.Deserialize<Content>(File.ReadAllBytes(file)) ?? throw new JsonException("There is nothing in it.");
            Place = new(saved.Latitude, saved.Longitude);
            if (!string.IsNullOrEmpty(saved.PushToken)) PushToken = saved.PushToken;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The last position could not be read from {file}: {e.Message}");
        }
    }

    public void Step()
    {
        if (Time.UnscaledNow < nextWrite || !writing.IsCompleted) return;
        nextWrite = Time.UnscaledNow + SecondsBetweenWrites;
        // Taken here because the task runs on another thread while the place goes on changing.
        var content = Now;
        writing = Task.Run(() => Write(content));
    }

    public void Close()
    {
        // A background write may still be using the file and the saved content.
        writing.Wait();
        Write(Now);
    }

    void Write(Content content)
    {
        if (path == null || content == saved) return;
        try
        {
            SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(content));
            // Set only after success, so a failed write is tried again on a later step.
            saved = content;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The last position could not be written to {path}: {e.Message}");
        }
    }

    sealed record Content(double Latitude, double Longitude, string PushToken);
}
