using Vesk.Content.Sound;

namespace Vesk;

/// <summary>Plays music and sound effects by key. An unknown key is logged once and changes nothing.</summary>
public sealed partial class SoundManager : SystemInBehaver<SoundManager>
{
    const int EffectSources = 12;

    static readonly Dictionary<string, SoundInfo> effects = Sounds.Effects.ToDictionary(sound => sound.Key);

    /// <summary>One for each effect that can be heard at the same time.</summary>
    public required IReadOnlyList<AudioSource> SourceSeList { get; init; }

    public override void Initialize()
    {
        UiSound.Player = static key => Instance?.PlaySe(key);
        IsInitialized = true;
    }

    /// <summary>Plays an effect once. If too many are playing, it replaces the least important one, or stays silent.</summary>
    /// <param name="after">
    /// The delay in seconds. Several effects at once add up to one loud one: space cards that are dealt together by 0.045.
    /// </param>
    public void PlaySe(string key, double after = 0) => Start(key, loops: false, after);

    /// <summary>Plays until the result is disposed: <c>using var counting = SoundManager.Instance?.Loop("23");</c></summary>
    public IDisposable? Loop(string key) => Start(key, loops: true) is { } source ? new LoopingSound(source) : null;

    public void SetMuteSe(bool mute) => SetMute(SourceSeList, mute);

    AudioSource? FindSource(int priority) =>
        SourceSeList.FirstOrDefault(source => !source.IsPlaying)
        ?? SourceSeList.Where(source => source.Priority > priority).MaxBy(source => source.Priority);

    AudioSource? Start(string key, bool loops, double after = 0)
    {
        if (!effects.TryGetValue(key, out var sound))
        {
            Log.Missing($"SEの「{key}」が登録されてないよ");
            return null;
        }
        if (FindSource(sound.Priority) is not { } source) return null;
        source.Clip = Assets.Load<AudioClip>(sound.Path);
        (source.Loop, source.Priority) = (loops, sound.Priority);
        source.Pitch = sound.Varies ? 0.98f + 0.04f * Random.Shared.NextSingle() : 1;
        source.PlayAt(Sound.Now + after);
        return source;
    }

    static void SetMute(IEnumerable<AudioSource> sources, bool mute)
    {
        foreach (var source in sources) source.Mute = mute;
    }

    sealed class LoopingSound(AudioSource source) : IDisposable
    {
        /// <summary>Stops it, unless something more important has taken its place.</summary>
        public void Dispose()
        {
            if (source.Loop) source.Stop();
        }
    }

    sealed class Recipe : ManagerRecipe<SoundManager>
    {
        protected override SoundManager Build()
        {
            var actor = new Actor(nameof(SoundManager));
            return actor.Add(new SoundManager { SourceBgmList = Sources(actor, 2), SourceSeList = Sources(actor, EffectSources) });
        }

        static AudioSource[] Sources(Actor actor, int count) => [.. Enumerable.Range(0, count).Select(_ => actor.Add(new AudioSource()))];
    }
}
