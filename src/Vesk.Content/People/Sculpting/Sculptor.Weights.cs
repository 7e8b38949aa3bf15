/*
 * Works out how strongly up to four bones move each point. Weights takes every bone's pull on each
 * point, evens the pulls out over the mesh and lets Strongest cut them down to four shares. It
 * runs before the hems are sewn; WithHems then covers the points added since, so earlier points
 * must keep their numbers.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Kiln;

namespace Vesk.Content.People;

/// <summary>Which bones each point follows.</summary>
partial class Sculptor
{
    BoneWeights[] Weights()
    {
        var pulls = mesh.Points.Select(p => anatomy.Pull(p, recipe.Bones)).ToArray();
        var neighbours = mesh.Neighbours();
        for (var round = 0; round < 2; round++)
        {
            // Each round reads only the pulls of the round before, so the order of the points
            // makes no difference.
            var old = pulls;
            pulls = new float[old.Length][];
            for (var i = 0; i < pulls.Length; i++)
            {
                var pull = pulls[i] = [.. old[i]];
                if (neighbours[i].Count == 0) continue;
                for (var bone = 0; bone < pull.Length; bone++)
                {
                    var sum = 0f;
                    foreach (var j in neighbours[i]) sum += old[j][bone];
                    // Half its own pull and half its neighbours' mean: 0.8 among neighbours at 0.4
                    // becomes 0.6.
                    pull[bone] = (pull[bone] + sum / neighbours[i].Count) / 2;
                }
            }
        }
        return [.. pulls.Select(Strongest)];
    }

    /// <summary>Hems move with the cloth that covers them, or they would show through.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    BoneWeights[] WithHems(BoneWeights[] weights)
    {
        var all = new BoneWeights[mesh.Points.Count];
        weights.CopyTo(all, 0);
        for (var i = weights.Length; i < all.Length; i++)
        {
            // Only points that already have weights are searched; of equally near ones the first
            // wins.
            var nearest = 0;
            for (var j = 1; j < weights.Length; j++)
                if (Vector3.DistanceSquared(mesh.Points[i], mesh.Points[j]) < Vector3.DistanceSquared(mesh.Points[i], mesh.Points[nearest])) nearest = j;
            all[i] = weights[nearest];
        }
        return all;
    }

    /// <summary>
    /// Takes the greatest pull up to four times and zeroes it once taken, so the array passed in is
    /// used up. Pulls of 0.6, 0.2 and 0.003 give shares of 0.75 and 0.25; unused slots stay at bone
    /// 0 with no share. Bone numbers must fit in a byte.
    /// </summary>
    static BoneWeights Strongest(float[] pull)
    {
        Span<int> bones = [0, 0, 0, 0];
        var shares = Vector4.Zero;
        for (var i = 0; i < 4; i++)
        {
            var strongest = 0;
            for (var bone = 1; bone < pull.Length; bone++)
                if (pull[bone] > pull[strongest]) strongest = bone;
            if (pull[strongest] < 0.004f) break;
            (bones[i], shares[i], pull[strongest]) = (strongest, pull[strongest], 0);
        }
        return new((byte)bones[0], (byte)bones[1], (byte)bones[2], (byte)bones[3], shares / (shares.X + shares.Y + shares.Z + shares.W));
    }
}
