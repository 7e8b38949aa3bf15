using Vesk.Benchmarks.Frames;

/// <summary>Called by the runtime in the game's process before the game starts, so bench/frames can measure games that know nothing of it.</summary>
static class StartupHook
{
    public static void Initialize()
    {
        if (Environment.GetEnvironmentVariable("FRAMES_OF") is { } scene) FrameMeter.Join(scene);
    }
}
