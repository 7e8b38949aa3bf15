/*
 * Floats an arrow over one footballer's head and keeps it turned to the camera. Build makes the
 * actor hidden, Show picks the target and reveals it, and LateUpdate then moves it with the head.
 * Hiding it again is up to the caller.
 */
using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Duel;

/// <summary>Points at the user's footballer from above while the cards are played, so that nobody takes the other one for his own.</summary>
public sealed class DuelPlayerCursor : Component
{
    /// <summary>
    /// The arrow swings between 0.38 and 0.42 above the head, one full swing in 1.1 seconds.
    /// </summary>
    const float Height = 0.4f, Sway = 0.02f, Beat = 1.1f;

    static readonly Lazy<Mesh> rim = new(() => Arrow("CursorRim", 0.022f)), face = new(() => Arrow("CursorFace", 0));

    SoccerPlayer? target;

    public required Camera Camera { get; init; }

    public static DuelPlayerCursor Build(Camera camera)
    {
        var actor = new Actor("Cursor") { ActiveSelf = false };
        // The rim is the larger arrow and has the lower queue, so that the face is drawn over it.
        Part(rim, Palette.Ink900, 2998);
        Part(face, Palette.Turf400, 2999);
        return actor.Add(new DuelPlayerCursor { Camera = camera });

        void Part(Lazy<Mesh> mesh, Color color, int queue) => actor.Add(new MeshRenderer(mesh.Value, new Material(Shaders.Transparent) { Queue = queue }) { Tint = color });
    }

    public void Show(SoccerPlayer player)
    {
        target = player;
        Actor.ActiveSelf = true;
    }

    protected override void LateUpdate()
    {
        // With the target gone or no head found, the arrow stays where it was.
        if (!target.IsAlive() || target!.modelObj.Find("Root/Hips/Spine/Spine1/Neck/Head") is not { } head) return;
        var sway = Sway * MathF.Sin((float)Time.Now * MathF.Tau / Beat);
        Transform.Position = head.Transform.Position + new Vector3(0, Height + sway, 0);
        // Looks from the camera towards the arrow, so the mesh's -z side turns to the viewer.
        Transform.Rotation = Angles.Looking(Transform.Position - Camera.Transform.Position, Vector3.UnitY);
    }

    /// <summary>Points down, and stands up to whoever looks along z.</summary>
    static Mesh Arrow(string name, float more)
    {
        const float width = 0.07f, high = 0.045f, low = 0.05f;
        var builder = new MeshBuilder();
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(-width - more * 1.6f, high + more), new(width + more * 1.6f, high + more), new(0, -low - more * 1.8f)]) builder.Corner(new(corner, 0), -Vector3.UnitZ);
        builder.Triangle(0, 1, 2);
        return builder.Build(name);
    }
}
