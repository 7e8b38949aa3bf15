/*
 * Opens the default playback device through SDL and feeds it stereo floats from the mixer. SDL
 * calls the static Fill, which finds the object through its handle and passes the request to the
 * other Fill; that one mixes, bends the peaks and queues the result. Start has to follow TryOpen,
 * since SDL opens the stream paused.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Kiln;

/// <summary>The computer's sound device, which requests sound from the mixer on its own thread.</summary>
sealed unsafe class SoundDevice : IDisposable
{
    readonly Mixer mixer;
    readonly float[] block = new float[1024 * 2];
    GCHandle self;
    SDL_AudioStream* stream;
    bool hasFailed;

    SoundDevice(Mixer mixer) => this.mixer = mixer;

    public static SoundDevice? TryOpen(Mixer mixer)
    {
        if (!Sdl.TryStart(SDL_InitFlags.SDL_INIT_AUDIO)) return Without();
        var device = new SoundDevice(mixer);
        // Keeps the object alive and lets the callback find it, as SDL holds only a number for it.
        device.self = GCHandle.Alloc(device);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        device.stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(device.self));
        if (device.stream != null) return device;
        device.Dispose();
        return Without();
    }

    static SoundDevice? Without()
    {
        Log.Info($"There is no sound device, so the game is silent: {Sdl.Error}");
        return null;
    }

    public void Start() => SDL_ResumeAudioStreamDevice(stream);

    /// <summary>Mixes far enough ahead for sound to go on during the action.</summary>
    public void KeepPlayingDuring(Action action)
    {
        // The lock keeps the callback out while this thread mixes, since only one may call Mix at
        // a time. With the callback removed, the device requests nothing from the mixer during the
        // action; the 13,230 frames queued here last 0.3 seconds.
        SDL_LockAudioStream(stream);
        Fill(stream, Mixer.Rate * 3 / 10);
        SDL_SetAudioStreamGetCallback(stream, null, 0);
        SDL_UnlockAudioStream(stream);
        action();
        SDL_SetAudioStreamGetCallback(stream, &Fill, GCHandle.ToIntPtr(self));
    }

    public void Dispose()
    {
        // The stream goes first, because its callback looks up the handle that is freed below.
        if (stream != null) SDL_DestroyAudioStream(stream);
        stream = null;
        if (self.IsAllocated) self.Free();
        Sdl.End(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint self, SDL_AudioStream* stream, int bytes, int wholeBytes)
    {
        // A frame is two floats, or 8 bytes: a request for 4096 bytes becomes 512 frames.
        if (GCHandle.FromIntPtr(self).Target is SoundDevice device) device.Fill(stream, bytes / (2 * sizeof(float)));
    }

    void Fill(SDL_AudioStream* target, int frames)
    {
        if (hasFailed) return;
        try
        {
            while (frames > 0)
            {
                var part = Math.Min(frames, block.Length / 2);
                var heard = block.AsSpan(0, part * 2);
                mixer.Mix(heard);
                BendPeaks(heard);
                fixed (float* start = block) SDL_PutAudioStreamData(target, (nint)start, part * 2 * sizeof(float));
                frames -= part;
            }
        }
        catch (Exception e)
        {
            // Silent from now on. The exception must not escape, since a native caller can't catch
            // it.
            hasFailed = true;
            Log.Error(e, "Mixing sound failed");
        }
    }

    /// <summary>Compresses peaks softly, so that many sounds at once don't clip.</summary>
    static void BendPeaks(Span<float> samples)
    {
        // Up to 0.8 a sample stays as it is. Beyond that it approaches 1 without passing it: 1.0
        // becomes about 0.95, and 2.0 almost 1.
        const float straight = 0.8f, room = 1 - straight;
        foreach (ref var sample in samples)
            if (MathF.Abs(sample) is > straight and var loud)
                sample = MathF.CopySign(straight + room * MathF.Tanh((loud - straight) / room), sample);
    }
}
