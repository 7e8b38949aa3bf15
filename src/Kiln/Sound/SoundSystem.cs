namespace Kiln;

/// <summary>The mixer and what drives it.</summary>
sealed class SoundSystem
{
    readonly float[] silentBlock = new float[Mixer.Rate / 10 * 2];
    Task<SoundDevice?> opening = Task.FromResult<SoundDevice?>(null);
    SoundDevice? device;
    double silentFrames;

    public Mixer Mixer { get; } = new();

    public bool HasDevice => device != null;

    public Task Open() => opening = Task.Run(() => SoundDevice.TryOpen(Mixer));

    /// <summary>Called once a frame: drives the mixer until there is a device to take over.</summary>
    public void Step()
    {
        if (device != null) return;
        if (opening is { IsCompletedSuccessfully: true, Result: { } opened })
        {
            device = opened;
            device.Start();
            return;
        }
        silentFrames += Time.UnscaledDelta * (double)Mixer.Rate;
        while (silentFrames >= 0.5)
        {
            var frames = Math.Min((int)Math.Round(silentFrames), silentBlock.Length / 2);
            Mixer.Mix(silentBlock.AsSpan(0, frames * 2));
            silentFrames -= frames;
        }
    }

    /// <summary>Runs an action that may block all threads of the program, while sound keeps playing.</summary>
    public void KeepPlayingDuring(Action action)
    {
        if (device == null) action();
        else device.KeepPlayingDuring(action);
    }

    public void Close()
    {
        if (opening.Wait(TimeSpan.FromSeconds(2))) opening.Result?.Dispose();
        device = null;
    }
}
