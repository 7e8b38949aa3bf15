using System.Numerics;
using Kiln;
using Vesk.Content.People;

namespace Vesk.Content;

/// <summary>A crow that watches a match, and flies off when it gets too lively.</summary>
public sealed class Crow : Component
{
    const float BeatsASecond = 3.4f;

    /// <summary>Degrees by which it leans back while it sits.</summary>
    const float Upright = 40;

    static readonly Color feathers = Color.Hex("1D2A42"), edges = Color.Hex("2D3C58"), horn = Color.Hex("FFB733"), eye = Color.Hex("F7FAF8");

    /// <summary>From the shoulder along the front edge to the tip, and back behind it.</summary>
    static readonly Vector3[] wing = [new(0, 0, 0.05f), new(0.2f, 0, 0.07f), new(0.36f, 0, 0.02f), new(0.48f, 0, -0.08f), new(0.34f, 0, -0.12f), new(0.18f, 0, -0.15f), new(0, 0, -0.13f)];

    static readonly Vector3[] tail = [new(-0.035f, 0, -0.14f), new(0.035f, 0, -0.14f), new(0.07f, 0, -0.32f), new(0, 0, -0.35f), new(-0.07f, 0, -0.32f)];

    static readonly Lazy<Mesh> body = new(MakeBody), head = new(MakeHead), rightWing = new(() => MakeWing(1)), leftWing = new(() => MakeWing(-1));
    static readonly Lazy<Material> plumage = new(MakeMaterial);

    public required Transform Body { get; init; }
    public required Transform Head { get; init; }
    public required Transform RightWing { get; init; }
    public required Transform LeftWing { get; init; }

    /// <summary>Its feet are where the actor is, and it looks to +z.</summary>
    public static Crow Build(string name)
    {
        var (torso, skull) = (Part("Body", body, default), Part("Head", head, new(0, 0.05f, 0.16f)));
        var (right, left) = (Part("RightWing", rightWing, new(0.05f, 0.05f, 0.05f)), Part("LeftWing", leftWing, new(-0.05f, 0.05f, 0.05f)));
        return new Actor(name).With(torso.With(skull, right, left)).Add(new Crow { Body = torso.Transform, Head = skull.Transform, RightWing = right.Transform, LeftWing = left.Transform });

        static Actor Part(string name, Lazy<Mesh> mesh, Vector3 place)
        {
            var part = new Actor(name);
            part.Transform.LocalPosition = place;
            part.Add(new MeshRenderer(mesh.Value, plumage.Value));
            return part;
        }
    }

    /// <param name="flight">0 sits with folded wings, 1 flies.</param>
    public void Move(double time, float flight)
    {
        flight = Math.Clamp(flight, 0, 1);
        var (fold, beat) = (1 - flight, flight * MathF.Sin((float)(time * BeatsASecond % 1) * MathF.Tau));
        // The body sinks while the wings rise.
        Body.LocalPosition = new(0, 0.11f - 0.03f * beat, 0);
        Body.LocalRotation = Angles.ToRotation(new(-Upright * fold, 0, 0));
        Head.LocalRotation = Angles.ToRotation(new(Upright * fold, 0, 0));
        // Folded, they point backwards along its sides.
        var lift = 10 * flight + 45 * beat;
        RightWing.LocalRotation = Angles.ToRotation(new(-75 * fold, 80 * fold, lift));
        LeftWing.LocalRotation = Angles.ToRotation(new(-75 * fold, -80 * fold, -lift));
    }

    static Mesh MakeBody()
    {
        var (builder, ball) = (new MeshBuilder(), new MeshBuilder { Color = feathers });
        ball.Ball(default, 1, 10);
        builder.Add(ball.Build("Ball"), Matrix4x4.CreateScale(0.075f, 0.075f, 0.17f));
        Sheet(builder, tail);
        return builder.Build("Crow");
    }

    static Mesh MakeHead()
    {
        var (builder, beak) = (new MeshBuilder { Color = feathers }, new MeshBuilder { Color = horn });
        builder.Ball(default, 0.06f, 10);
        builder.Color = eye;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) builder.Ball(new(side * 0.046f, 0.018f, 0.028f), 0.014f, 6);
        beak.Cylinder(default, 0.024f, 0.003f, 0.09f, 5);
        builder.Add(beak.Build("Beak"), Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, -0.006f, 0.048f));
        return builder.Build("Crow's head");
    }

    static Mesh MakeWing(float side)
    {
        var builder = new MeshBuilder();
        Sheet(builder, [.. wing.Select(corner => corner with { X = corner.X * side })]);
        return builder.Build("Wing");
    }

    /// <summary>Feathers in a plane, to be seen from above and from below; darker where they begin.</summary>
    static void Sheet(MeshBuilder builder, Vector3[] corners)
    {
        foreach (var up in (ReadOnlySpan<Vector3>)[Vector3.UnitY, -Vector3.UnitY])
        {
            var first = builder.CornerCount;
            for (var i = 0; i < corners.Length; i++)
            {
                builder.Color = i == 0 || i == corners.Length - 1 ? feathers : edges;
                builder.Corner(corners[i], up);
            }
            var isFacing = Vector3.Dot(Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]), up) > 0;
            for (var i = 1; i + 1 < corners.Length; i++) builder.Triangle(first, first + (isFacing ? i : i + 1), first + (isFacing ? i + 1 : i));
        }
    }

    /// <summary>Like the footballers, it isn't covered by the lines that films draw over the stage.</summary>
    static Material MakeMaterial()
    {
        var (mild, deep) = ToonLight.Tones(ToonKind.Cloth);
        var material = new Material(Shaders.Toon, "Crow") { MorePasses = [Shaders.Outline], Queue = 2501 };
        material.Set("_Shadow", mild);
        material.Set("_Deep", deep);
        return material;
    }
}
