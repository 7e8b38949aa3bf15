/*
 * Takes an actor from its place, mounts it at the origin of a node, and later hands it back where
 * the scene left it. The constructors record the parent, the scene and the animator's state, which
 * Return needs.
 */
using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>Something that a scene moves and shows for a while.</summary>
sealed class Loan
{
    readonly Actor? home;
    readonly Scene? scene;
    readonly SoccerPlayer? player;
    readonly bool wasMoving;

    public Actor Thing { get; }

    /// <summary>Attaches it to a node.</summary>
    public Loan(Actor thing, Actor mount)
    {
        (Thing, home, scene) = (thing, thing.Parent, thing.Scene);
        thing.ActiveSelf = true;
        thing.SetParent(mount);
        (thing.Transform.LocalPosition, thing.Transform.LocalRotation, thing.Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    public Loan(SoccerPlayer player, Actor mount) : this(player.Actor, mount)
    {
        this.player = player;
        // Read before the animator is switched off, so that one that was already off stays off
        // after Return.
        wasMoving = player.animator.Enabled;
        player.animator.Enabled = false;
        (player.modelObj.Transform.LocalPosition, player.modelObj.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        if (player.FaceController.Normal != null) player.FaceController.Change(FaceType.Normal);
    }

    public void Return()
    {
        if (!Thing.IsAlive()) return;
        if (home.IsAlive() || scene == null || scene.IsUnloaded) Thing.SetParent(home.Live(), keepWorldPlace: true);
        else
        {
            // No living parent, but the scene is still loaded, so the actor becomes a root there.
            // Its world place is read before the move and written back as local, which is the same
            // thing for a root.
            var (place, turn) = (Thing.Transform.Position, Thing.Transform.Rotation);
            scene.Add(Thing);
            (Thing.Transform.LocalPosition, Thing.Transform.LocalRotation) = (place, turn);
        }
        if (player is not { } man || !man.IsAlive()) return;
        // Whoever fell stands up again.
        if (man.modelObj.Find("Root") is { } root) (root.Transform.LocalPosition, root.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        man.animator.Enabled = wasMoving;
    }
}
