using Vesk.Content.Sound;

namespace Vesk;

/// <content>
/// Changes the music from one piece to the next. During a change, and for a moment after it, further requests wait; only the last of
/// them is played.
/// </content>
public sealed partial class SoundManager
{
    const double FadeTime = 1, Rest = 1;

    static readonly Dictionary<string, SoundInfo> music = Sounds.Music.ToDictionary(sound => sound.Key);

    bool isChanging;
    Action? savingPlayAction;

    /// <summary>Two, so that a piece can begin while another fades.</summary>
    public required IReadOnlyList<AudioSource> SourceBgmList { get; init; }

    public void PlayBgm(string key, FadeType fade)
    {
        if (!music.TryGetValue(key, out var sound) || Assets.Load<AudioClip>(sound.Path) is not { } clip) Log.Missing($"BGMの「{key}」が登録されてないよ");
        else if (isChanging) savingPlayAction = () => PlayBgm(key, fade);
        else Run(() => Change(sound, clip, fade));
    }

    /// <summary>Stops the music, though a cross-fade has no effect. A waiting piece is still played.</summary>
    public void StopBgm(FadeType fade)
    {
        if (fade != FadeType.CrossFade) End(fade);
    }

    public void SetMuteBgm(bool mute) => SetMute(SourceBgmList, mute);

    async Task Change(SoundInfo sound, AudioClip clip, FadeType fade)
    {
        isChanging = true;
        savingPlayAction = null;
        try
        {
            // The old piece plays on until the new one has been made.
            await Own(Task.WhenAny(clip.Ready));
            var ended = End(fade);
            if (fade == FadeType.Fade) await Own(ended);

            // After changes in quick succession, both may still be playing.
            var next = SourceBgmList.FirstOrDefault(source => !source.IsPlaying) ?? SourceBgmList.MinBy(source => source.Volume)!;
            Tweens.Kill(next);
            (next.Clip, next.Loop, next.Priority) = (clip, sound.Loops, sound.Priority);
            next.Volume = fade == FadeType.None ? 1 : 0;
            next.Play();
            if (fade != FadeType.None) await Own(FadeTo(next, 1).Over);
            await Seconds(Rest);
        }
        finally
        {
            isChanging = false;
        }
        savingPlayAction?.Invoke();
    }

    /// <summary>Ends the music; completes when it has faded out.</summary>
    Task End(FadeType fade)
    {
        var old = SourceBgmList.Where(source => source.IsPlaying).ToArray();
        if (fade != FadeType.None) return Task.WhenAll(old.Select(source => FadeOut(source).Over));
        foreach (var source in old) LetGo(source);
        return Task.CompletedTask;
    }

    static Tween FadeOut(AudioSource source) => FadeTo(source, 0).OnComplete(() => LetGo(source));

    /// <summary>Frees up to fifty megabytes per piece.</summary>
    static void LetGo(AudioSource source) => source.Clip = null;

    static Tween FadeTo(AudioSource source, float volume)
    {
        Tweens.Kill(source);
        return Tweens.Value(source, () => source.Volume, value => source.Volume = value, volume, FadeTime).Ease(Ease.Linear);
    }
}
