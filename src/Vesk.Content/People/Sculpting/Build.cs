using System.Numerics;
using System.Text.Json;

namespace Vesk.Content.People;

/// <summary>A build: the same meshes on moved joints, with wider or narrower limbs.</summary>
sealed class Build
{
    static readonly string[] roundBones = ["Head", "Hand", "Foot", "ToeBase"];

    /// <summary>The joint that a bone points to, for those that have more than one or none.</summary>
    static readonly Dictionary<string, string> tips = new() { ["Hips"] = "Spine", ["Spine1"] = "Neck" };

    public Build(JsonElement build, Anatomy anatomy)
    {
        var read = new SolidReader(build);
        Scale = read.Number("scale", 1);
        Joints = new Vector3[anatomy.Bones.Count];
        Widths = new Matrix4x4[anatomy.Bones.Count];
        var moves = build.TryGetProperty("move", out var move) ? move : default;
        var girths = build.TryGetProperty("girth", out var girth) ? girth : default;
        for (var i = 0; i < Joints.Length; i++)
        {
            var bone = anatomy.Bones[i];
            var (side, plain) = Side(bone.Name);
            Joints[i] = bone.Place;
            if (moves.ValueKind == JsonValueKind.Object && moves.TryGetProperty(plain, out var shift))
                Joints[i] += new Vector3(shift[0].GetSingle() * side, shift[1].GetSingle(), shift[2].GetSingle());
            var width = girths.ValueKind == JsonValueKind.Object && girths.TryGetProperty(plain, out var g) ? g.GetSingle() : 1;
            Widths[i] = roundBones.Contains(plain) ? Matrix4x4.CreateScale(width) : Across(Direction(anatomy, i), width);
        }
        // A moved joint takes the rest of its limb along.
        for (var i = 0; i < Joints.Length; i++)
            if (anatomy.Bones[i].Parent is >= 0 and var parent)
                Joints[i] += Joints[parent] - anatomy.Bones[parent].Place;
    }

    /// <summary>Size of the whole figure.</summary>
    public float Scale { get; }

    /// <summary>Joints at rest, in the figure's space.</summary>
    public Vector3[] Joints { get; }

    /// <summary>How each bone widens what follows it, about its joint.</summary>
    public Matrix4x4[] Widths { get; }

    /// <summary>From the resting figure's space into a bone's own.</summary>
    public Matrix4x4 ToBone(int number, Bone bone) => Matrix4x4.CreateTranslation(-bone.Place) * Widths[number];

    static (float Side, string Name) Side(string name) =>
        name.StartsWith("Left", StringComparison.Ordinal) ? (-1, name["Left".Length..]) :
        name.StartsWith("Right", StringComparison.Ordinal) ? (1, name["Right".Length..]) : (1, name);

    static Vector3 Direction(Anatomy anatomy, int bone)
    {
        var bones = anatomy.Bones;
        for (var i = 0; i < bones.Count; i++)
            if (bones[i].Parent == bone && (!tips.TryGetValue(bones[bone].Name, out var tip) || bones[i].Name == tip))
                return Vector3.Normalize(bones[i].Place - bones[bone].Place);
        return Vector3.UnitY;
    }

    /// <summary>Scales everything but the direction d: g + (1 - g) d dᵀ.</summary>
    static Matrix4x4 Across(Vector3 d, float g)
    {
        var (x, y, z) = (d * d.X * (1 - g), d * d.Y * (1 - g), d * d.Z * (1 - g));
        return new(x.X + g, x.Y, x.Z, 0, y.X, y.Y + g, y.Z, 0, z.X, z.Y, z.Z + g, 0, 0, 0, 0, 1);
    }
}
