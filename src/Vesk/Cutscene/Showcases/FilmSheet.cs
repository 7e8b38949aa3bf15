using System.Numerics;
using Vesk.Content.People;
using Vesk.Town;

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
        GameContent.Open();
        var page = Ui.Canvas("Strips", CanvasOrder.FrontUi, fillsScreen: true);
        Ui.Picture(Draw.Flat(Palette.Ink950)).On(page.Actor).At(0, 0, 1080, 1920);
        scene.Add(page.Actor);

        var stage = scene.Add(Assets.Load<Mold>("BattleField/BF_Day")!.Instantiate(null));
        foreach (var side in (ReadOnlySpan<string>)["GoalLeft", "GoalRight"]) Assets.Load<Mold>("SoccerGoalModel/Goal_Day")!.Instantiate(stage.Find(side)).Name = "Goal";
        var camera = scene.Add(new Actor("Eye")).Add(new Camera { Enabled = false, Aspect = (float)Width / Height });
        stage.Get<SoccerStage>()!.Show(camera);
        var demos = scene.Add(new Actor("Demos")).Add(new DemoManager());
        var ball = scene.Add(Assets.Load<Mold>("SoccerBallModel/ZantorBall")!.Instantiate(null)).Get<SoccerBall>()!;
        SoccerPlayer[] people = [.. Enumerable.Range(0, 4).Select(i => SoccerPlayer.Create($"Player{i}", Detail.Middle))];
        foreach (var player in people) scene.Add(player.Actor);
        strips = scene.Add(new Actor("Strips")).Add(new FilmStrips
        {
            Demos = demos, Camera = camera, People = people, Ball = ball, Goals = [stage.Find("GoalLeft/Goal")!.Get<SoccerGoal>()!, stage.Find("GoalRight/Goal")!.Get<SoccerGoal>()!],
            Strips = [.. keys.Select((key, row) => (key, Strip(page.Actor, key, row * (Height + Line))))]
        });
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

    /// <summary>Two who meet in a duel, in clothes that can be told apart.</summary>
    internal static AvatarValue LookOf(int player)
    {
        var cards = GameData.Installed.Read<MD_PlayerMaster[]>("master/player.json");
        return cards[player switch { 0 => 4, 1 => 40, 2 => 70, _ => 100 }].Avatar!;
    }
}

/// <summary>Plays one scene after another and takes pictures at equal distances of time.</summary>
sealed class FilmStrips : Component
{
    public required DemoManager Demos { get; init; }
    public required Camera Camera { get; init; }
    public required SoccerPlayer[] People { get; init; }
    public required SoccerBall Ball { get; init; }
    public required SoccerGoal[] Goals { get; init; }
    public required (string Key, RenderTexture[] Pictures)[] Strips { get; init; }

    public bool IsOver { get; private set; }

    protected override void Start()
    {
        Demos.SetCamera(Camera);
        Run(Play);
    }

    async Task Play()
    {
        await Own(Task.WhenAll(People.Select((player, i) => player.Setup2(FilmSheet.LookOf(i), POSITION_ID.CF, AnimatorMove.RootMotion.Ignore, MotionMode.AnimationPlayable, autoPoseChange: false))));
        await Own(Demos.Load([.. Strips.Select(strip => strip.Key), "DemoCameraOff"]));
        foreach (var (key, pictures) in Strips) await Take(key, pictures);
        IsOver = true;
    }

    async Task Take(string key, RenderTexture[] pictures)
    {
        var script = Content.Cutscenes.CutsceneBook.Find(key)!;
        if (script.Shots.Count == 0) Demos.Play(DemoManager.CameraDemoChannel, new("DemoCameraOff") { offenseMember = [People[0]] }).Forget();
        var playing = Demos.Play(DemoManager.MainDemoChannel, Lend(key, script));
        foreach (var person in People) person.Actor.ActiveSelf = person.Actor.Parent != null;
        for (var i = 0; i < pictures.Length; i++)
        {
            var at = script.Start + (script.Length - script.Start) * (i + 0.25) / pictures.Length;
            await Until(() => playing.IsCompleted || Demos.TimeOf(DemoManager.MainDemoChannel) >= at);
            Camera.Target = pictures[i];
            Camera.Render();
        }
        Demos.Stop();
    }

    PlayInfo Lend(string key, Content.Cutscenes.SceneScript script)
    {
        // Shots and joy happen somewhere before the goal.
        var isBeforeGoal = script.Defence.Count == 0 && script.Offence.Count == 1 && script.Ball != null || key.StartsWith("DemoCelebration", StringComparison.Ordinal);
        return new(key)
        {
            offenseMember = script.Offence.Count > 1 ? [People[0], People[2], People[3]] : [People[0]], defenseMember = [People[1]], ball = Ball, offGoal = Goals[0], defGoal = Goals[1],
            pivotPosition = isBeforeGoal ? new Vector3(0, 0, 10) : default
        };
    }
}
