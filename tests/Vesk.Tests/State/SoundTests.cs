/*
 * Checks SoundManager by looking at which of its sources play, for music through Music and for
 * effects through Heard. Time passes by stepped frames, so fades and lengths can be caught
 * halfway. Prepare loads the pieces beforehand, because they are made outside the frames and would
 * otherwise start at an uncertain moment.
 */
using Kiln;
using Vesk.Content.Sound;

namespace Vesk.Tests;

public sealed class SoundTests : ManagerTest
{
    readonly SoundManager sound;

    public SoundTests() => sound = Begin<SoundManager>();

    /// <summary>
    /// Name and volume of what plays, such as "BGM_05:0.5 BGM_19:0.5"; sorted, so that it does not
    /// matter which source has which piece.
    /// </summary>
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
        // The fade to BGM_19 is under way for a second. Of the two wishes made meanwhile, the
        // later replaces the earlier, so BGM_05 does not come back.
        sound.PlayBgm("BGM_05", FadeType.CrossFade);
        sound.PlayBgm("BGM_20", FadeType.Fade);
        StepSeconds(0.5);
        Assert.Matches("BGM_05:0.5 BGM_19:0.5", Music);
        StepSeconds(1);
        Assert.Equal("BGM_19:1.0", Music);
        // A plain fade does not overlap: BGM_19 goes down alone first, then BGM_20 comes.
        StepSeconds(1);
        Assert.Matches("^BGM_19:0.[3-7]$", Music);
        StepSeconds(2);
        Assert.Equal("BGM_20:1.0", Music);
        StepSeconds(1);

        sound.PlayBgm("BGM_5", FadeType.None);
        StepSeconds(0.1);
        Assert.Equal("BGM_20:1.0", Music);
        Assert.Contains("BGM_5", Assert.Single(Missing));
        Missing.Clear();
        sound.PlayBgm("BGM_05", FadeType.CrossFade);
        StepSeconds(0.5);
        sound.StopBgm(FadeType.Fade);
        StepSeconds(1.1);
        Assert.Equal("", Music);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(FadeType.None)]
    [InlineData(FadeType.CrossFade)]
    public void Whatever_still_fades_makes_room_for_a_new_piece(FadeType fade)
    {
        Prepare("BGM_05", "BGM_19", "BGM_20");
        sound.PlayBgm("BGM_05", FadeType.None);
        StepSeconds(1.2);
        sound.PlayBgm("BGM_19", FadeType.CrossFade);
        StepSeconds(0.9);
        sound.StopBgm(FadeType.Fade);
        sound.PlayBgm("BGM_20", fade);
        StepSeconds(3);
        Assert.Equal("BGM_20:1.0", Music);
        Assert.Empty(Errors);
    }

    string[] Heard => [.. sound.SourceSeList.Where(source => source.IsPlaying).Select(source => source.Clip!.Name)];

    [Fact]
    public void An_important_effect_takes_the_place_of_the_least_important_one()
    {
        // Fills all sources. "53" then finds no place, while "Battle_Goal" drives one of the
        // others out.
        foreach (var _ in sound.SourceSeList) sound.PlaySe("Battle_Cheer");
        Assert.Equal(sound.SourceSeList.Count, Heard.Length);
        sound.PlaySe("53");
        Assert.DoesNotContain("53", Heard);
        sound.PlaySe("Battle_Goal");
        Assert.Single(Heard, "Battle_Goal");
        StepSeconds(20);
        Assert.Empty(Heard);
    }

    [Fact]
    public void A_loop_lasts_as_long_as_whoever_holds_it()
    {
        sound.PlaySe("23");
        var first = sound.Loop("23");
        var second = sound.Loop("23");
        StepSeconds(2);
        // The single play has ended after two seconds; the two loops go on, each in a source of
        // its own.
        Assert.Equal(["23", "23"], Heard);
        first!.Dispose();
        Assert.Single(Heard);

        var screen = new Actor("Screen");
        var page = screen.Add(new LayoutElement());
        page.Run(async () =>
        {
            using var counting = sound.Loop("23");
            await page.Seconds(100);
        });
        second!.Dispose();
        Assert.Single(Heard);
        // Destroying the screen ends the wait inside Run, and leaving that method disposes the
        // loop.
        screen.Destroy();
        StepSeconds(0.1);
        Assert.Empty(Heard);
    }

    [Fact]
    public void Effects_of_one_moment_can_follow_each_other()
    {
        // The four start 0.1 seconds apart but take their sources at once, so all count from the
        // beginning. With 3 left at 0.19 and 1 at 0.39, the sound is between 0.09 and 0.19 seconds
        // long.
        for (var card = 0; card < 4; card++) sound.PlaySe("10", card * 0.1);
        Assert.Equal(4, Heard.Length);
        StepSeconds(0.19);
        Assert.Equal(3, Heard.Length);
        StepSeconds(0.2);
        Assert.Single(Heard);
    }
}
