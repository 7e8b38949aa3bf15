/*
 * Holds the preferences in memory, guarded by a lock, and saves them through SafeFile. Set and the
 * deletions only mark a change, and Flush only notes a wish; Step acts on it by handing a copy of
 * the values to a background task. Close waits for that task and writes what is left. Nothing is
 * saved until Open has set a path.
 */
namespace Kiln;

/// <summary>
/// Keeps values in memory and writes them to one file in the background. Frequent flushes are merged,
/// with at least half a second between writes.
/// </summary>
sealed class PreferenceStore
{
    const double SecondsBetweenWrites = 0.5;

    readonly Lock gate = new();
    Dictionary<string, object> values = [];
    string? path;
    /// <summary>
    /// True while values hold something that no write has taken yet, or whose write failed.
    /// </summary>
    bool hasChanged;
    bool isFlushWanted;
    double nextWrite;
    Task writing = Task.CompletedTask;

    public void Open(string file)
    {
        // Set before reading, as BeginAnew needs it, and even without a file, so that the first
        // write can create one.
        path = file;
        if (!File.Exists(file)) return;
        try
        {
            values = PreferenceContent.Parse(File.ReadAllBytes(file)).ToValues();
        }
        catch (Exception e)
        {
            BeginAnew(e);
        }
    }

    public T Get<T>(string key, T fallback)
    {
        lock (gate) return values.TryGetValue(key, out var value) && value is T found ? found : fallback;
    }

    public bool Has(string key)
    {
        lock (gate) return values.ContainsKey(key);
    }

    public void Set(string key, object value)
    {
        lock (gate)
        {
            // Equals on boxed values compares the type too, so replacing an int 1 with a float 1
            // counts as a change.
            if (values.TryGetValue(key, out var old) && old.Equals(value)) return;
            values[key] = value;
            hasChanged = true;
        }
    }

    public void Delete(string key)
    {
        lock (gate) hasChanged |= values.Remove(key);
    }

    public void DeleteAll()
    {
        lock (gate)
        {
            hasChanged |= values.Count > 0;
            values.Clear();
        }
    }

    public void Flush() => isFlushWanted = true;

    /// <summary>At the end of each frame.</summary>
    public void Step()
    {
        // The wish outlives an early return, so flushes merge: after a write begun at 10.0,
        // flushes at 10.1 and 10.3 lead to one write at 10.5, if the first is done by then.
        if (!isFlushWanted || !writing.IsCompleted || Time.UnscaledNow < nextWrite) return;
        isFlushWanted = false;
        nextWrite = Time.UnscaledNow + SecondsBetweenWrites;
        if (TakeChanges() is { } changed) writing = Task.Run(() => Write(changed));
    }

    public void Close()
    {
        // Must come first: a failed write marks the changes again, so they get another try here,
        // and two writes at once would use the same temporary file.
        writing.Wait();
        if (TakeChanges() is { } changed) Write(changed);
    }

    Dictionary<string, object>? TakeChanges()
    {
        lock (gate)
        {
            if (!hasChanged || path == null) return null;
            hasChanged = false;
            // A copy, so that the task can read it without the lock while the game changes values.
            return new(values);
        }
    }

    void Write(Dictionary<string, object> changed)
    {
        try
        {
            SafeFile.Write(path!, PreferenceContent.Of(changed).ToFile());
        }
        catch (Exception e)
        {
            // The copy is dropped, but values still has everything; the next flush or Close tries
            // again.
            lock (gate) hasChanged = true;
            Log.Warn($"Preferences could not be written to {path}: {e.Message}");
        }
    }

    void BeginAnew(Exception reason)
    {
        try
        {
            Log.Warn($"Preferences could not be read ({reason.Message}). The file is now {SafeFile.SetAside(path!)}, and the game starts with defaults.");
        }
        catch (Exception e)
        {
            // The file may hold everything the user has: better to lose this run's changes than to overwrite it.
            Log.Warn($"Preferences in {path} could not be read ({reason.Message}) nor set aside ({e.Message}). Nothing will be stored.");
            path = null;
        }
    }
}
