/*
 * Checks that the toggles of the option scene outlast a restart: each round clicks one, boots the
 * game again and compares them all with their first state, while the first two must also agree
 * with the mute flags of the sound sources.
 */
using Kiln;
using Vesk.Profile;

namespace Vesk.Tests.Profile;

public sealed class OptionTests : GameTest
{
    [Fact]
    public void Each_switch_is_as_it_was_left_when_the_game_begins_anew()
    {
        Boot();
        var before = Open().Select(toggle => toggle.Value).ToArray();
        Assert.Equal(5, before.Length);
        for (var i = 0; i < before.Length; i++)
        {
            Click(Open()[i]);
            Assert.Equal(Open().Take(2).Select(toggle => toggle.Value), Heard);
            Boot();
            // Toggles up to the current one are inverted and later ones untouched: with i = 1,
            // places 0 and 1 differ from before, 2 to 4 don't.
            Assert.Equal(before.Select((isOn, place) => isOn != place <= i), Open().Select(toggle => toggle.Value));
            Assert.Equal(Open().Take(2).Select(toggle => toggle.Value), Heard);
        }
        Assert.Empty(Errors);
    }

    /// <summary>Music and effects.</summary>
    static IEnumerable<bool> Heard => new[] { SoundManager.Instance!.SourceBgmList, SoundManager.Instance.SourceSeList }.Select(sources => !sources.Any(source => source.Mute));

    Toggle[] Open()
    {
        if (!Scenes.IsLoaded(SceneNames.Option)) KilnSceneManager.Instance.LoadScene(SceneNames.Option);
        StepUntil(() => Scenes.First<OptionSwitches>() != null);
        Step(60);
        return [.. Scenes.First<OptionSwitches>()!.Actor.AllInChildren<Toggle>()];
    }
}
