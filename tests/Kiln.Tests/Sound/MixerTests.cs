/*
 * Feeds small clips to a Mixer and compares its output sample by sample. Steps makes clips whose
 * values count upwards, so a gap, a repeat or a shift shows at once. Play hands a voice to the
 * mixer and returns it for later changes, and Left mixes blocks of chosen lengths, whose borders
 * must not be heard.
 */
namespace Kiln.Tests;

public class MixerTests
{
    readonly Mixer mixer = new();

    [Fact]
    public void A_loop_follows_its_intro_and_itself_without_a_gap()
    {
        // Index 5 holds the value 6, so the loop is 6, 7, 8. The blocks end in the middle of it on
        // purpose.
        Play(Steps(1, 8, loopFrom: 5), loops: true);
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8, 6, 7, 8, 6, 7, 8], Left(5, 4, 5));
    }

    [Fact]
    public void Two_clips_that_are_scheduled_to_meet_do_so_to_the_sample()
    {
        Play(Steps(1, 4), startAt: 3);
        Play(Steps(5, 4), startAt: 7);
        Assert.Equal([0, 0, 0, 1, 2, 3, 4, 5, 6, 7, 8, 0], Left(6, 6));
    }

    [Fact]
    public void Another_rate_is_stretched_to_ours()
    {
        // At half the rate, 3 samples fill 6: the ones between are means, and the last is held.
        Play(new("Slow", Mixer.Rate / 2, 1, [2, 4, 6]));
        Assert.Equal([2, 3, 4, 5, 6, 6, 0], Left(7));
    }

    [Fact]
    public void A_change_of_volume_and_a_stop_glide_over_one_block()
    {
        var voice = Play(new("Flat", Mixer.Rate, 1, [.. Enumerable.Repeat((short)1, 99)]));
        Assert.Equal([1, 1, 1, 1], Left(4));
        // Over a block of 4, each sample falls by 0.5 / 4 = 0.125, and the new volume is reached
        // when the next block begins.
        voice.Volume = 0.5f;
        Assert.Equal([1, 0.875f, 0.75f, 0.625f, 0.5f, 0.5f], Left(4, 2));
        voice.ShallStop = true;
        Assert.Equal([0.5f, 0.25f, 0, 0], Left(2, 2));
        Assert.True(voice.IsOver);
    }

    [Fact]
    public void When_too_much_sounds_the_least_important_is_not_heard_but_goes_on()
    {
        var quiet = Play(Steps(100, 6), priority: 200);
        // A higher number is less important: these 32 voices add up to 32, and the one with 200 is
        // left out. It still moves on, so after 4 samples it has arrived at 104.
        for (var i = 0; i < 32; i++) Play(new("Flat", Mixer.Rate, 1, [1, 1]), priority: 100);
        Assert.Equal([32, 32], Left(2));
        Left(2);
        Assert.Equal([104, 105, 0], Left(3));
        Assert.True(quiet.IsOver);
    }

    static AudioClip Steps(int from, int count, int loopFrom = 0) =>
        new("Steps", Mixer.Rate, 1, [.. Enumerable.Range(from, count).Select(n => (short)n)], loopFrom);

    Voice Play(AudioClip clip, int startAt = 0, bool loops = false, int priority = 128)
    {
        var voice = new Voice(clip, startAt) { Volume = 1, Loops = loops, Priority = priority };
        mixer.Add(voice);
        return voice;
    }

    /// <summary>The left channel of blocks of these lengths.</summary>
    float[] Left(params int[] blocks) => [.. blocks.SelectMany(length =>
    {
        var block = new float[length * 2];
        mixer.Mix(block);
        return block.Where((_, i) => i % 2 == 0);
    })];
}
