/*
 * Reads the skeleton from JSON: the bones, the segments whose skin follows them, and the builds.
 * The constructor works in that order, because segments look up bone numbers by name and each
 * Build walks the finished Bones list. A bone's number is its place in that list, and the array
 * from Pull is indexed by it, as are the joints and widths of a Build.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text.Json;
using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>The bones that all footballers share. At rest none of them is turned.</summary>
sealed class Anatomy
{
    /// <summary>
    /// With this power a segment two radii away pulls 1/128 as hard as one a single radius away,
    /// which keeps the blends narrow.
    /// </summary>
    const float Sharpness = -7;

    readonly Dictionary<string, int> numbers = [];
    readonly List<SkinSegment> segments = [];
    readonly Dictionary<string, Build> builds;

    public Anatomy(JsonElement file)
    {
        var bones = new List<Bone>();
        foreach (var bone in file.GetProperty("bones").EnumerateArray())
        {
            var read = new SolidReader(bone);
            var name = read.Text("name")!;
            numbers[name] = bones.Count;
            // A parent has to be listed before its children, since its number is looked up here.
            bones.Add(new(name, read.Text("parent") is { } parent ? numbers[parent] : -1, Point(read.Numbers("at"))));
        }
        Bones = bones;

        foreach (var segment in file.GetProperty("skin").EnumerateArray())
        {
            var read = new SolidReader(segment);
            var (name, a, b, radius) = (read.Text("bone")!, Point(read.Numbers("a")), Point(read.Numbers("b")), read.Number("r"));
            // A star stands for a pair: "*Arm" is stored as "Arm" twice, for RightArm as written
            // and for LeftArm with x negated.
            if (!name.StartsWith('*'))
            {
                segments.Add(new(name, numbers[name], a, b, radius));
                continue;
            }
            var flip = new Vector3(-1, 1, 1);
            segments.Add(new(name[1..], numbers["Right" + name[1..]], a, b, radius));
            segments.Add(new(name[1..], numbers["Left" + name[1..]], a * flip, b * flip, radius));
        }
        builds = file.GetProperty("builds").EnumerateObject().ToDictionary(build => build.Name, build => new Build(build.Value, this));
    }

    public static Anatomy Installed { get; } = new(GameData.Installed.Read<JsonElement>("footballer/skeleton.json"));

    public IReadOnlyList<Bone> Bones { get; }

    public IReadOnlyDictionary<string, Build> Builds => builds;

    public int this[string name] => numbers[name];

    /// <summary>The way down to a bone, such as "Root/Hips/Spine".</summary>
    public string PathOf(int bone) => Bones[bone].Parent < 0 ? Bones[bone].Name : $"{PathOf(Bones[bone].Parent)}/{Bones[bone].Name}";

    /// <summary>How much each bone pulls at a point, for the bones that a piece may follow: "Arm" stands for both arms.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float[] Pull(Vector3 p, string[] allowed)
    {
        var pull = new float[Bones.Count];
        var sum = 0f;
        foreach (var segment in segments)
        {
            if (!allowed.Contains(segment.Name)) continue;
            // Without the floor of 0.15 a point on the axis would get an infinite share, and
            // dividing by the sum would give NaN.
            var share = MathF.Pow(MathF.Max(segment.Distance(p) / segment.Radius, 0.15f), Sharpness);
            pull[segment.Bone] += share;
            sum += share;
        }
        // Makes the pulls add up to 1, which needs at least one allowed segment, or the sum is 0.
        for (var i = 0; i < pull.Length; i++) pull[i] /= sum;
        return pull;
    }

    static Vector3 Point(float[] numbers) => new(numbers[0], numbers[1], numbers[2]);

    sealed record SkinSegment(string Name, int Bone, Vector3 A, Vector3 B, float Radius)
    {
        public float Distance(Vector3 p)
        {
            var way = B - A;
            // Clamping measures points beyond an end to that end. A and B must differ, as their
            // squared distance is the divisor.
            var share = Math.Clamp(Vector3.Dot(p - A, way) / way.LengthSquared(), 0, 1);
            return Vector3.Distance(p, A + way * share);
        }
    }
}

/// <param name="Parent">-1 for the root.</param>
/// <param name="Place">Where its joint is at rest, in the figure's space.</param>
sealed record Bone(string Name, int Parent, Vector3 Place);
