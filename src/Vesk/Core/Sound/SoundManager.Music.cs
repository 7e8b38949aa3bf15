using Vesk.Content.Sound;

namespace Vesk;

/// <content>
/// Music changes from one piece to the next. While it does, and for a moment after, further wishes wait; only the last of them
/// is heard.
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

    /// <summary>A piece that waits for its turn is still played.</summary>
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
            // The old piece goes on until the new one has been made.
            await Own(Task.WhenAny(clip.Ready));
            var ended = End(fade);
            if (fade == FadeType.Fade) await Own(ended);

            // After changes in quick succession both may still sound.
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

    /// <summary>Ends when nothing of it is heard any more.</summary>
    Task End(FadeType fade)
    {
        var old = SourceBgmList.Where(source => source.IsPlaying).ToArray();
        if (fade != FadeType.None) return Task.WhenAll(old.Select(source => FadeOut(source).Over));
        foreach (var source in old) LetGo(source);
        return Task.CompletedTask;
    }

    static Tween FadeOut(AudioSource source) => FadeTo(source, 0).OnComplete(() => LetGo(source));

    /// <summary>A piece takes up to fifty megabytes.</summary>
    static void LetGo(AudioSource source) => source.Clip = null;

    static Tween FadeTo(AudioSource source, float volume)
    {
        Tweens.Kill(source);
        return Tweens.Value(source, () => source.Volume, value => source.Volume = value, volume, FadeTime).Ease(Ease.Linear);
    }
}
