/*
 * Plays the last tutorial lesson with seeded random input and checks that it can neither be
 * spoiled nor passed with the wrong card. The test skips ahead with a Hasty hand until the cards
 * are in play, then lets Fumble do one random thing per turn until twenty throws are counted.
 * After each turn LeadsOn must find a move that still leads on, and at the end every recorded
 * throw must be a red five. The retry hook records the throws and refuses each one, which keeps
 * the lesson going.
 */
using System.Numerics;
using Kiln;
using Vesk.Contract;
using Vesk.Duel;

namespace Vesk.Tests.Duel;

/// <summary>Hands that know nothing try the tutorial's last lesson: they drag, flick, hold and press keys in any order.</summary>
public sealed class LastLessonTests : UserTest
{
    const int Tries = 20;

    static readonly Key[] keys = [Key.D1, Key.D2, Key.D3, Key.D4];

    /// <summary>
    /// The fixed seed makes the choices the same in each run, so a failure can be repeated.
    /// </summary>
    readonly Random dice = new(1);
    readonly TestPointer finger, other;

    public LastLessonTests() => (finger, other) = (new(() => Step(), 1), new(() => Step(), 2));

    static EnergyController Cards => Scenes.First<EnergyController>()!;

    [Fact]
    public void Whatever_hands_do_a_red_five_can_still_be_made_and_nothing_else_is_thrown()
    {
        var thrown = new List<(POWER_TYPE, int)>();
        SignIn();
        TutorialHooks.Current.InGameRetryAction = _ =>
        {
            // Single also checks that exactly one card is in the thrown state when the hook is
            // called.
            var card = Cards.Pool.Single(static card => card.State == CardState.Thrown);
            thrown.Add((card.Type, card.Level));
            // False asks for another try, so the lesson never ends by itself and the loop can
            // collect its throws.
            return Task.FromResult(false);
        };
        var duel = WorldManager.BeginDuel(DuelMode.Tutorial3);
        duel.MyTeamData.Members.Add(WorldManager.Instance!.GetUserDuelData());
        duel.EnemyTeamData.Members.Add(WorldManager.CreateDummyDuelPlayerData(MasterDataManager.Instance!.PlayerMasterList[0].MasterId));
        KilnSceneManager.Instance.LoadScene(SceneNames.DuelTutorial);
        var hasty = new Hand(Temper.Hasty);
        // The condition does work of its own: in each frame without play the hand taps on. It is
        // asked for play first, so the hand does not throw a card itself.
        StepUntil(() =>
        {
            if (Scenes.First<EnergyController>() is { IsPlaying: true }) return true;
            hasty.Act();
            return false;
        });
        while (thrown.Count < Tries)
        {
            StepUntil(static () => Cards.IsPlaying);
            Fumble();
            Step(2);
            // Between a throw and the next try there is no play, and the cards then need not offer
            // a move.
            if (Cards.IsPlaying) Assert.True(LeadsOn(), string.Join(", ", Cards.Cards.Select(static card => $"{card.Type} {card.Level} {card.State}")));
        }
        Assert.All(thrown, static card => Assert.Equal((POWER_TYPE.Red, 5), card));
    }

    /// <summary>Two can be stacked, or one can be thrown.</summary>
    static bool LeadsOn() => Cards.Cards.Any(static card => card.IsSelectable && (card is { IsLevelMax: true, HoldDisable: false } || Cards.Cards.Any(onto => onto.IsSelectable && card.Fits(onto))));

    void Fumble()
    {
        // Both slots may be the same, which makes a drag onto itself one of the cases. An empty
        // slot ends the turn without input.
        var (one, two) = (dice.Next(4), dice.Next(4));
        if (Cards.At(one) is not { } card || Cards.At(two) is not { } target) return;
        // Cases 0 to 4 have one chance in twelve each. The other seven numbers fall to default,
        // since stacking is what leads to a five.
        switch (dice.Next(12))
        {
            case 0:
                finger.Drag(card, new(dice.Next(-60, 60), -200), steps: 3);
                break;
            case 1:
                finger.Press(card);
                other.Press(target);
                finger.MoveTo(target);
                other.Release();
                finger.Release();
                break;
            case 2:
                finger.Press(card);
                Step(dice.Next(70));
                // The finger is not released: the press ends with the focus, somewhere between the
                // first touch and a full aim.
                Keys.FocusLost();
                break;
            case 3:
                Keys.KeyDown(keys[one]);
                Step(dice.Next(1, 10));
                Keys.KeyDown(dice.Next(3) == 0 ? Key.Down : keys[two]);
                Step(dice.Next(1, 10));
                // All keys are let go, pressed or not, so that none stays down into the next turn.
                foreach (var key in keys) Keys.KeyUp(key);
                Keys.KeyUp(Key.Down);
                break;
            case 4:
                // Let go at once, a throw is a bad one, and all begins anew.
                finger.Press(card);
                for (var i = 0; i < 70 && !Cards.IsAiming; i++) Step();
                finger.Release();
                break;
            default:
                finger.Press(card);
                // The offset of up to 90 each way makes some drops miss the target or land on a
                // neighbour.
                finger.MoveBy(target.Home - card.Home + new Vector2(dice.Next(-90, 90), dice.Next(-90, 90)), steps: dice.Next(1, 4));
                finger.Release();
                break;
        }
    }
}
