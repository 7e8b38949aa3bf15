/*
 * Bends a mesh to a skeleton: each bone gets a matrix that takes corners from the bind pose
 * straight to world space. Setting the mesh or the skeleton looks up the bones by name in
 * FindBones. Bounds, Snapshot and AddTo then go through TakePose, which refills the matrices only
 * when the summed versions differ. Snapshot blends them here, while AddTo hands them to the draw
 * list as rows.
 */
using System.Numerics;

namespace Kiln;

/// <summary>Shows a mesh that follows the bones of a skeleton. Where its own actor is doesn't matter.</summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    Mesh? mesh;
    Skeleton? skeleton;
    Transform?[] bones = [];
    Matrix4x4[] pose = [];
    Vector4[] rows = [];
    /// <summary>
    /// The BonesVersion that pose and rows were worked out from. FindBones sets it to -1 to have
    /// them worked out again.
    /// </summary>
    long poseOf = -1;

    /// <summary>The same bone numbers as its <see cref="Kiln.Mesh.Bones"/>; bones that the skeleton lacks stay at its root.</summary>
    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            FindBones();
        }
    }

    /// <summary>The nearest above it unless set.</summary>
    public Skeleton? Skeleton
    {
        get => skeleton;
        set
        {
            skeleton = value;
            FindBones();
        }
    }

    public override Bounds Bounds
    {
        get
        {
            if (mesh == null || !TakePose()) return Bounds.None;
            var bounds = Bounds.None;
            for (var i = 0; i < pose.Length; i++)
                if (mesh.BoneBounds[i] is { IsNone: false } box) bounds = bounds.With(box.Transformed(pose[i]));
            return bounds;
        }
    }

    /// <summary>Its present pose as a mesh of its own, in the space of this actor.</summary>
    public Mesh Snapshot()
    {
        if (mesh is not { Weights: { } weights } || !TakePose()) throw new InvalidOperationException($"{this} has no skinned mesh.");
        var back = Transform.FromWorld;
        // In this matrix order the left one acts first: from the bind pose to the world, then into
        // this actor's space.
        var toHere = pose.Select(matrix => matrix * back).ToArray();
        var (positions, normals) = (new Vector3[mesh.Positions.Length], new Vector3[mesh.Positions.Length]);
        for (var i = 0; i < positions.Length; i++)
        {
            var (a, b, c, d, shares) = weights[i];
            // With shares of 0.75, 0.25, 0 and 0, a corner lands a quarter of the way from where
            // bone a takes it to where bone b does.
            var matrix = toHere[a] * shares.X + toHere[b] * shares.Y + toHere[c] * shares.Z + toHere[d] * shares.W;
            positions[i] = Vector3.Transform(mesh.Positions[i], matrix);
            normals[i] = Vector3.Normalize(Vector3.TransformNormal(mesh.Normals[i], matrix));
        }
        return new() { Name = $"{mesh.Name} snapshot", Positions = positions, Normals = normals, Uvs = mesh.Uvs, Colors = mesh.Colors, Extras = mesh.Extras, Parts = mesh.Parts };
    }

    internal override long Version => base.Version + BonesVersion;

    internal override void AddTo(DrawList list)
    {
        if (mesh == null || !TakePose()) return;
        list.Add(this, mesh, new Instance(default, default, default, Tint), rows);
    }

    protected override void OnEnable()
    {
        // Goes through the property, so that FindBones runs too.
        if (skeleton == null) Skeleton = Actor.GetInParents<Skeleton>();
        base.OnEnable();
    }

    /// <summary>
    /// The skeleton counts as well as the bones, since TakePose also reads shapes from it.
    /// </summary>
    long BonesVersion
    {
        get
        {
            long version = skeleton?.Version ?? 0;
            foreach (var bone in bones) version += bone?.Version ?? 0;
            return version;
        }
    }

    void FindBones()
    {
        bones = mesh == null || skeleton == null ? [] : [.. mesh.Bones.Select(name => skeleton[name] ?? skeleton.Transform)];
        pose = new Matrix4x4[bones.Length];
        rows = new Vector4[bones.Length * 3];
        poseOf = -1;
        Changed();
    }

    /// <summary>Works out where each bone takes its corners; nothing to do while no bone has moved.</summary>
    bool TakePose()
    {
        if (mesh == null || skeleton == null || bones.Length == 0) return false;
        var version = BonesVersion;
        if (version == poseOf) return true;
        poseOf = version;
        for (var i = 0; i < bones.Length; i++)
        {
            // A shape acts in the bone's own space: after the bind pose, before the bone's place
            // in the world.
            var toBone = skeleton.ShapeOf(mesh.Bones[i]) is { } shape ? mesh.BindPoses[i] * shape : mesh.BindPoses[i];
            // Each row holds a column of m, so the new x is the dot product of the first row with
            // (x, y, z, 1). The fourth column is left out: in an affine matrix it is 0, 0, 0, 1.
            var m = pose[i] = toBone * bones[i]!.ToWorld;
            (rows[i * 3], rows[i * 3 + 1], rows[i * 3 + 2]) = (new(m.M11, m.M21, m.M31, m.M41), new(m.M12, m.M22, m.M32, m.M42), new(m.M13, m.M23, m.M33, m.M43));
        }
        return true;
    }
}
