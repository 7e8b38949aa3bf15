/*
 * Draws flat marks on the grass that follow one footballer. Build puts three renderers on a hidden
 * actor, with meshes that are made once and shared between instances; Show sets the colour and
 * starts the fades, and LateUpdate keeps the actor under the hips. The ring stays, while the mark
 * for attack or defence fades in and out once.
 */
using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Duel;

/// <summary>
/// A ring on the grass round a footballer, in the colour he waits in, while the cards are played. At first it also shows whether he
/// attacks (with a point) or defends (with a wall in front).
/// </summary>
public sealed class DuelPlayerSide : Component
{
    const float Height = 0.02f, RingSize = 0.55f;

    static readonly Lazy<Mesh> ring = new(() => Build("Ring", builder => Band(builder, RingSize * 0.82f, RingSize, 0, 360)));
    /// <summary>
    /// Covers 100 degrees in front, from 0.616 to 0.825 away from the centre, clear of the ring's
    /// edge at 0.55.
    /// </summary>
    static readonly Lazy<Mesh> wall = new(() => Build("Wall", builder => Band(builder, RingSize * 1.12f, RingSize * 1.5f, -50, 50)));

    /// <summary>Ends short of the opponent's wall.</summary>
    static readonly Lazy<Mesh> point = new(() => Build("Point", builder =>
    {
        const float halfWidth = 0.3f, foot = RingSize * 0.86f;
        foreach (var corner in (ReadOnlySpan<Vector3>)[new(-halfWidth, 0, foot), new(0, 0, RingSize * 1.7f), new(halfWidth, 0, foot)]) builder.Corner(corner, Vector3.UnitY);
        builder.Triangle(0, 1, 2);
    }));

    SoccerPlayer? target;

    public required MeshRenderer Ring { get; init; }
    public required MeshRenderer Offense { get; init; }
    public required MeshRenderer Defense { get; init; }

    public static DuelPlayerSide Build(string name)
    {
        var actor = new Actor(name) { ActiveSelf = false };
        return actor.Add(new DuelPlayerSide { Ring = Part(ring), Offense = Part(point), Defense = Part(wall) });

        MeshRenderer Part(Lazy<Mesh> mesh) => actor.Add(new MeshRenderer(mesh.Value, new Material(Shaders.Transparent) { Queue = 2495 }));
    }

    /// <param name="energy">None hides it.</param>
    public void Show(SoccerPlayer player, bool isAttacking, POWER_TYPE energy)
    {
        target = player;
        Actor.ActiveSelf = energy != POWER_TYPE.None;
        var color = Palette.Energy(energy).Base;
        var side = isAttacking ? Offense : Defense;
        // Both side marks are cleared, as the last Show may have used the other role.
        foreach (var part in (MeshRenderer[])[Ring, Offense, Defense]) Fade(part, 0);
        // Tweens of an earlier Show still hold its colour and would go on tinting the parts.
        Tweens.Kill(this);
        Tweens.Play(this, 0.3, share => Fade(Ring, share));
        Tweens.Sequence(this)
            .Append(Tweens.Play(this, 1, share => Fade(side, share)).Ease(Ease.OutQuad))
            .Append(Tweens.Play(this, 1, share => Fade(side, 1 - share)).Ease(Ease.InQuint));

        void Fade(MeshRenderer part, float alpha)
        {
            part.Enabled = alpha > 0;
            part.Tint = color.WithAlpha(alpha);
        }
    }

    protected override void LateUpdate()
    {
        if (!target.IsAlive()) return;
        var hips = target!.modelObj.Find("Root/Hips")?.Transform ?? target.Transform;
        Transform.Position = hips.Position with { Y = Height };
        // Only the direction along the ground counts, so a leaning body doesn't tilt the ring. If
        // nothing is left of it, the last rotation stays.
        if (target.modelObj.Transform.Forward with { Y = 0 } is var ahead && ahead != default) Transform.Rotation = Angles.Looking(ahead, Vector3.UnitY);
    }

    static Mesh Build(string name, Action<MeshBuilder> draw)
    {
        var builder = new MeshBuilder();
        draw(builder);
        return builder.Build(name);
    }

    /// <summary>Part of a ring, seen from above; 0 degrees is in front of the footballer.</summary>
    static void Band(MeshBuilder builder, float inner, float outer, float from, float to)
    {
        // One step spans at most 9 degrees: the full ring takes 40 steps, and the wall's 100
        // degrees round up to 12. Starting at CornerCount lets a band follow other shapes in the
        // same builder.
        var (first, steps) = (builder.CornerCount, (int)MathF.Ceiling((to - from) / 9));
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(from + (to - from) * i / steps));
            builder.Corner(new(sin * outer, 0, cos * outer), Vector3.UnitY);
            builder.Corner(new(sin * inner, 0, cos * inner), Vector3.UnitY);
        }
        // Even offsets from first are outer corners, odd ones inner. Each pass joins one pair to
        // the next with two triangles, so n steps need n + 1 pairs.
        for (var at = first; at < first + steps * 2; at += 2)
        {
            builder.Triangle(at, at + 2, at + 1);
            builder.Triangle(at + 1, at + 2, at + 3);
        }
    }
}
