/*
 * Stages one page of an arena without the game's own controller. Build puts the cameras, a still
 * empty ArenaView and a player into the scene synchronously; the nested Builder then fills the
 * view and dresses the player in a task of its own. Both work on the same ArenaView, which IsReady
 * watches to tell when there is something to see. The sealed classes at the end differ only in the
 * values they pass on.
 */
using Vesk.Content.Arena;
using Vesk.Content.People;

namespace Vesk.Stadium;

/// <summary>The inside of a stadium as a visitor sees it, without the game around it.</summary>
public abstract class ArenaScene(string name, string level, string area, TimeOfDay time, ArenaPage page) : Showcase
{
    ArenaView? arena;

    public override string Name => name;

    /// <summary>
    /// The pattern also fails on null, so this is false before Build and until the clubhouse has at
    /// least one child, whichever page is shown.
    /// </summary>
    public override bool IsReady => arena is { Clubhouse.Children.Count: > 0 };

    public override void Build(Scene scene)
    {
        GameContent.Open();
        var cameras = VisitCameras.Build();
        cameras.Stand(page);
        scene.Add(cameras.Actor);
        arena = scene.Add(new Actor("Arena") { Layer = Layers.Arena }).Add(new ArenaView());
        var player = SoccerPlayer.Create(hasShadow: false);
        player.Transform.Rotation = Angles.ToRotation(new(0, 180, 0));
        scene.Add(player.Actor);
        scene.Add(new Actor("Builder")).Add(new Builder { Arena = arena, Camera = cameras.StadiumCamera, Player = player, Form = (level, area, time), Page = page });
    }

    sealed class Builder : Component
    {
        public required ArenaView Arena { get; init; }
        public required Camera Camera { get; init; }
        public required SoccerPlayer Player { get; init; }
        public required (string Level, string Area, TimeOfDay Time) Form { get; init; }
        public required ArenaPage Page { get; init; }

        protected override void Start() => Run(async () =>
        {
            // Has to finish first: the lines below use Training, Clubhouse and PeopleTint of the
            // built arena.
            await Own(Arena.Build(Camera, Form.Level, Form.Area, Form.Time));
            // With ArenaPage.Stadium both comparisons are false, so training ground and clubhouse
            // are both hidden.
            Arena.Training!.ActiveSelf = Page == ArenaPage.Training;
            Arena.Clubhouse!.ActiveSelf = Page == ArenaPage.Clubhouse;
            await Own(Player.Setup2((AvatarValue?)null, POSITION_ID.ST, AnimatorMove.RootMotion.Ignore, MotionMode.AnimatorController, autoPoseChange: false));
            // Comes after the awaited Setup2, so renderers present by then are tinted, including
            // those of inactive parts.
            foreach (var renderer in Player.Actor.AllInChildren<Renderer>(alsoInactive: true)) renderer.Tint = Arena.PeopleTint;
            ArenaView.AddShadow(Player.Actor);
        });
    }
}

public sealed class ArenaByDayScene() : ArenaScene("ArenaByDay", "Lv3", "Europe", TimeOfDay.Day, ArenaPage.Stadium);

public sealed class ArenaAtDuskScene() : ArenaScene("ArenaAtDusk", "Lv2", "Asia", TimeOfDay.Evening, ArenaPage.Stadium);

public sealed class ArenaByNightScene() : ArenaScene("ArenaByNight", "Lv6", "Africa", TimeOfDay.Night, ArenaPage.Stadium);

public sealed class ArenaTrainingScene() : ArenaScene("ArenaTraining", "Lv4", "SouthAmerica", TimeOfDay.Day, ArenaPage.Training);

public sealed class ArenaClubhouseScene() : ArenaScene("ArenaClubhouse", "Lv4", "SouthAmerica", TimeOfDay.Day, ArenaPage.Clubhouse);
