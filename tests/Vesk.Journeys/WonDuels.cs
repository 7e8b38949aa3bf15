/*
 * Plays duels by touch with the result set to a win, and checks where the player comes out and
 * that no errors were left. Begin loads a preparation scene, starts the duel and sets the result;
 * Win then throws cards and closes pages until the duel is gone. Begin has to come first, as Win
 * ends at once when there is no duel.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Desktop;
using Vesk.Duel;

namespace Vesk.Journeys;

/// <summary>Duels that are won, from the preparation to the way back.</summary>
public sealed class WonDuels : Journey
{
    protected override bool IsDeveloper => true;

    /// <summary>
    /// Looked up anew at each use, so it turns null once the duel has been left, which is what ends
    /// the loop in Win.
    /// </summary>
    static DuelSystem? Duel => Scenes.First<DuelSystem>();

    [Fact]
    public void Whoever_wins_has_a_new_teammate()
    {
        Play(async () =>
        {
            await Begin(SceneNames.DuelPreparing);
            await Win(skips: true);
            Assert.True(await Visitor.Waits(() => Scenes.IsLoaded(SceneNames.StadiumMenu) || Scenes.IsLoaded(SceneNames.FriendDetail)));
            await Visitor.Rests(1.5);
            Keep("Teammate");
        });
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void A_street_battle_is_won_in_three_matches()
    {
        Play(async () =>
        {
            await Begin(SceneNames.ChallengerBattleMenu);
            await Win(skips: false);
            Assert.True(await Visitor.Waits(() => Scenes.IsLoaded(SceneNames.Map)));
        });
        Assert.Empty(TakeErrors());
    }

    async Task Begin(string preparation)
    {
        await JoinIn();
        KilnSceneManager.Instance.LoadScene(preparation);
        await See("Choose items");
        await Press("Start duel");
        Assert.True(await Visitor.Waits(() => Duel != null), "No duel begins.");
        Duel!.Debug!.DuelResult = GAME_RESULT_STATUS.Win;
    }

    /// <summary>Throws whatever lies there, and reads and closes all that comes, until the duel is left.</summary>
    async Task Win(bool skips)
    {
        while (Duel is { } duel)
        {
            // A card goes before any button. The flag skips belongs to the prompt alone: "Tap to
            // continue" is touched either way.
            if (duel.Cards.IsPlaying && duel.Cards.Cards.FirstOrDefault() is { } card) await Throw(duel.Cards, card);
            else if (Visitor.CanPress("Continue")) await Press("Continue");
            else if (Visitor.CanPress("Tap to continue") || skips && duel.Tap.Prompt.ActiveSelf) await Visitor.Touches(new(270, 300));
            // The teammate's page ends the work even if a duel is still found, or the loop would
            // go on.
            if (Scenes.IsLoaded(SceneNames.FriendDetail)) return;
            await Visitor.Rests(1);
            Keep("Duel");
        }
    }

    async Task Throw(EnergyController cards, ThrowEnergy card)
    {
        var finger = new TestPointer();
        finger.Press(card);
        // Both waits also end when play stops, so the finger is lifted in any case.
        await Visitor.Waits(() => cards.IsAiming || !cards.IsPlaying);
        await Visitor.Waits(() => cards.Timing.IsInGreen || !cards.IsPlaying);
        finger.Release();
    }
}
