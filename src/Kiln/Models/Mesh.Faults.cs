/*
 * Checks a mesh's lists against one another and keeps the verdict for the current Version. The
 * first read of IsFine after MarkChanged runs FindFault, which stops at the first fault it meets.
 * MarkMoved leaves Version alone, so moved corners cause no new check.
 */
namespace Kiln;

public sealed partial class Mesh
{
    /// <summary>
    /// Version starts at 0, so -1 makes the first read run the check.
    /// </summary>
    int checkedVersion = -1;
    bool isFine;

    /// <summary>Whether its lists are consistent. If not, that is logged once and the mesh isn't shown.</summary>
    internal bool IsFine
    {
        get
        {
            if (checkedVersion == Version) return isFine;
            checkedVersion = Version;
            var fault = FindFault();
            if (fault != null) Log.Warn($"Mesh \"{Name}\" can't be shown: {fault}.");
            return isFine = fault == null;
        }
    }

    string? FindFault()
    {
        var corners = Positions.Length;
        // Optional lists that are null count as matching.
        if (Normals.Length != corners || (Uvs?.Length ?? corners) != corners || (Colors?.Length ?? corners) != corners
            || (Extras?.Length ?? corners) != corners || (Weights?.Length ?? corners) != corners) return "its lists aren't equally long";
        foreach (var part in Parts)
        {
            if (part.Length % 3 != 0) return "a triangle has too few corners";
            // The cast turns -1 into 4294967295, so one comparison catches numbers below 0 too.
            foreach (var corner in part)
                if ((uint)corner >= corners) return $"a triangle has corner {corner}, but there are {corners}";
        }
        if (BindPoses.Length != Bones.Length) return "not every bone has a bind pose";
        // Bones with a share of 0 must exist too: Skinning.Pose can look up Bone1 without testing
        // its share.
        if (Weights != null && Weights.Any(weight => Math.Max(Math.Max(weight.Bone0, weight.Bone1), Math.Max(weight.Bone2, weight.Bone3)) >= Bones.Length))
            return "a corner follows a bone that it doesn't have";
        return null;
    }
}
