namespace Vesk.Cutscene;

/// <summary>What a scene tells whoever plays it.</summary>
public enum DemoNotice
{
    /// <summary>Something has happened that he may have waited for.</summary>
    LocalEvent,

    /// <summary>The scene stands still until he lets it go on (<see cref="DemoManager.Resume"/>).</summary>
    Pause
}

sealed record EventNotice(DemoNotice Notice, Action<DemoNotice>? Tell) : Act
{
    protected override void Begin(Take take, object? bound)
    {
        if (Notice == DemoNotice.Pause) take.Director.Pause();
        Tell?.Invoke(Notice);
    }
}
