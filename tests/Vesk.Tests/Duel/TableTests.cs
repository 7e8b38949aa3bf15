/*
 * Works the card table of a duel with pointers and keys and checks which cards grow, go home, are
 * replaced or are thrown. The constructor builds the table and its timer, deals four cards, starts
 * a clock of ten seconds and begins play, so each test starts with cards ready to be touched. The
 * table asks pile for new cards and reports throws to thrown, and the tests fill the one and read
 * the other. Time passes only through Step and its relatives, so holding a card means stepping
 * between press and release.
 */
using System.Text.RegularExpressions;
using Kiln;
using Vesk.Contract;
using Vesk.Duel;

namespace Vesk.Tests.Duel;

/// <summary>What fingers and keys do with the cards of a duel.</summary>
public sealed class TableTests : UiTest
{
    readonly EnergyController table;
    readonly DuelUI ui;
    readonly Queue<POWER_TYPE> pile = new();
    readonly List<EnergyThrow> thrown = [];

    public TableTests()
    {
        ui = DuelUIRecipe.Build(Scene);
        table = TableRecipe.Build(Canvas, ui.Timer);
        // An empty pile answers null, so a test that expects a new card has to put it in first.
        table.Next = () => pile.TryDequeue(out var next) ? next : null;
        table.Thrown = energy =>
        {
            thrown.Add(energy);
            // True marks the throw as the last one, after which the aim stays on the screen until
            // it is cleared.
            return true;
        };
        Step();
        // Slots 0 and 3 share a colour, so they are the pair that can be stacked. Blue and Yellow
        // fit nothing.
        POWER_TYPE[] dealt = [POWER_TYPE.Red, POWER_TYPE.Blue, POWER_TYPE.Yellow, POWER_TYPE.Red];
        for (var slot = 0; slot < dealt.Length; slot++) table.Deal(slot, dealt[slot]);
        ui.Timer.SetTimer(10);
        ui.Timer.StartTime();
        // The clock has to run before play begins. The steps after it give the dealt cards time to
        // reach their places.
        table.Begin();
        StepSeconds(0.4);
    }

    ThrowEnergy At(int slot) => table.At(slot)!;

    [Fact]
    public void Held_until_its_ring_is_full_a_card_is_thrown_by_the_circle_that_was_seen()
    {
        Finger.Press(At(1));
        // The ring fills between 0.8 and 0.95 seconds, and a card can be aimed only after that.
        // The other tests hold for 1.2 seconds to be well past it.
        StepSeconds(0.8);
        Assert.False(table.IsAiming);
        StepSeconds(0.15);
        Assert.True(table.IsAiming);
        while (!table.Timing.IsInGreen) Step();
        Finger.Release();
        var card = Assert.Single(thrown);
        Assert.Equal((POWER_TYPE.Blue, 1, TIMING_TYPE.Perfect, false), (card.Type, card.Level, table.Timing.Zones.Grade(card.Timing), table.IsPlaying));
        // Time is what the clock had left. Of ten seconds 0.4 went by in the constructor and 0.95
        // while the ring filled, so 8.65 are left at most, less the wait for the green.
        Assert.InRange(card.Time, 7, 9);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void Whoever_aims_sees_his_card_alone_until_the_film_or_the_next_throw(bool isLast)
    {
        table.Thrown = _ => isLast;
        Finger.Press(At(1));
        StepSeconds(1.2);
        Assert.Equal((true, true), (IsDark(0), IsDark(2)));
        Assert.False(IsDark(1));
        Finger.Release();
        // The card has long been in the circle.
        StepSeconds(1.8);
        // After the last throw the others stay dark and the circle stays up. If another throw
        // follows, both are already back to normal by now.
        Assert.Equal((isLast, isLast), (IsDark(0), table.Timing.Group.ActiveSelf));
        table.ClearThrowEnergy();
        Assert.Equal((false, false), (IsDark(0), table.Timing.Group.ActiveSelf));

        bool IsDark(int slot) => At(slot).Face.Color.R < 0.5f;
    }

    [Fact]
    public void When_time_is_up_nothing_of_the_aim_stays()
    {
        Finger.Press(At(1));
        StepSeconds(1.2);
        Assert.True(table.Timing.Line.Actor.Active);
        // The finger stays down all the time, so it is the clock and not a release that ends the
        // aim.
        StepUntil(() => !table.IsPlaying);
        Assert.Equal((false, false), (table.Timing.Line.Actor.Active, table.Timing.Group.ActiveSelf));
    }

    [Fact]
    public void Dropped_onto_its_colour_a_card_grows_and_the_next_one_is_dealt_where_it_lay()
    {
        // This is the card that must appear in slot 0 once the Red one has gone onto slot 3.
        pile.Enqueue(POWER_TYPE.Blue);
        Finger.Press(At(0));
        Finger.MoveBy(At(3).Home - At(0).Home, steps: 8);
        Step();
        Finger.Release();
        Step();
        Assert.Equal((POWER_TYPE.Red, 2, POWER_TYPE.Blue), (At(3).Type, At(3).Level, At(0).Type));

        // Another colour takes nothing, and it goes home.
        Finger.Press(At(3));
        Finger.MoveBy(At(2).Home - At(3).Home, steps: 8);
        Step();
        Finger.Release();
        StepSeconds(0.3);
        // Back at its home with level 2, and the Blue or Yellow card below has not grown either.
        Assert.Equal((At(3).Home, 2, 1), (At(3).Position, At(3).Level, At(2).Level));
    }

    [Fact]
    public void Flicked_down_a_new_card_makes_room_and_a_grown_one_stays()
    {
        pile.Enqueue(POWER_TYPE.Yellow);
        Flick(At(0));
        Assert.Equal(POWER_TYPE.Yellow, At(0).Type);
        // The level is set directly, because only a card of level 1 may be flicked away.
        At(1).SetLevel(2);
        Flick(At(1));
        Assert.Equal((POWER_TYPE.Blue, 2), (At(1).Type, At(1).Level));

        void Flick(ThrowEnergy card)
        {
            Finger.Press(card);
            Finger.MoveBy(new(10, -140), steps: 4);
            Finger.Release();
            StepSeconds(0.4);
        }
    }

    [Fact]
    public void Keys_stack_and_throw_like_fingers()
    {
        Host.Input.KeyDown(Key.D1);
        Step(2);
        // The first key is still down, so the second one names the target: slot 0 goes onto slot
        // 3. Pressed alone, as further down, the same key holds its card and throws it when
        // released.
        Host.Input.KeyDown(Key.D4);
        StepSeconds(0.2);
        Host.Input.KeyUp(Key.D1);
        Host.Input.KeyUp(Key.D4);
        StepSeconds(0.2);
        Assert.Equal(2, At(3).Level);
        Host.Input.KeyDown(Key.D4);
        StepSeconds(1.2);
        Host.Input.KeyUp(Key.D4);
        Step(2);
        Assert.Equal((POWER_TYPE.Red, 2), (thrown.Single().Type, thrown.Single().Level));
    }

    [Fact]
    public void A_card_held_by_key_goes_home_with_the_window_and_is_thrown_by_key_after_a_finger_lost_it()
    {
        Host.Input.KeyDown(Key.D1);
        StepSeconds(1.2);
        Assert.True(table.IsAiming);
        Host.Input.FocusLost();
        StepSeconds(0.3);
        Assert.Equal((CardState.Wait, 0), (At(0).State, thrown.Count));

        Finger.Press(At(0));
        // The finger never lets go of the card here. The key must still be able to take and throw
        // it, so the lost press may not leave the card taken.
        Host.Input.FocusLost();
        StepSeconds(0.3);
        Host.Input.KeyDown(Key.D1);
        StepSeconds(1.2);
        Host.Input.KeyUp(Key.D1);
        Step(2);
        Assert.Single(thrown);
    }

    [Fact]
    public void A_flick_on_another_card_leaves_the_held_one_alone()
    {
        var other = new TestPointer(() => Step(), 2);
        Finger.Press(At(0));
        other.Press(At(1));
        other.MoveBy(new(0, -140), steps: 4);
        other.Release();
        // The held finger moves only 30, too little for a flick of its own. If the table mixed up
        // the two pointers, the 140 of the other would count for this card.
        Finger.MoveBy(new(0, -30));
        StepSeconds(0.2);
        Finger.Release();
        StepSeconds(0.4);
        Assert.Equal(POWER_TYPE.Red, At(0).Type);
    }

    [Fact]
    public void A_lost_window_gives_the_card_back_and_the_clock_ends_the_round_without_a_throw()
    {
        Finger.Press(At(0));
        StepSeconds(1.2);
        Assert.True(table.IsAiming);
        Host.Input.FocusLost();
        StepSeconds(0.3);
        Assert.Equal((CardState.Wait, 0), (At(0).State, thrown.Count));
        Finger.Press(At(1));
        // More than the clock has left, so the round ends while the card is held. The table then
        // reports a default throw and puts the card back, where a release would have thrown it.
        StepSeconds(10);
        Assert.Equal((default, false, CardState.Wait), (thrown.Single(), table.IsPlaying, At(1).State));
    }

    [Fact]
    public void The_clock_shows_seconds_and_hundredths()
    {
        ui.Timer.SetTimer(0);
        Assert.Equal("-- : --", Clock());
        ui.Timer.SetTimer(9.2);
        // Before the start 9.2 seconds are shown as the full 10. Once the clock runs, 12 frames
        // take off 0.2 seconds and the exact 09:00 appears.
        Assert.Equal("10:00", Clock());
        ui.Timer.StartTime();
        Step(12);
        Assert.Equal("09:00", Clock());
        StepSeconds(10);
        Assert.Equal(("00:00", true), (Clock(), ui.Timer.IsTimeOut));

        // The text carries markup between its characters, which is removed before comparing.
        string Clock() => Regex.Replace(ui.Timer.Text.Text, "<.*?>", "");
    }

    [Fact]
    public void Arrows_tell_what_beats_the_ring_and_it_leads_whatever_the_opponent_stacks()
    {
        var player = new DuelPlayerData { EnergyParameter = new(100, 1, 1, 1), SpecialParameter = new() };
        var (mine, his) = (ui.MySkills, ui.EnemySkills);
        mine.ParamSetUp(player, GAME_OFFENSIVE_MODE.Offence);
        his.ParamSetUp(player, GAME_OFFENSIVE_MODE.Deffence);
        his.Ring = POWER_TYPE.Red;
        Show();
        // Blue beats the Red ring and so leads on the player's side while all cards are at level
        // 1.
        Assert.Equal((POWER_TYPE.Blue, POWER_TYPE.Red, null), (mine.Leading.Type, his.Leading.Type, his.Leading.Weakness));
        At(2).SetLevel(2);
        Show();
        // A Yellow two now leads although Red beats it, so the arrows turn round. The opponent's
        // side still leads with the ring's Red, as the test before has shown, whatever its Blue
        // has grown to.
        Assert.Equal((POWER_TYPE.Yellow, SuperiorityType.Disadvantage, SuperiorityType.Advantage), (mine.Leading.Type, mine.Leading.Weakness, his.Leading.Weakness));

        void Show()
        {
            mine.Show(table.LevelOf, his);
            // The opponent's Blue stands at 4 and the rest at 1, so a lead chosen by level would
            // be Blue and not Red.
            his.Show(static color => color == POWER_TYPE.Blue ? 4 : 1, mine);
        }
    }
}
