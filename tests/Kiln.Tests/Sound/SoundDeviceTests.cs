/*
 * Runs sound through a real device loop instead of stepped time. The window must exist before
 * Sound.Open is called, and the host is stepped until the device is there. From then on the tests
 * wait without stepping, so progress can come from the device alone.
 */
using System.Runtime.CompilerServices;

namespace Kiln.Tests;

public sealed class SoundDeviceTests : IDisposable
{
    readonly KilnHost host = new();

    /// <summary>A virtual window takes SDL's dummy device along, which swallows sound at the real pace.</summary>
    public SoundDeviceTests() => _ = new Window(host, new() { IsVirtual = true });

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_device_takes_over_and_drives_the_clock()
    {
        var source = Scenes.Kept.Add(new Actor("Source")).Add(new AudioSource { Clip = new("Short", Mixer.Rate, 1, new short[Mixer.Rate / 20]) });
        Sound.Open();
        Wait(() =>
        {
            host.Step();
            return Sound.HasDevice;
        });

        source.Play();
        // Nothing steps the host here; the clip of 1/20 second has to end by itself.
        Wait(() => !source.IsPlaying);
        Assert.True(Sound.Now >= 0.05);
    }

    [Fact]
    public void It_plays_on_while_everything_else_is_held_up_and_after_that()
    {
        Sound.Open();
        Wait(() =>
        {
            host.Step();
            return Sound.HasDevice;
        });
        var begin = Sound.Now;
        // The clock must already be ahead by about 0.3 seconds when the action begins.
        host.Sound.KeepPlayingDuring(() => Assert.True(Sound.Now > begin + 0.29));
        Wait(() => Sound.Now > begin + 0.4);
    }

    /// <summary>
    /// The text of the condition goes into the message, so a failure tells which wait took more
    /// than 5 seconds.
    /// </summary>
    static void Wait(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        Assert.True(SpinWait.SpinUntil(condition, TimeSpan.FromSeconds(5)), $"Waited in vain for: {what}");
}
