using System.Numerics;

namespace Vesk.Content.People;

/// <summary>A pose solved for the bones: the rotation of each one relative to its parent, and where the hips are.</summary>
sealed class SolvedPose
{
    readonly Anatomy anatomy;

    internal SolvedPose(Anatomy anatomy, Quaternion[] turns, Vector3 hips, Vector3 shift = default) => (this.anatomy, Turns, Hips, Shift) = (anatomy, turns, hips, shift);

    public Quaternion[] Turns { get; }

    /// <summary>By how much the whole figure is moved.</summary>
    public Vector3 Shift { get; }

    /// <summary>How far the hips are from their place at rest.</summary>
    public Vector3 Hips { get; }

    /// <summary>The same posture with the whole figure turned about the ground below it, then moved.</summary>
    public SolvedPose Moved(Vector3 shift, Quaternion turn) => new(anatomy, [turn, .. Turns.Skip(1)], Hips, shift);

    /// <summary>For each bone, the transformation from the resting figure's space to where the bone has moved.</summary>
    public Matrix4x4[] Skin(Build build)
    {
        var bones = anatomy.Bones;
        var skin = new Matrix4x4[bones.Count];
        var turns = new Quaternion[skin.Length];
        var places = new Vector3[skin.Length];
        for (var i = 0; i < skin.Length; i++)
        {
            var parent = bones[i].Parent;
            turns[i] = parent < 0 ? Turns[i] : turns[parent] * Turns[i];
            places[i] = parent < 0 ? build.Joints[i] + Shift : places[parent] + Vector3.Transform(build.Joints[i] - build.Joints[parent], turns[parent]);
            if (bones[i].Name == "Hips") places[i] += Vector3.Transform(Hips, turns[parent]);
            skin[i] = build.ToBone(i, bones[i]) * Matrix4x4.CreateFromQuaternion(turns[i]) * Matrix4x4.CreateTranslation(places[i]);
        }
        return skin;
    }
}
