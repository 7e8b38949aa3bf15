using Kiln;
using Vesk.Duel;
using Vesk.Tutorial;

namespace Vesk.Journeys;

/// <summary>A new player follows the guide from the first hello to the map.</summary>
public sealed class FirstHour : Journey
{
    protected override bool SkipsTutorial => false;

    [Fact]
    public void A_new_player_becomes_somebody_and_finds_a_home()
    {
        Play(async () =>
        {
            await Press("Tap to kick off");
            await See("Accept");
            await Press("Accept");
            await See("OK");
            await Press("OK");
            await See("Play on this computer");
            await Press("Play on this computer");
            Assert.True(await Visitor.Waits(() => Scenes.First<ScriptPlayer>() is { Big.IsAtRest: true }), "The guide never came.");
            for (var i = 0; i < 60; i++)
            {
                await Visitor.Rests(1);
                Keep("Look");
                await Visitor.Touches(Screen.Size / 2);
            }
        });
        Assert.Empty(TakeErrors());
    }
}
