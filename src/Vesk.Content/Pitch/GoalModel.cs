/*
 * Builds a goal from a frame and a net, each with its own mesh and material. The meshes are made
 * on first use and shared by all goals, while each Build makes a new net material and hands it to
 * the goal's SoccerGoal. The net's bulge is done in the shader from _Hit, so the mesh itself stays
 * as it is.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Content;

/// <summary>Posts and a net that gives way to the ball. Its open side faces -z.</summary>
static class GoalModel
{
    /// <summary>
    /// The push fades with distance from the hit and ends at 1.3; at 0.65 it is (1 - 0.25) squared,
    /// about 0.56 of the full push. Threads lie along the edges of cells 0.16 wide. As fine goes
    /// from 0.25 to 0.7 they give way to an even 0.2, because threads thinner than a pixel would
    /// flicker.
    /// </summary>
    static readonly Shader net = new("Net", """
        uniform vec4 _Color, _Hit;
        share float fine;
        #ifdef CORNERS
        // _Hit: where the ball is in it, and how far it pushes.
        void shape() {
            float q = min(1.0, distance(worldPosition, _Hit.xyz) / 1.3);
            worldPosition += normalize(toWorld[2]) * _Hit.w * (1.0 - q * q) * (1.0 - q * q);
            fine = pixelAt(worldPosition) / 0.16;
        }
        #else
        vec4 paint() {
            vec2 d = abs(fract(texCoord / 0.16) - 0.5);
            float line = max(cover(0.5 - d.x - 0.05, fine), cover(0.5 - d.y - 0.05, fine));
            return vec4(_Color.rgb, _Color.a * mix(line, 0.2, smoothstep(0.25, 0.7, fine)));
        }
        #endif
        """) { Queue = 2600, Blend = Blend.Alpha, Cull = Cull.Nothing };

    static readonly float half = StageLook.Goal("halfWidth"), height = StageLook.Goal("height"), depth = StageLook.Goal("depth"), top = StageLook.Goal("depthAtTop"), post = StageLook.Goal("post");
    static readonly Lazy<Mesh> posts = new(MakePosts);
    static readonly Lazy<Mesh> meshes = new(MakeNet);

    public static Actor Build(StageLook look)
    {
        var (frame, cloth) = (new Actor("Frame"), new Actor("Net"));
        frame.Add(new MeshRenderer(posts.Value, new Material(Shaders.Toon) { Color = Color.Hex("F7FAF8") * look.Color("tint"), MorePasses = [Shaders.GroundShadow] }));
        // A material of its own for each goal, or a ball in one net would push out the other too.
        var material = new Material(net) { Color = look.Color("chalk").WithAlpha(0.8f) };
        // The fourth number is the push; at zero the net hangs still.
        material.Set("_Hit", Vector4.Zero);
        cloth.Add(new MeshRenderer(meshes.Value, material));
        var goal = new Actor("Goal").With(frame, cloth);
        goal.Add(new SoccerGoal { Net = material });
        return goal;
    }

    static Mesh MakePosts()
    {
        var builder = new MeshBuilder();
        // The posts reach one radius above the bar's axis, level with its upper edge.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) builder.Cylinder(new(side * half, 0, 0), post, post, height + post, 10);
        var bar = new MeshBuilder();
        bar.Cylinder(default, post, post, half * 2, 10);
        // The bar is made upright, laid over to run along +x, then moved to the left post. The
        // order matters: moved first, its offset would be turned as well.
        builder.Add(bar.Build("Bar"), Matrix4x4.CreateRotationZ(-MathF.PI / 2) * Matrix4x4.CreateTranslation(-half, height, 0));
        return builder.Build("Posts");
    }

    static Mesh MakeNet()
    {
        var builder = new MeshBuilder();
        Vector3 lowLeft = new(-half, 0, depth), highLeft = new(-half, height, top), lowRight = new(half, 0, depth), highRight = new(half, height, top);
        // The back, which leans from depth at the ground to top at the bar's height. The roof and
        // the two sides follow; nothing closes z = 0.
        Panel(lowLeft, highLeft, highRight, lowRight, 16, 6);
        Panel(highLeft, new(-half, height, 0), new(half, height, 0), highRight, 16, 2);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) Panel(new(side * half, 0, 0), new(side * half, height, 0), new(side * half, height, top), new(side * half, 0, depth), 4, 6);
        return builder.Build("Net");

        // Clockwise from the lower left corner. The holes of the net are the same size everywhere.
        void Panel(Vector3 a, Vector3 b, Vector3 c, Vector3 d, int across, int up)
        {
            // All panels share one builder, so indices count from where this one begins.
            var first = builder.CornerCount;
            for (var i = 0; i <= across; i++)
                for (var j = 0; j <= up; j++)
                {
                    var (s, t) = ((float)i / across, (float)j / up);
                    var place = Vector3.Lerp(Vector3.Lerp(a, d, s), Vector3.Lerp(b, c, s), t);
                    // Texture coordinates are lengths along the edges, not shares from 0 to 1,
                    // since the shader divides them by the cell's size.
                    builder.Corner(place, Vector3.UnitZ, new(s * Vector3.Distance(a, d), t * Vector3.Distance(a, b)));
                }
            for (var i = 0; i < across; i++)
                for (var j = 0; j < up; j++)
                {
                    // Corners are stored in columns of up + 1. With up = 6, i = 2 and j = 3 this
                    // is 17 past the first: 18 lies above it, 24 beside it and 25 across the
                    // square.
                    var at = first + i * (up + 1) + j;
                    builder.Triangle(at, at + 1, at + up + 2);
                    builder.Triangle(at, at + up + 2, at + up + 1);
                }
        }
    }
}
