namespace Vesk.Cutscene;

/// <summary>What a scene reports to its caller.</summary>
public enum DemoNotice
{
    /// <summary>Something that the caller may have waited for has happened.</summary>
    LocalEvent,

    /// <summary>The scene pauses until the caller continues it (<see cref="DemoManager.Resume"/>).</summary>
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
