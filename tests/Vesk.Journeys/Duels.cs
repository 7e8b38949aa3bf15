/*
 * Plays the start of a duel, and the two scenes where throwing is learnt, and keeps pictures of
 * the stages on the way. The tests wait for a state of the game, such as an open panel or playable
 * cards, and then let Watch rest a moment and keep a picture, so the pictures follow the game and
 * not a fixed timetable. Throw is shared by both tests and needs cards that are already playing.
 */
using Kiln;
using Vesk.Duel;

namespace Vesk.Journeys;

/// <summary>A duel as it looks: everything is watched, and a card is held and let go in the green.</summary>
public sealed class Duels : Journey
{
    protected override bool IsDeveloper => true;

    [Fact]
    public void Somebody_at_the_home_stadium_is_played()
    {
        Play(async () =>
        {
            await JoinIn();
            KilnSceneManager.Instance.LoadScene(SceneNames.Duel);
            // The prompt to tap shows that the stage stands, and the mode that DuelInformation
            // describes a single duel.
            Assert.True(await Visitor.Waits(() => Scenes.First<ScreenTap>() is { Prompt.ActiveSelf: true } && WorldManager.DuelInformation.Mode == DuelMode.Single));
            await Watch("Stage", 2);
            var system = Scenes.First<DuelSystem>()!;
            Assert.True(await Visitor.Waits(() => Scenes.First<DuelUI>()!.Enemy.Name.Text.Length > 0));
            await Watch("Entry", 1.5);
            Assert.True(await Visitor.Waits(() => system.Comparison.Panel.IsOpen()));
            await Watch("Comparison", 1.2);
            Assert.True(await Visitor.Waits(() => system.Cards.IsPlaying));
            await Watch("Cards", 1.6);
            await Throw(system.Cards);
            Assert.True(await Visitor.Waits(() => !system.Table.ActiveSelf));
            // Eight pictures, 1.4 seconds apart, cover about 11 seconds of the film that follows
            // the throw.
            for (var i = 0; i < 8; i++) await Watch("Film", 1.4);
        });
        Assert.Empty(TakeErrors());
    }

    [Theory]
    [InlineData(SceneNames.DuelTraining), InlineData(SceneNames.DuelTutorial)]
    public void One_learns_to_throw(string scene)
    {
        Play(async () =>
        {
            await JoinIn();
            KilnSceneManager.Instance.LoadScene(scene);
            Assert.True(await Visitor.Waits(() => Scenes.First<ScreenTap>() is { Prompt.ActiveSelf: true }));
            for (var i = 0; i < 4; i++) await Watch("Entry", 1.5);
            // Taken from the scene itself and not through a DuelSystem, so the same steps serve
            // both scenes.
            var cards = Scenes.First<EnergyController>()!;
            Assert.True(await Visitor.Waits(() => cards.IsPlaying));
            await Watch("Cards", 1);
            await Throw(cards);
            for (var i = 0; i < 8; i++) await Watch("After", 1.4);
        });
        Assert.Empty(TakeErrors());
    }

    /// <summary>
    /// Holds the first card, waits until it is being aimed and then until the timing is in the
    /// green, and lets go there. The picture is kept before the release, so that it shows the
    /// moment that counts.
    /// </summary>
    async Task Throw(EnergyController cards)
    {
        var card = cards.Cards.First();
        var finger = new TestPointer();
        finger.Press(card);
        await Watch("Hold", 0.6);
        await Visitor.Waits(() => cards.IsAiming);
        await Watch("Aim", 0.4);
        await Visitor.Waits(() => cards.Timing.IsInGreen);
        Keep("Green");
        finger.Release();
        await Watch("Thrown", 0.3);
        await Watch("Flying", 0.3);
    }

    async Task Watch(string name, double seconds)
    {
        await Visitor.Rests(seconds);
        Keep(name);
    }
}
