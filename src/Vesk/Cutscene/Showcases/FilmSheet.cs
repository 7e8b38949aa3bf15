/*
 * Fills a sheet with pictures of the given scenes by playing them. FilmSheet lays out the strips,
 * chooses the moments and gives each picture its own render texture. FilmStrips then prepares the
 * scenes, plays them one after another and renders the stage's camera into those textures as the
 * moments are reached. IsOver is set after the last strip, and only then is the showcase ready.
 */
using System.Globalization;
using Vesk.Content.Cutscenes;
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>Shows cut-scenes as strips of eight pictures, which must be clear without words. "…#1" starts with another opening shot.</summary>
public class FilmSheet(string name, params string[] keys) : Showcase
{
    const int Pictures = 8, Width = 132, Height = 235, Line = 30;

    FilmStrips? strips;

    public sealed override string Name => name;

    public IReadOnlyList<string> Keys => keys;

    public sealed override double Seconds => 0.1;

    public sealed override bool IsReady => strips is { IsOver: true };

    /// <summary>How many strips each scene gets, for a closer look.</summary>
    public int Lines { get; init; } = 1;

    public sealed override void Build(Scene scene)
    {
        var stage = FilmStage.Build(scene);
        (stage.Camera.Enabled, stage.Camera.Aspect) = (false, (float)Width / Height);
        var page = Ui.Canvas("Strips", CanvasOrder.FrontUi, fillsScreen: true);
        Ui.Picture(Draw.Flat(Palette.Ink950)).On(page.Actor).Fill();
        scene.Add(page.Actor);
        // Each key takes up as many rows as Lines says: with 2, the second key starts at row 2.
        strips = stage.Actor.Add(new FilmStrips { Stage = stage, Strips = [.. keys.Select((key, row) => (key, Strip(page.Actor, key, row * Lines)))] });
    }

    FilmPicture[] Strip(Actor page, string key, int row)
    {
        Ui.Text(TextStyles.Caption, key, Palette.TextOnDark).On(page).At(6, row * (Height + Line), 900, Line);
        // The part after "#" is cut off for the lookup, which must find a script. Pictures wrap
        // after eight: index 9 goes to column 1 of the strip's second row.
        return [.. Moments(CutsceneBook.Find(key.Split('#')[0])!, Pictures * Lines).Select((moment, i) => Picture(page, moment, i % Pictures * (Width + 3) + 2, (row + i / Pictures) * (Height + Line) + Line))];
    }

    /// <summary>Evenly spaced in screen time, so slow motion gets more pictures.</summary>
    static IEnumerable<double> Moments(SceneScript script, int count)
    {
        const double step = 0.005;
        var times = new List<double>();
        for (var time = script.Start; time < script.Length; time += step)
        {
            var speed = script.Speeds.FirstOrDefault(slow => slow.From <= time && time < slow.To) is { Value: > 0 } slow ? slow.Value : 1;
            // Slow times are entered more often: twice at normal speed, eight times at a speed of
            // 0.25.
            for (var i = 0; i < Math.Round(2 / speed); i++) times.Add(time);
        }
        // Picks the entry a quarter of the way into each of count equal parts: of 800 entries for
        // 8 pictures, those at 25, 125 and so on up to 725. The list must not be empty, so a
        // script's Start has to lie before its Length.
        return Enumerable.Range(0, count).Select(i => times[(int)(times.Count * (i + 0.25) / count)]);
    }

    static FilmPicture Picture(Actor page, double moment, float x, float y)
    {
        // Rendered at 264 by 470 and shown at half that size.
        var texture = new RenderTexture(Width * 2, Height * 2);
        Actor.WithRect("Picture").Add(new RawImage { Texture = texture }).On(page).At(x, y, Width, Height);
        Ui.Picture(Draw.Flat(Palette.Ink950)).On(page).At(x, y, 42, 20);
        Ui.Text(TextStyles.Caption with { Size = 20 }, moment.ToString("0.00", CultureInfo.InvariantCulture), Palette.TextOnDark).On(page).At(x + 2, y, 42, 20);
        return new(moment, texture);
    }
}

/// <param name="Moment">In the scene's own seconds.</param>
sealed record FilmPicture(double Moment, RenderTexture Texture);

/// <summary>Plays one scene after another and takes their pictures.</summary>
sealed class FilmStrips : Component
{
    public required FilmStage Stage { get; init; }
    public required (string Key, FilmPicture[] Pictures)[] Strips { get; init; }

    public bool IsOver { get; private set; }

    protected override void Start() => Run(Play);

    async Task Play()
    {
        // The three fixed keys are for the scenes that Take plays beside the one being filmed.
        await Own(Stage.Prepare([.. Strips.Select(strip => strip.Key.Split('#')[0]), "DemoCameraOff", "DemoCameraDef", "DemoFace_Keep"]));
        foreach (var (key, pictures) in Strips) await Take(key.Split('#'), pictures);
        IsOver = true;
    }

    /// <summary>
    /// Plays one scene and takes its pictures in order of time. A camera view runs on the camera
    /// channel with a face scene beside it; other scenes run on the main channel and get a camera
    /// view only if they have no shots of their own.
    /// </summary>
    async Task Take(string[] name, FilmPicture[] pictures)
    {
        var key = name[0];
        var (demos, script) = (Stage.Demos, CutsceneBook.Find(key)!);
        // A view needs the two footballers, and they need a view.
        var isView = script is { Offence.Count: 0, Keeper: null } && key.StartsWith("DemoCamera", StringComparison.Ordinal);
        var (cast, channel) = (Stage.Cast with { IsUserAttacking = key != "DemoCameraDef" }, isView ? DemoManager.CameraDemoChannel : DemoManager.MainDemoChannel);
        if (!isView && script.Shots.Count == 0) demos.Play(DemoManager.CameraDemoChannel, cast.View()).Forget();
        var playing = demos.Play(channel, isView ? cast.View() : Lend(key, script) with { opening = name.Length > 1 ? int.Parse(name[1], CultureInfo.InvariantCulture) : 0 });
        foreach (var picture in pictures)
        {
            // The face scene can end before the view does, so it is started again when the main
            // channel is found empty.
            if (isView && demos.KeyOf(DemoManager.MainDemoChannel) == null) demos.Play(DemoManager.MainDemoChannel, cast.Face(new("DemoFace_Keep", 0, 3))).Forget();
            // Also goes on when the scene has ended, or a moment that the clock never reaches
            // would hold up the whole sheet.
            await Until(() => playing.IsCompleted || demos.TimeOf(channel) >= picture.Moment);
            // Build switched the camera off, so each picture needs its own Render, with its
            // texture set first.
            Stage.Camera.Target = picture.Texture;
            Stage.Camera.Render();
        }
        demos.Stop();
    }

    PlayInfo Lend(string key, SceneScript script)
    {
        SoccerPlayer[] people = Stage.People;
        var info = Stage.Cast.Together(key) with { offGoal = Stage.Goals[0], defGoal = Stage.Goals[1] };
        if (script.Offence.Count > 1) info = info with { offenseMember = [people[0], people[2], people[3]] };
        // Step makes a complete request of its own, so the goals and attackers chosen above are
        // not used for keepers' skills.
        if (key.StartsWith("DemoSkill_Keeper", StringComparison.Ordinal)) return Stage.Cast.Step(new(key, DemoPlace.InOwnGoal, 1));
        // Shots and celebrations take place in front of the goal.
        var isBeforeGoal = script is { Defence.Count: 0, Offence.Count: 1, Ball: not null } || key.StartsWith("DemoCelebration", StringComparison.Ordinal);
        return isBeforeGoal ? info with { pivotPosition = new(0, 0, 10) } : info;
    }
}
