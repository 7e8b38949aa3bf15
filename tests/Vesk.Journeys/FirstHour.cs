using Kiln;
using Vesk.Tests.Duel;
using Vesk.Tests.Tutorial;
using Vesk.Tutorial;

namespace Vesk.Journeys;

/// <summary>A new player and the guide, from the first hello to the map.</summary>
public sealed class FirstHour : Journey
{
    readonly Newcomer player = new(Temper.Calm);

    protected override bool SkipsTutorial => false;

    static int Level => Scenes.First<ScriptPlayer>() is { Now: >= 0 } script ? script.Script.LevelAt(script.Now) : -1;

    static bool IsOnMap => Scenes.IsLoaded(SceneNames.MapUI);

    [Fact]
    public void A_new_player_becomes_somebody_wins_three_duels_and_finds_a_home()
    {
        Play(async () =>
        {
            await Arrive();
            await FollowGuide(() => IsOnMap);
            await ReadNotices();
            Keep("Map");
        });
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void Whoever_closes_the_game_goes_on_at_the_same_step()
    {
        Play(async () =>
        {
            await Arrive();
            await FollowGuide(() => Level == 1);
        });
        for (var level = 1; level < TutorialText.Levels; level++)
        {
            var reached = level;
            Play(async () =>
            {
                await Press("Tap to kick off");
                Assert.True(await Visitor.Waits(() => Level >= 0), "The guide has gone.");
                Assert.Equal(reached, Level);
                await Visitor.Rests(1.5);
                Keep($"Back at level {reached}");
                await FollowGuide(() => Level > reached || IsOnMap);
            });
        }
        Assert.Empty(TakeErrors());
    }

    async Task Arrive()
    {
        await Press("Tap to kick off");
        await See("Accept");
        await Press("Accept");
        await See("OK");
        await Press("OK");
        await See("Play on this computer");
        await Press("Play on this computer");
        Assert.True(await Visitor.Waits(() => Level == 0), "The guide never came.");
    }

    /// <summary>Does what the screen offers, and keeps a picture of all that the guide says.</summary>
    async Task FollowGuide(Func<bool> isThere)
    {
        var shown = -1;
        while (!isThere())
        {
            Assert.True(await Visitor.Waits(() =>
            {
                if (isThere() || shown != ShownRow()) return true;
                player.Act();
                return false;
            }), $"Nothing leads on from row {shown + 1}.");
            if ((shown = ShownRow()) >= 0) Keep($"Row {shown + 1}");
        }
    }

    static int ShownRow() => Scenes.First<ScriptPlayer>() is { } script && (script.Big.IsAtRest || script.Small.IsAtRest) ? script.Now : -1;
}
