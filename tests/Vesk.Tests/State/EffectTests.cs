/*
 * Checks how EffectManager plays, ends and reuses effects. The constructor registers a burst whose
 * five particles come at once and live half a second, so that tests can count seconds against it;
 * Play puts one at a given place and counts its ending in ends. An item that has ended goes back
 * to the manager and may be handed out again, which is why tests look at identity, parent and
 * place as well as at IsPlaying.
 */
using System.Numerics;
using Kiln;
using Vesk.Content;
using Vesk.Cutscene;
using Vesk.Effects;

namespace Vesk.Tests;

public sealed class EffectTests : ManagerTest
{
    readonly EffectManager effects;
    int ends;

    public EffectTests()
    {
        effects = Begin<EffectManager>();
        effects.EffectRegister("burst", new(() =>
        {
            var actor = new Actor("Burst");
            actor.Add(new ParticleSystem(new() { Duration = 0.1f, Bursts = [new(0, 5)], Life = 0.5f }));
            return actor;
        }), 2);
    }

    EffectListItem Play(Actor? parent = null) => effects.EffectPlay("burst", parent, new(1, 2, 3), new(2), endAction: () => ends++)!;

    Actor Parent() => Scene.Add(new Actor("Parent"));

    [Fact]
    public void It_ends_with_its_last_particle_and_plays_again()
    {
        var parent = Parent();
        var item = Play(parent);
        Assert.Equal((parent, new Vector3(1, 2, 3)), (item.Actor.Parent, item.Transform.LocalPosition));
        StepSeconds(0.4);
        Assert.Equal((true, 0), (item.IsPlaying, ends));
        // 0.4 + 0.2 seconds exceed the particles' life of 0.5, so the item has ended.
        StepSeconds(0.2);
        Assert.Equal((false, false, 1), (item.IsPlaying, item.Actor.Active, ends));

        // Played without a parent or place, the reused item must have lost the parent, position
        // and doubled scale of its first use.
        Assert.Same(item, effects.EffectPlay("burst"));
        Assert.Equal((effects.Actor, Vector3.Zero, Vector3.One), (item.Actor.Parent, item.Transform.LocalPosition, item.Transform.LocalScale));
        Assert.Equal(5, Count(item));
    }

    [Fact]
    public void A_holder_puts_them_at_its_marks_until_they_are_given_back()
    {
        var (free, taken) = (new Actor("Free").Add(new DemoEffect { keyName = "burst" }), new Actor("Taken").With(new Actor("Own")).Add(new DemoEffect { keyName = "burst" }));
        var holder = Parent().With(free.Actor, taken.Actor).Add(new DemoEffectHolder());
        holder.Setup();
        // Set up twice to show that a mark gets no second effect; the mark that has a child of its
        // own gets none.
        holder.Setup();
        Assert.Equal((1, true, null), (free.Actor.Children.Count, free.Item!.IsPlaying, taken.Item));
        holder.Clear();
        Assert.Empty(free.Actor.Children);
    }

    int Count(EffectListItem item)
    {
        Step();
        return item.Get<ParticleSystem>()!.Count;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_goes_back_when_its_parent_is_hidden_and_a_dead_one_is_not_used_again(bool isHidden)
    {
        var parent = Parent();
        var item = Play(parent);
        Step();
        if (isHidden) parent.ActiveSelf = false;
        else parent.Destroy();
        Step(2);
        Assert.Equal((0, 1), (effects.Effects["burst"].Items.Count, ends));
        // A hidden parent leaves the item usable, so it is handed out again; a destroyed one takes
        // the item along, so another has to come.
        Assert.Equal(isHidden, item == Play());
    }

    [Fact]
    public void It_can_be_held_still_let_fade_and_taken_away()
    {
        var (held, fading, gone) = (Play(), Play(), Play());
        Step(2);
        effects.EffectStop(gone);
        effects.EffectStop(fading, clear: false);
        // Just the one stopped with clearing has ended; the fading one keeps its 5 particles until
        // they die.
        Assert.Equal((1, 5), (ends, Count(fading)));
        effects.EffectAllPause("burst");
        // Two seconds are four times a particle's life, so without the pause both others would
        // have ended.
        StepSeconds(2);
        Assert.Equal(1, ends);
        effects.EffectAllDelete("burst");
        Assert.Equal((3, 0), (ends, effects.Effects["burst"].Items.Count));
        Step();
        Assert.True(held.IsDestroyed);
        Assert.NotNull(Play());
    }

    [Fact]
    public void It_can_be_made_beforehand_and_ends_with_what_it_stands_on()
    {
        // The 2 given at registration is how many are made; the task needs frames to get there,
        // and the finished ones wait inactive.
        var making = effects.EffectPreCreateASync("burst");
        Assert.False(making.IsCompleted);
        Step(2);
        Assert.True(making.IsCompleted);
        Assert.Equal(2, effects.Actor.AllInChildren<EffectListItem>(alsoInactive: true).Count());

        var (below, beside) = (Play(Parent()), Play(Parent()));
        effects.RequestStopChilds(below.Actor.Parent!);
        Assert.Equal((false, true), (below.IsPlaying, beside.IsPlaying));
    }

    [Fact]
    public void The_game_s_own_effects_play_by_their_keys()
    {
        GameContent.Open(SharedMade.Folder);
        var word = effects.EffectPlay("great_moji_vui")!;
        var aura = effects.EffectPlay("Eff_Hissastsu_Red")!;
        Assert.Equal((effects.Canvas.Actor, effects.Actor), (word.Actor.Parent, aura.Actor.Parent));
        StepSeconds(1.5);
        // The word ends by itself, while the aura lasts until it is stopped and its particles have
        // gone.
        Assert.Equal((false, true), (word.IsPlaying, aura.IsPlaying));
        effects.EffectStop(aura, clear: false);
        StepSeconds(1.5);
        Assert.False(aura.IsPlaying);
    }

    [Fact]
    public void What_nobody_made_does_not_play()
    {
        Assert.Null(effects.EffectPlay("nothing"));
        Assert.Empty(Errors);
    }
}
