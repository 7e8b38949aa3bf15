using Kiln;
using Vesk.Content.Sound;

namespace Vesk.Tests;

public sealed class SoundTests : ManagerTest
{
    readonly SoundManager sound;

    public SoundTests() => sound = Begin<SoundManager>();

    string Music => string.Join(' ', sound.SourceBgmList.Where(source => source.IsPlaying).Select(source => $"{source.Clip!.Name}:{source.Volume:0.0}").Order());

    /// <summary>Pieces are made beside the frames.</summary>
    void Prepare(params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys) kept.Add(Content.Assets.Load<AudioClip>(Sounds.Music.Single(piece => piece.Key == key).Path)!);
        foreach (var clip in kept) clip.Ready.Wait();
    }

    readonly List<AudioClip> kept = [];

    [Fact]
    public void Pieces_follow_one_another_and_only_the_last_wish_is_heard()
    {
        Prepare("BGM_05", "BGM_19", "BGM_20");
        sound.PlayBgm("BGM_05", FadeType.None);
        StepSeconds(0.1);
        Assert.Equal("BGM_05:1.0", Music);
        StepSeconds(1);

        sound.PlayBgm("BGM_19", FadeType.CrossFade);
        sound.PlayBgm("BGM_05", FadeType.CrossFade);
        sound.PlayBgm("BGM_20", FadeType.Fade);
        StepSeconds(0.5);
        Assert.Matches("BGM_05:0.5 BGM_19:0.5", Music);
        StepSeconds(1);
        Assert.Equal("BGM_19:1.0", Music);
        StepSeconds(1);
        Assert.Matches("^BGM_19:0.[3-7]$", Music);
        StepSeconds(2);
        Assert.Equal("BGM_20:1.0", Music);
        StepSeconds(1);

        sound.PlayBgm("BGM_5", FadeType.None);
        StepSeconds(0.1);
        Assert.Equal("BGM_20:1.0", Music);
        sound.PlayBgm("BGM_05", FadeType.CrossFade);
        StepSeconds(0.5);
        sound.StopBgm(FadeType.Fade);
        StepSeconds(1.1);
        Assert.Equal("", Music);
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_important_effect_takes_the_place_of_the_least_important_one()
    {
        var steps = Sounds.Effects.Where(effect => effect.Loops).Select(effect => effect.Key).Single();
        foreach (var _ in sound.SourceSeList) sound.PlaySe(steps);
        string[] Heard() => [.. sound.SourceSeList.Where(source => source.IsPlaying).Select(source => source.Clip!.Name)];
        Assert.Equal(sound.SourceSeList.Count, Heard().Length);
        sound.PlaySe("53");
        Assert.DoesNotContain("53", Heard());
        sound.PlaySe("Battle_Goal");
        Assert.Single(Heard(), "Battle_Goal");

        StepSeconds(20);
        Assert.DoesNotContain("Battle_Goal", Heard());
        sound.StopSe("Battle_Goal");
        Assert.Equal(sound.SourceSeList.Count - 1, Heard().Length);
        foreach (var _ in sound.SourceSeList) sound.StopSe(steps);
        Assert.Empty(Heard());
    }

    [Fact]
    public void Effects_of_one_moment_can_follow_each_other()
    {
        for (var card = 0; card < 4; card++) sound.PlaySe("10", card * 0.1);
        int Heard() => sound.SourceSeList.Count(source => source.IsPlaying);
        Assert.Equal(4, Heard());
        StepSeconds(0.19);
        Assert.Equal(3, Heard());
        StepSeconds(0.2);
        Assert.Equal(1, Heard());
    }
}
