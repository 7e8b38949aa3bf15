/*
 * Adds the tracks for visual effects to the timeline that Build puts together. AddDressing turns
 * the script's cues into clips and binds each track to the camera, goal, player or object it acts
 * on. Tints and ghosts are grouped by person first, so that each person gets one track of each
 * kind. It runs after the bodies, ball and cameras have been added.
 */
using Vesk.Content.Cutscenes;
using Vesk.Effects;

namespace Vesk.Cutscene;

/// <content>Effects that give moves their impact: on camera, goal, grass and air.</content>
sealed partial class TemplateBuilder
{
    void AddDressing()
    {
        // Without a live camera only these three tracks are left out; the rest doesn't depend on
        // it.
        if (manager.DemoCamera.Live() is { } camera)
        {
            Add(new Track("Blur", [.. Script.Blurs.Select(blur => At(blur, new Blur(blur.Value, blur.Length)))]), camera.Get<RadialBlur>());
            Add(new Track("Inversion", [.. Script.Inversions.Select(inversion => At(inversion, new Switch()))]), camera.Get<ColorInversion>());
            // Endless scenes run behind text, so they have to be cheap.
            var focuses = Script.IsEndless && Screen.IsSoftware ? [] : Script.Focuses;
            Add(new Track("DepthOfField", [.. focuses.Select(focus => new Clip(focus.From, focus.Length, new DepthOfField(NodeOf(focus.Who), focus.Range)))]), camera.Get<DepthOfFieldEffect>());
        }
        Add(new Track("BackGroundEffect", [.. Script.Lines.Select(lines => new Clip(lines.From, lines.Length, new BackGroundEffect(lines, info.special?.Color ?? POWER_TYPE.None)))]), manager.LinesBehind);
        Add(new Track("ForeGroundEffect", [.. Script.Rushes.Select(rush => At(rush, new ForeGroundEffect()))]), manager.LinesBefore);
        foreach (var tints in Script.Tints.GroupBy(tint => tint.Who)) AddTint(tints.Key, tints);
        if (info.special is { } special) Add(new Track("SpecialAura", Whole(new SpecialAura(special.Color))), special.Player);
        Add(new Track("IMP01", [.. Script.Shakes.Select(shake => At(shake, new Impulse(shake.Value, (float)shake.Length)))]), scene.Impulse);
        if (Script.GoalShake is { } goal) Add(new Track("GOA01", At(goal, new GoalShake(goal.Value, goal.Length))), info.offGoal);
        // The push lasts from the moment of contact to the end of the scene and follows the ball's
        // mount, so it needs a scene that has one.
        if (Script.Net is { } net && scene.Ball is { } ball) Add(new Track("GOA01Net", new Clip(net.Time, Script.Length - net.Time, new NetPush(ball.Transform))), info.offGoal);
        AddGhosts();
        for (var i = 0; i < Script.Effects.Count; i++) AddEffect(Script.Effects[i], scene.Effects[i]);
    }

    void AddTint(string who, IEnumerable<TintCue> tints) => Add(new MixTrack(who + "AddColor", static () => default, static (_, bound, value) => (bound as AddColorController)?.SetColor(new(value.X, value.Y, value.Z, value.W)),
        [.. tints.Select(tint => new Clip(tint.From, tint.Length, new AddColor(tint.Color)))]), PlayerOf(who)?.modelObj.GetOrAdd<AddColorController>());

    void AddGhosts()
    {
        foreach (var ghosts in Script.Ghosts.GroupBy(ghost => ghost.What))
        {
            if (ghosts.Key == "BAL")
            {
                var (first, last) = (ghosts.Min(ghost => ghost.Time), ghosts.Max(ghost => ghost.Time));
                // One continuous tail replaces the single ghosts. Ghosts at 1.0, 1.2 and 1.5 give
                // a clip from 1.0 with a length of 0.55; the extra 0.05 keeps a lone ghost from
                // giving an empty clip.
                if (scene.Ribbon is { } ribbon) Add(new Track("BAL01Trail", new Clip(first, last - first + 0.05, new BallTail(ribbon))), info.ball);
            }
            else Add(new Track(ghosts.Key + "Ghost", [.. ghosts.Select(ghost => new Clip(ghost.Time, GhostEffect.Length, new GhostEffect(scene.Pivot)))]), PlayerOf(ghosts.Key));
        }
    }

    /// <summary>Leaves out effects from before the moment at which the scene begins: they would all burst then.</summary>
    void AddEffect(EffectCue cue, Actor? effect)
    {
        // A null initialTime makes the comparison false, so every effect present is kept. With
        // initialTime 2, a cue at 1.5 is dropped and one at 2 stays. The bone is looked up through
        // a delegate, not while building.
        if (effect != null && !(cue.Time < info.initialTime)) Add(new Track(effect.Name, new Clip(cue.Time, Script.Length - cue.Time, new EffectPlay(() => BoneOf(cue.Who, cue.Bone)))), effect);
    }

    static Clip At(TimedValue value, Act act) => new(value.From, value.Length, act);
}
