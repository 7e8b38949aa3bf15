/*
 * Checks how many particles a system gives off, when it counts as stopped, and how its calls reach
 * child systems. Put hangs a system on an actor of its own, in the scene or under a parent; tests
 * then call Play and compare the count after a known time.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class ParticleTests : HostedTest
{
    /// <summary>
    /// Gives off five particles at once and three more after half a second, each living for 0.3
    /// seconds.
    /// </summary>
    static readonly ParticleEffect sparks = new() { Bursts = [new(0, 5), new(0.5f, 3)], Life = 0.3f, Duration = 1, Speed = 2, Spread = 0 };

    ParticleSystem Put(ParticleEffect effect, Actor? parent = null)
    {
        var actor = new Actor("Emitter");
        // Without this it would play as soon as it joins the scene, before a test could see it
        // stopped.
        var system = actor.Add(new ParticleSystem(effect) { PlaysOnEnable = false });
        if (parent == null) Scene.Add(actor);
        else parent.With(actor);
        return system;
    }

    [Fact]
    public void It_gives_off_what_its_effect_says_and_stops_when_the_last_has_gone()
    {
        var system = Put(sparks);
        Assert.True(system.IsStopped);
        system.Play();
        Assert.False(system.IsStopped);
        // The totals are 0.1, 0.4, 0.6 and 1.1 seconds: the first five live, are gone, the next
        // three live, and at last these are gone and the duration of 1 is over.
        StepSeconds(0.1);
        Assert.Equal(5, system.Count);
        StepSeconds(0.3);
        Assert.Equal(0, system.Count);
        StepSeconds(0.2);
        Assert.Equal(3, system.Count);
        StepSeconds(0.5);
        Assert.True(system.IsStopped);
    }

    [Fact]
    public void A_steady_rate_doesnt_depend_on_the_length_of_frames_and_loops_go_on()
    {
        // 50 a second for two seconds make 100, and none dies within 10 seconds. The short
        // duration makes it loop several times, so nothing may be lost or doubled where a round
        // ends.
        var system = Put(new() { Rate = 50, Loops = true, Duration = 0.35f, Life = 10 });
        system.Play();
        StepSeconds(2);
        Assert.Equal(100, system.Count, 2.0);
        // At speed 0 its time stands still and the count with it.
        system.SimulationSpeed = 0;
        StepSeconds(1);
        Assert.Equal(100, system.Count, 2.0);
    }

    [Fact]
    public void Pause_play_and_stop_reach_the_children()
    {
        var parent = Put(sparks with { Rate = 10, Loops = true, Life = 5 });
        var child = Put(sparks with { Life = 5 }, parent.Actor);
        parent.Play();
        StepSeconds(0.1);
        parent.Pause();
        // This second would reach the child's burst at 0.5 if the pause didn't hold it. After
        // going on, its own time is 0.1 + 0.6 = 0.7, so the three have come.
        StepSeconds(1);
        Assert.True(child.IsPaused);
        Assert.Equal(5, child.Count);
        parent.Play();
        StepSeconds(0.6);
        Assert.Equal(8, child.Count);

        parent.Stop();
        StepSeconds(0.1);
        // Those already given off live on, so it isn't stopped until they are gone or cleared;
        // clearing reaches the child too.
        Assert.True(parent is { IsEmitting: false, IsStopped: false });
        parent.Stop(clear: true);
        Assert.True(parent.IsStopped && child.IsStopped);
    }

    [Fact]
    public void Those_that_stay_in_the_world_don_t_follow_the_emitter()
    {
        var still = Put(sparks with { Speed = 0, Life = 5, StaysInWorld = true });
        var along = Put(sparks with { Speed = 0, Life = 5 });
        foreach (var system in new[] { still, along })
        {
            system.Play();
            Step();
            // Moved after the particles were born. They have no speed, so the world position shows
            // whether they came along: 9 if they did, 0 if they stayed.
            system.Transform.LocalPosition = new(9, 0, 0);
            var place = Vector3.Transform(system.Particles[0].Position, system.ToWorld);
            Assert.Equal(system == still ? 0 : 9, place.X);
        }
    }
}
