using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <content>Whom and what a script means by "OFF01", "DEF01/RightHand" or "BAL".</content>
sealed partial class TemplateBuilder
{
    /// <summary>Where somebody stands, even if the scene doesn't move them.</summary>
    Transform? NodeOf(string? name)
    {
        if (name == null) return null;
        if (name == "BAL") return (scene.Ball ?? info.ball.Live()?.Actor)?.Transform;
        var mounts = name.StartsWith("OFF", StringComparison.Ordinal) ? scene.Offence : scene.Defence;
        return mounts.FirstOrDefault(mount => mount.Name == name)?.Transform ?? PlayerOf(name)?.Transform;
    }

    SoccerPlayer? PlayerOf(string name)
    {
        var members = name.StartsWith("OFF", StringComparison.Ordinal) ? info.offenseMember : info.defenseMember;
        return int.TryParse(name.AsSpan(3, 2), out var number) ? members.ElementAtOrDefault(number - 1).Live() : null;
    }

    /// <summary>What somebody looks at: a head, or the ball; null for nothing.</summary>
    Vector3? PlaceOf(string target)
    {
        if (target == "BAL") return info.ball.Live()?.Transform.Position;
        return target == "Off" ? null : PlayerOf(target)?.modelObj.Get<Skeleton>()?["Head"]?.Position + new Vector3(0, 0.12f, 0);
    }

    Transform? BoneOf(string who, string bone) => who == "BAL" ? info.ball.Live()?.Transform : PlayerOf(who)?.modelObj.Get<Skeleton>()?[bone];

    static Vector3? AheadOf(SoccerPlayer player) => player.modelObj.Get<Skeleton>()?["Head"]?.Position + player.modelObj.Transform.Forward * 5;

    /// <summary>A position at a bone, relative to the pivot.</summary>
    Vector3 PlaceOf(string bone, Vector3 way)
    {
        var (who, part) = (bone[..5], bone[6..]);
        if (BoneOf(who, part) is not { } node) return way;
        return scene.Pivot.Transform.WorldToLocal(node.LocalToWorld(way));
    }
}
