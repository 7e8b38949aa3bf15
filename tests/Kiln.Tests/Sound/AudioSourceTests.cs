/*
 * Follows one AudioSource from Play to its end, with time that is stepped by hand instead of a
 * sound device. The first tests ask IsPlaying after so many seconds, for clips that end, loop,
 * arrive late or fail. The last one pulls blocks out of the host's mixer itself to see what would
 * be heard.
 */
namespace Kiln.Tests;

public class AudioSourceTests : HostedTest
{
    readonly AudioSource source;

    public AudioSourceTests() => source = Scene.Add(new Actor("Source")).Add(new AudioSource());

    [Fact]
    public void Without_a_device_a_sound_ends_when_it_would_have_ended()
    {
        source.Clip = Silence(0.5);
        source.PlayAt(Sound.Now + 0.1);
        // The sound starts at 0.1 and lasts 0.5, so it ends at 0.6. Two frames on either side of
        // the check leave room for rounding to whole frames.
        StepSeconds(0.6 - 2 * Time.FrameLength);
        Assert.True(source.IsPlaying);
        StepSeconds(2 * Time.FrameLength);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_loop_plays_until_it_is_stopped_or_its_actor_goes()
    {
        source.Clip = Silence(0.1);
        source.Loop = true;
        source.Play();
        StepSeconds(1);
        Assert.True(source.IsPlaying);

        source.Actor.ActiveSelf = false;
        Assert.False(source.IsPlaying);
        // Play on an inactive actor must not start anything either.
        source.Play();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_clip_that_is_still_being_made_begins_when_it_is_there()
    {
        var rendering = new TaskCompletionSource<short[]>();
        // The clip states its length of half a second beforehand, but the samples are missing
        // until the task is done. The second spent waiting must not count towards it.
        source.Clip = new("Late", Mixer.Rate, 1, Mixer.Rate / 2, rendering.Task);
        source.Play();
        StepSeconds(1);
        Assert.True(source.IsPlaying);

        rendering.SetResult(new short[Mixer.Rate / 2]);
        StepSeconds(0.4);
        Assert.True(source.IsPlaying);
        StepSeconds(0.2);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_clip_that_can_not_be_made_ends_with_a_warning()
    {
        // The failed task must neither throw out of Step nor leave the source waiting for ever.
        source.Clip = new("Broken", Mixer.Rate, 1, 100, Task.FromException<short[]>(new InvalidDataException("no score")));
        source.Play();
        Step();
        Assert.False(source.IsPlaying);
        Assert.Equal(LogKind.Warning, Lines.Single().Kind);
    }

    [Fact]
    public void A_muted_source_plays_on_and_nobody_hears_it()
    {
        source.Clip = new("Flat", Mixer.Rate, 1, [1, 1]);
        source.Loop = true;
        source.Play();
        Assert.Equal([1, 1], Heard());
        source.Mute = true;
        // It falls silent over one block.
        Heard();
        Assert.Equal([0, 0], Heard());
        // A fresh start while muted has to be silent from its first sample, without a glide down
        // from full volume.
        source.Play();
        Assert.Equal([0, 0], Heard());
        source.Mute = false;
        Heard();
        Assert.Equal([1, 1], Heard());
    }

    float[] Heard()
    {
        // One sample for the left ear and one for the right.
        var block = new float[2];
        Host.Sound.Mixer.Mix(block);
        return block;
    }

    static AudioClip Silence(double seconds) => new("Silence", Mixer.Rate, 1, new short[(int)(seconds * Mixer.Rate)]);
}
