/*
 * Plays the scenes of CutsceneBook and measures what can be seen in them: bones, feet, ball,
 * camera and panels. Each test gathers its findings in a list and goes on to the next scene, so
 * one run reports on all the scenes it covers. FaultNow judges a single frame, but keeps the toes
 * of the frame before in a shared field. It must therefore be called once per frame, and the field
 * emptied between scenes.
 */
using System.Numerics;
using Kiln;
using Vesk.Content.Cutscenes;
using Vesk.Content.People;
using Vesk.Cutscene;

namespace Vesk.Tests.Cutscene;

/// <summary>Every scene that was written, watched frame by frame.</summary>
public sealed class SceneTests : DemoTest
{
    /// <summary>Where the joint of the toes is while somebody stands on them.</summary>
    const float OnGround = 0.032f;

    /// <summary>
    /// Holds only toes that were on the ground when FaultNow last looked. A toe in the air has no
    /// entry, so landing does not count as sliding.
    /// </summary>
    readonly Dictionary<Transform, Vector3> toes = [];

    [Fact]
    public void Nobody_slides_sinks_into_the_grass_or_falls_apart_and_no_camera_goes_under_it()
    {
        var faults = new List<string>();
        Load([.. CutsceneBook.Keys]);
        foreach (var key in CutsceneBook.Keys)
        {
            var length = CutsceneBook.Find(key)!.Length;
            var playing = Play(key);
            while (!playing.IsCompleted && Demos.TimeOf(DemoManager.MainDemoChannel) < length - 0.02)
            {
                if (FaultNow() is { } fault)
                {
                    faults.Add($"{key} at {Demos.TimeOf(DemoManager.MainDemoChannel):0.00}: {fault}");
                    // One fault per scene is enough; the rest of it is not watched.
                    break;
                }
                Step();
            }
            Demos.Stop();
            // The next scene puts the men elsewhere, and old places would make that look like a
            // slide.
            toes.Clear();
        }
        Assert.Empty(faults);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_wins_the_ball_is_large_in_the_last_picture_and_the_beaten_one_beside_him()
    {
        var faults = new List<string>();
        var camera = Demos.DemoCamera!;
        // An upright picture is narrow, so two men side by side fit in only if the camera stands
        // well.
        camera.Aspect = 9f / 16;
        string[] attacks = ["Tussle_Off", "Skill_Dribble", "Skill_Past"], defences = ["Tussle_Def", "Skill_Tackle", "Skill_Charge", "Skill_Defense"];
        // A key belongs here if it contains one of these words. The word also names the winner:
        // the user for attacks, the opponent for defences.
        var keys = CutsceneBook.Keys.Where(key => attacks.Concat(defences).Any(key.Contains)).ToArray();
        Load(keys);
        foreach (var key in keys)
        {
            Play(key);
            StepUntil(() => Demos.TimeOf(DemoManager.MainDemoChannel) > CutsceneBook.Find(key)!.Length - 0.1);
            var (winner, beaten) = attacks.Any(key.Contains) ? (User, Opponent) : (Opponent, User);
            var (head, foot, ball, other) = (Seen(winner, "Head"), Seen(winner, "RightFoot"), camera.WorldToViewport(Ball.Transform.Position), Seen(beaten, "Hips"));
            // Places in the picture go from 0 to 1. A head at 0.8 and a foot at 0.3 make the
            // winner 0.5 high, which passes the 0.3 asked for; heads and hips at 0.50 and 0.60
            // across are only 0.10 apart and fail. The foot itself may be outside.
            if (!new[] { head, ball, other }.All(IsInPicture) || head.Y - foot.Y < 0.3f || MathF.Abs(head.X - other.X) < 0.15f) faults.Add($"{key}: head {head}, foot {foot}, ball {ball}, the other {other}");
            Demos.Stop();
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        Vector3 Seen(SoccerPlayer man, string bone) => camera.WorldToViewport(man.modelObj.Get<Skeleton>()![bone]!.Position);
        static bool IsInPicture(Vector3 place) => place is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
    }

    [Fact]
    public void Words_and_names_are_gone_when_the_picture_changes()
    {
        var player = new RoundTitleParameter(new PlayerStatusParameter("Somebody", 900), 0);
        var keys = CutsceneBook.Keys.Where(key => CutsceneBook.Find(key)!.Canvases.Count > 0).ToArray();
        var late = new List<string>();
        Load(keys);
        foreach (var key in keys)
        {
            var playing = Demos.Play(DemoManager.MainDemoChannel, Lend(key) with { addParameter = player });
            StepUntil(() => playing.IsCompleted);
            // Looked at before Stop, which could clear the panels and hide that they stayed too
            // long.
            if (Scenes.All<DemoPanel>().Any()) late.Add(key);
            Demos.Stop();
            Step(20);
        }
        Assert.Empty(late);
    }

    /// <summary>
    /// Gives the first fault of this frame, or null. It replaces the remembered toes with those
    /// that are on the ground now.
    /// </summary>
    string? FaultNow()
    {
        var before = new Dictionary<Transform, Vector3>(toes);
        toes.Clear();
        foreach (var man in (SoccerPlayer[])[User, Opponent])
        {
            // Whoever is still at Home has no part in the scene.
            if (man.Actor.Parent == Home) continue;
            foreach (var bone in (string[])["Head", "Spine1", "Hips", "RightHand", "LeftHand", "RightFoot", "LeftFoot"])
            {
                var place = man.modelObj.Get<Skeleton>()![bone]!.Position;
                if (!float.IsFinite(place.Length())) return $"{man.Actor.Name}'s {bone} is nowhere";
                if (place.Y < -0.05f) return $"{man.Actor.Name}'s {bone} is at {place.Y:0.00}";
            }
            // With the hips this low he is lying or sliding on purpose, and his toes may move over
            // the ground.
            if (man.modelObj.Get<Skeleton>()!["Hips"]!.Position.Y < 0.6f) continue;
            foreach (var toe in (Transform[])[man.modelObj.Get<Skeleton>()!["RightToeBase"]!, man.modelObj.Get<Skeleton>()!["LeftToeBase"]!])
            {
                if (toe.Position.Y > OnGround) continue;
                toes[toe] = toe.Position;
                // From one look to the next a standing toe may move 0.05 at most: 0.04 passes,
                // 0.06 is reported.
                if (before.TryGetValue(toe, out var place) && Vector3.Distance(place, toe.Position) is > 0.05f and var way) return $"{man.Actor.Name}'s {toe.Actor.Name} slides {way:0.000}";
            }
        }
        var eye = Demos.DemoCamera!.Transform.Position;
        // Without a view no scene is using the camera, so its height does not matter.
        return eye.Y < 0.1f && Scenes.First<CameraBrain>()!.View != null ? $"the camera is at {eye}" : null;
    }
}
