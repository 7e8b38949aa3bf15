using Vesk.Content.Cutscenes;
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>Cut-scenes as strips of eight pictures, to be read without a word.</summary>
public abstract class FilmSheet(string name, params string[] keys) : Showcase
{
    const int Pictures = 8, Width = 132, Height = 235, Line = 30;

    FilmStrips? strips;

    public sealed override string Name => name;

    public sealed override double Seconds => 0.1;

    public sealed override bool IsReady => strips is { IsOver: true };

    public sealed override void Build(Scene scene)
    {
        var stage = FilmStage.Build(scene);
        (stage.Camera.Enabled, stage.Camera.Aspect) = (false, (float)Width / Height);
        var page = Ui.Canvas("Strips", CanvasOrder.FrontUi, fillsScreen: true);
        Ui.Picture(Draw.Flat(Palette.Ink950)).On(page.Actor).Fill();
        scene.Add(page.Actor);
        strips = stage.Actor.Add(new FilmStrips { Stage = stage, Strips = [.. keys.Select((key, row) => (key, Strip(page.Actor, key, row * (Height + Line))))] });
    }

    static RenderTexture[] Strip(Actor page, string key, float y)
    {
        Ui.Text(TextStyles.Caption, key, Palette.TextOnDark).On(page).At(6, y, 900, Line);
        var textures = new RenderTexture[Pictures];
        for (var i = 0; i < Pictures; i++)
        {
            textures[i] = new(Width * 2, Height * 2);
            Actor.WithRect("Picture").Add(new RawImage { Texture = textures[i] }).On(page).At(i * (Width + 3) + 2, y + Line, Width, Height);
        }
        return textures;
    }
}

/// <summary>Plays one scene after another and takes pictures at equal distances of time.</summary>
sealed class FilmStrips : Component
{
    public required FilmStage Stage { get; init; }
    public required (string Key, RenderTexture[] Pictures)[] Strips { get; init; }

    public bool IsOver { get; private set; }

    protected override void Start() => Run(Play);

    async Task Play()
    {
        await Own(Stage.Prepare([.. Strips.Select(strip => strip.Key), "DemoCameraOff"]));
        foreach (var (key, pictures) in Strips) await Take(key, pictures);
        IsOver = true;
    }

    async Task Take(string key, RenderTexture[] pictures)
    {
        var (demos, script) = (Stage.Demos, CutsceneBook.Find(key)!);
        if (script.Shots.Count == 0) demos.Play(DemoManager.CameraDemoChannel, Stage.Cast.View()).Forget();
        var playing = demos.Play(DemoManager.MainDemoChannel, Lend(key, script));
        for (var i = 0; i < pictures.Length; i++)
        {
            var at = script.Start + (script.Length - script.Start) * (i + 0.25) / pictures.Length;
            await Until(() => playing.IsCompleted || demos.TimeOf(DemoManager.MainDemoChannel) >= at);
            Stage.Camera.Target = pictures[i];
            Stage.Camera.Render();
        }
        demos.Stop();
    }

    PlayInfo Lend(string key, SceneScript script)
    {
        SoccerPlayer[] people = Stage.People;
        var info = Stage.Cast.Together(key) with { offGoal = Stage.Goals[0], defGoal = Stage.Goals[1] };
        if (script.Offence.Count > 1) info = info with { offenseMember = [people[0], people[2], people[3]] };
        // Shots and joy happen somewhere before the goal.
        var isBeforeGoal = script is { Defence.Count: 0, Offence.Count: 1, Ball: not null } || key.StartsWith("DemoCelebration", StringComparison.Ordinal);
        return isBeforeGoal ? info with { pivotPosition = new(0, 0, 10) } : info;
    }
}
