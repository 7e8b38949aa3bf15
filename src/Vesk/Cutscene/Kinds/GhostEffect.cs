/*
 * Begin freezes the body's current pose into a separate mesh under Home, Frame fades it through
 * its tint, and End destroys it. If the footballer has no shadow mesh, no ghost is made and the
 * later steps do nothing.
 */
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>Leaves a pale, fading copy of a footballer behind.</summary>
sealed record GhostEffect(Actor Home) : Act<SoccerPlayer>
{
    const float Seconds = 0.45f;

    public static Material Cloth { get; } = new(Shaders.Transparent, "Ghost") { Queue = 2501, Cull = Cull.Back };

    MeshRenderer? ghost;

    protected override void Begin(Take take, SoccerPlayer bound)
    {
        // The shadow mesh is the whole body in one piece.
        if (bound.modelObj.Find("Mesh/Shadow")?.Get<SkinnedMeshRenderer>() is not { Mesh: not null } body) return;
        var actor = new Actor("Ghost");
        actor.SetParent(Home);
        (actor.Transform.Position, actor.Transform.Rotation) = (body.Transform.Position, body.Transform.Rotation);
        actor.Transform.LocalScale = body.Transform.WorldScale;
        ghost = actor.Add(new MeshRenderer(body.Snapshot(), Cloth));
    }

    /// <summary>
    /// Alpha falls in a straight line from 0.5: it is 0.25 at 0.225 s and stays 0 from 0.45 s on.
    /// </summary>
    protected override void Frame(Take take, SoccerPlayer bound, double time) => ghost?.Tint = Palette.Turf300.WithAlpha(0.5f * MathF.Max(0, 1 - (float)time / Seconds));

    protected override void End(Take take, SoccerPlayer bound) => ghost.Live()?.Actor.Destroy();

    public static double Length => Seconds;
}
