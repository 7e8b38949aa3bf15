/*
 * Starts the program on a virtual screen, with its data in the test's folder, and judges it by its
 * exit code, pictures and log. Most tests let Run end by itself; the one about the server sends a
 * visitor through the screens, who closes the window when done. Two more hold that a data folder
 * which is in use or unusable stops the launch in its constructor.
 */
using Kiln;
using Vesk.Api;

namespace Vesk.Desktop.Tests;

/// <summary>The whole program, without a screen.</summary>
public class LaunchTests : FolderTest
{
    LaunchOptions Options => new() { DataFolder = PathOf("data"), IsVirtual = true, Tour = PathOf("tour") };

    [Fact]
    public void It_shows_its_first_screens_and_ends_cleanly()
    {
        // The launch is disposed before the log is read, so that its last line has been written.
        using (var launch = new Launch(Options)) Assert.Equal(0, launch.Run());
        Assert.NotEmpty(Directory.GetFiles(PathOf("tour"), "*.png"));
        // Compares texts, so that a failure shows the warnings themselves.
        Assert.Empty(Lines.Where(line => line.Kind >= LogKind.Warning).Select(line => line.Text));
        var log = File.ReadAllText(Directory.GetFiles(PathOf("data/logs")).Single());
        Assert.Contains("The program ends.", log);
    }

    [Fact]
    public void A_scene_that_stands_for_itself_has_its_picture_taken()
    {
        Scenes.Learn(new GreenScene());
        // No scene is called Nothing, which makes the exit code 1, yet the picture of Green must
        // still be taken.
        var options = Options with { Tour = null, ScreenshotFolder = PathOf("shots"), Size = new(270, 480), Scenes = ["Green", "Nothing"] };
        using (var launch = new Launch(options)) Assert.Equal(1, launch.Run());
        var picture = PictureFiles.Read(File.ReadAllBytes(Directory.GetFiles(PathOf("shots")).Single()))!;
        Assert.Equal([0, 255, 0, 255], picture.ToPixels(1, 1));
    }

    [Fact]
    public void A_scene_that_cannot_be_built_is_a_failure()
    {
        Scenes.Learn(new BrokenScene());
        using var launch = new Launch(Options with { Tour = null, ScreenshotFolder = PathOf("shots"), Scenes = ["Broken"] });
        Assert.Equal(1, launch.Run());
    }

    /// <summary>Its folder can't be made at first, as on a full disk.</summary>
    [Fact]
    public void A_server_that_could_not_start_is_tried_again_with_each_tap()
    {
        var obstacle = Path.Combine(Directory.CreateDirectory(PathOf("data")).FullName, "server");
        // A file stands where the server's folder belongs, so the folder can't be made until the
        // file is deleted.
        File.WriteAllText(obstacle, "");
        using var launch = new Launch(Options with { Tour = null });
        var visitor = new Visitor(launch.Host);
        var hasStarted = false;
        visitor.Go(async () =>
        {
            // Fails twice on purpose: the second tap must try again and lead back to the same
            // message, before the obstacle goes.
            foreach (var step in new[] { "Tap to kick off", "Accept", "OK", "Back to the title", "Tap to kick off" }) await visitor.Presses(step);
            await visitor.Sees("Back to the title");
            File.Delete(obstacle);
            foreach (var step in new[] { "Back to the title", "Tap to kick off" }) await visitor.Presses(step);
            // Closes the window whether the visit went well or not; otherwise Run below would
            // never return after a failed step, and the test would hang.
            hasStarted = await visitor.Waits(() => ZRConnectionManager.Instance?.IsSNSAuthWaiting == true);
        }).Over.ContinueWith(_ => launch.Window.Close(), TaskScheduler.Default);
        launch.Window.Run();
        Assert.True(hasStarted);
    }

    [Fact]
    public void Two_games_do_not_share_a_data_folder()
    {
        // Holds the file without sharing, as a running game would, until the test ends.
        using var holder = File.Open(Path.Combine(Directory.CreateDirectory(PathOf("data")).FullName, "running"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        Assert.Throws<LaunchException>(() => new Launch(Options));
    }

    [Fact]
    public void A_data_folder_that_cannot_be_used_is_told_and_not_taken_for_a_running_game()
    {
        // A file in place of the data folder. The message must speak of saving, so that nobody
        // looks for a second game.
        File.WriteAllText(PathOf("data"), "");
        Assert.Contains("can't save", Assert.Throws<LaunchException>(() => new Launch(Options)).Message);
    }

    sealed class BrokenScene : Showcase
    {
        public override string Name => "Broken";

        public override void Build(Scene scene) => throw new InvalidOperationException("Something is missing.");
    }

    sealed class GreenScene : Showcase
    {
        public override string Name => "Green";
        public override double Seconds => 0.1;

        public override void Build(Scene scene)
        {
            var ground = Actor.WithRect("Ground", rect => rect.Fill());
            // Plain green over the whole canvas, so the pixel the test reads is pure green.
            ground.Add(new Image { IsPlain = true, Color = new(0, 1, 0) });
            var canvas = Actor.WithRect("Canvas").With(ground);
            canvas.Add(new Canvas { FillsScreen = true });
            scene.Add(canvas);
        }
    }
}
