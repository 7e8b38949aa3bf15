using System.Collections.Concurrent;

namespace Kiln;

/// <summary>
/// Mixes all voices. One thread at a time calls <see cref="Mix"/>: the sound device's own or, without a device, the main thread. There
/// are no locks: voices arrive through a queue and carry their own settings.
/// </summary>
sealed class Mixer
{
    public const int Rate = 44100;

    /// <summary>The number of voices that can be heard at once; less important ones play on silently.</summary>
    const int MostVoices = 32;

    readonly ConcurrentQueue<Voice> newVoices = [];
    readonly List<Voice> voices = [];
    long frames;

    /// <summary>Frames mixed so far: the audio clock.</summary>
    public long Frames => Volatile.Read(ref frames);

    public void Add(Voice voice) => newVoices.Enqueue(voice);

    /// <param name="block">Interleaved left and right.</param>
    public void Mix(Span<float> block)
    {
        block.Clear();
        while (newVoices.TryDequeue(out var voice)) Insert(voice);
        for (var i = 0; i < voices.Count; i++) voices[i].Mix(block, frames, heard: i < MostVoices);
        voices.RemoveAll(static voice => voice.IsOver);
        Volatile.Write(ref frames, frames + block.Length / 2);
    }

    void Insert(Voice voice)
    {
        var place = voices.FindIndex(other => other.Priority >= voice.Priority);
        voices.Insert(place < 0 ? voices.Count : place, voice);
    }
}
