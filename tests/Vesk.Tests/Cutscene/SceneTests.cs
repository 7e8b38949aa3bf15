using System.Numerics;
using Kiln;
using Vesk.Content.Cutscenes;
using Vesk.Content.People;
using Vesk.Cutscene;

namespace Vesk.Tests.Cutscene;

/// <summary>Every scene that was written, watched frame by frame.</summary>
public sealed class SceneTests : DemoTest
{
    [Fact]
    public void Nobody_sinks_into_the_grass_or_falls_apart_and_no_camera_goes_under_it()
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
                    break;
                }
                Step();
            }
            Demos.Stop();
        }
        Assert.Empty(faults);
        Assert.Empty(Errors);
    }

    string? FaultNow()
    {
        foreach (var man in (SoccerPlayer[])[User, Opponent])
        {
            if (man.Actor.Parent == Home) continue;
            foreach (var bone in (string[])["Head", "Spine1", "Hips", "RightHand", "LeftHand", "RightFoot", "LeftFoot"])
            {
                var place = man.modelObj.Get<Skeleton>()![bone]!.Position;
                if (!float.IsFinite(place.Length())) return $"{man.Actor.Name}'s {bone} is nowhere";
                if (place.Y < -0.05f) return $"{man.Actor.Name}'s {bone} is at {place.Y:0.00}";
            }
        }
        var eye = Demos.DemoCamera!.Transform.Position;
        return eye.Y < 0.1f && Scenes.First<CameraBrain>()!.View != null ? $"the camera is at {eye}" : null;
    }
}
