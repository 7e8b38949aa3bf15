using Vesk.Benchmarks.Frames;

/// <summary>The runtime calls it in the game's own process before the game begins. That is how bench/frames measures a game that knows nothing of it.</summary>
static class StartupHook
{
    public static void Initialize()
    {
        if (Environment.GetEnvironmentVariable("FRAMES_OF") is { } scene) FrameMeter.Join(scene);
    }
}
