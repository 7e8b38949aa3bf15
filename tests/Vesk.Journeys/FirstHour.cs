/*
 * Two journeys lead a new player through the tutorial. The first goes to the map in one run. The
 * second ends the program at each new level and calls Play again with the same Folder, so the
 * level can only come from what was stored there.
 */
using Vesk.Tutorial;

namespace Vesk.Journeys;

/// <summary>A new player and the guide, from the first hello to the map.</summary>
public sealed class FirstHour : Journey
{
    protected override bool SkipsTutorial => false;

    [Fact]
    public void A_new_player_becomes_somebody_wins_three_duels_and_finds_a_home()
    {
        Play(async () =>
        {
            await MeetGuide();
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
            await MeetGuide();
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
                // Level is -1 once the guide is gone, so a pass that ends on the map needs
                // IsOnMap.
                await FollowGuide(() => Level > reached || IsOnMap);
            });
        }
        Assert.Empty(TakeErrors());
    }
}
