using System.Numerics;

namespace Kiln;

/// <summary>Shows a mesh that follows the bones of a skeleton. The place of its own actor doesn't matter.</summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    Mesh? mesh;
    Skeleton? skeleton;
    Transform?[] bones = [];
    Matrix4x4[] pose = [];
    long poseOf = -1;
    Mesh? posed;
    long posedOf = -1;

    /// <summary>Bones missing from the skeleton follow its root.</summary>
    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            FindBones();
        }
    }

    /// <summary>Unless set, the nearest one above it.</summary>
    public Skeleton? Skeleton
    {
        get
        {
            if (skeleton == null && HasActor && Actor.GetInParents<Skeleton>() is { } above) Skeleton = above;
            return skeleton;
        }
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

    /// <summary>Shows what another renderer shows, taking over whatever has been prepared for it.</summary>
    public void TakeOver(SkinnedMeshRenderer other)
    {
        (Mesh, Materials) = (other.Mesh, other.Materials);
        (posed, other.posed) = (other.posed, null);
    }

    /// <summary>The current pose as a separate mesh, in the space of this actor.</summary>
    public Mesh Snapshot()
    {
        if (mesh is not { Weights: not null } || !TakePose()) throw new InvalidOperationException($"{this} has no skinned mesh.");
        var back = Transform.FromWorld;
        var snapshot = Unposed($"{mesh.Name} snapshot");
        Skinning.Pose(mesh, [.. pose.Select(matrix => matrix * back)], snapshot);
        return snapshot;
    }

    internal override long Version => base.Version + BonesVersion;

    internal override void AddTo(DrawList list)
    {
        if (mesh is not { Weights: not null } || !TakePose()) return;
        if (posed == null || posedOf != poseOf)
        {
            posed ??= Unposed(mesh.Name);
            Skinning.Pose(mesh, pose, posed);
            posed.MarkMoved();
            posedOf = poseOf;
        }
        list.Add(this, posed, Instance.AtOrigin with { Value = Tint });
    }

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
        (poseOf, posedOf, posed) = (-1, -1, null);
        Changed();
    }

    Mesh Unposed(string name) => new()
    {
        Name = name,
        Positions = new Vector3[mesh!.Positions.Length],
        Normals = new Vector3[mesh.Positions.Length],
        Uvs = mesh.Uvs,
        Colors = mesh.Colors,
        Extras = mesh.Extras,
        Parts = mesh.Parts
    };

    /// <summary>Updates the bones' matrices if any bone has moved; false if there is nothing to pose.</summary>
    bool TakePose()
    {
        if (mesh == null || Skeleton is not { } skeleton || bones.Length == 0 || !mesh.IsFine) return false;
        var version = BonesVersion;
        if (version == poseOf) return true;
        poseOf = version;
        for (var i = 0; i < bones.Length; i++)
        {
            var toBone = skeleton.ShapeOf(mesh.Bones[i]) is { } shape ? mesh.BindPoses[i] * shape : mesh.BindPoses[i];
            pose[i] = toBone * bones[i]!.ToWorld;
        }
        return true;
    }
}
