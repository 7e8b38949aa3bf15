/*
 * Walks the game to chosen screens and saves pictures of them for somebody to look at. Go starts a
 * virtual game, sets V and launch, and drives the given walk frame by frame, so the helpers that
 * use V work only inside it. Join gets past the start and the notices, Open goes to a scene, and
 * Shot writes a picture to the folder named by the OUT variable.
 */
#pragma warning disable
using Kiln;
using Vesk.Api;
using Vesk.Desktop;
using Vesk.Team;

namespace Vesk.Journeys;

public sealed class ScratchLists : Journey
{
    protected override bool IsDeveloper => true;
    static ZRConnectionManager Server => ZRConnectionManager.Instance!;
    static string Out => Directory.CreateDirectory("/tmp/l/" + (Environment.GetEnvironmentVariable("OUT") ?? "out")).FullName;
    Visitor V = null!;
    Launch launch = null!;

    void Go(Func<Task> way)
    {
        // Width, then height: "540x960" becomes 540 and 960. Anything but whole numbers around the
        // x makes the parsing throw.
        var size = (Environment.GetEnvironmentVariable("SIZE") ?? "540x960").Split('x').Select(int.Parse).ToArray();
        using var l = launch = new Launch(new() { DataFolder = Path.Combine(Folder, "data"), IsVirtual = true, IsDeveloper = true, SkipsTutorial = true, Size = new(size[0], size[1]) });
        V = new(l.Host);
        Exception? problem = null;
        // The exception is kept instead of thrown, so the loop below ends normally and a picture
        // of the problem can be taken while the game still runs.
        var walk = V.Go(async () => { try { await way(); } catch (Exception e) { problem = e; } });
        // Frames 0, 6, 12 and so on go through the window, the five between them are stepped
        // without drawing.
        for (var frame = 0; !walk.IsOver; frame++) { if (frame % 6 == 0) l.Window.RunFrame(); else l.Host.Step(draws: false); }
        if (problem != null) Shot("zz-problem");
        Assert.True(problem == null, problem?.ToString());
        // These are printed and don't fail the test.
        foreach (var e in TakeErrors()) Console.WriteLine("ERROR " + e);
    }

    void Shot(string name) => V.SaveScreen(Path.Combine(Out, name + ".png"));

    async Task Tap(string text) => Assert.True(await V.Presses(text), text);
    async Task TapIcon(string icon) => Assert.True(await V.PressesIcon(icon), icon);

    async Task Join()
    {
        await Tap("Tap to kick off");
        await Tap("Accept");
        await Tap("OK");
        await Tap("Play on this computer");
        Assert.True(await V.Sees("Menu"));
        await V.Waits(() => Scenes.IsLoaded(SceneNames.Notices));
        // Notices can follow one another, so both buttons are tried until the scene is gone.
        while (Scenes.IsLoaded(SceneNames.Notices))
        {
            foreach (var t in new[] { "Continue", "Close" }) if (Visitor.CanPress(t)) await V.Presses(t);
            await V.Rests(0.3);
        }
    }

    async Task Open(string scene, object? about = null)
    {
        Doors.Open(scene, about: about);
        await V.Waits(() => Scenes.IsLoaded(scene));
        await V.Rests(1.5);
    }

    static async Task Win(int cards, int step = 1)
    {
        var user = Server.GetUserKey();
        var all = MasterDataManager.Instance!.PlayerMasterList;
        // The remainder keeps the index inside the list: with 10 players and step 3 it takes 0, 3,
        // 6, 9, 2. A step that shares a divisor with the count repeats itself: step 5 gives 0, 5,
        // 0.
        for (var i = 0; i < cards; i++) await Server.TestAddFriendPlayer(user, all[i * step % all.Count].MasterId);
    }

    [Fact]
    public void OneCard() => Go(async () =>
    {
        await Join();
        await Open(SceneNames.MyFriends);
        await Tap("Henrik Stålgren");
        await V.Rests(1.5);
        Shot("one");
        await V.Rests(0.5);
        await TapIcon("close");
        await V.Rests(1);
        await TapIcon("close");
        await V.Rests(1);
        await Open(SceneNames.MyTeamEdit);
        await Tap("Street team");
        await V.Rests(1.5);
        Shot("street");
        await Tap("Zeca Palmital");
        await V.Rests(1.5);
        Shot("one-team");
    });
}
