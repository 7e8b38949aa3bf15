using Kiln;
using Vesk.Tests.Duel;
using Vesk.Tests.Tutorial;
using Vesk.Tutorial;

namespace Vesk.Journeys;

/// <content>The first half hour of a new player, with the guide.</content>
public abstract partial class Journey
{
    readonly Newcomer newcomer = new(Temper.Calm);

    protected static bool IsOnMap => Scenes.IsLoaded(SceneNames.MapUI);

    /// <summary>How far the guide has come; -1 without him.</summary>
    protected static int Level => Scenes.First<ScriptPlayer>() is { Now: >= 0 } script ? script.Script.LevelAt(script.Now) : -1;

    static int ShownRow => Scenes.First<ScriptPlayer>() is { } script && (script.Big.IsAtRest || script.Small.IsAtRest) ? script.Now : -1;

    protected async Task MeetGuide()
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
    protected async Task FollowGuide(Func<bool> isThere)
    {
        var shown = -1;
        while (!isThere())
        {
            Assert.True(await Visitor.Waits(() =>
            {
                if (isThere() || shown != ShownRow) return true;
                newcomer.Act();
                return false;
            }), $"Nothing leads on from row {shown + 1}.");
            if ((shown = ShownRow) >= 0) Keep($"Row {shown + 1}");
        }
    }
}
