/*
 * Checks that fog gives a mesh of two large triangles nearly the same colours as one cut into many
 * small ones. The same slope is drawn with 1 strip and then with 40, and its red is compared at 16
 * heights of the screen.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class FogTests : DrawnTest
{
    [DrawnFact]
    public void Fog_looks_the_same_on_small_triangles_which_work_it_out_in_their_corners()
    {
        // The camera stands at z = -10, so the slope from z = -2 to 2 is 8 to 12 metres deep and
        // begins just before the fog does.
        Camera.Lighting = new() { FogDensity = 1, FogStart = 9, FogEnd = 12, FogColor = Blue };
        Put(Color.White, default).Mesh = Slope(1);
        var large = Colors();
        // White turns to blue on the way, so red has to fall; without this check, two pictures
        // without fog would pass too.
        Assert.InRange(large.Distinct().Count(), 5, 16);
        Scene.All<MeshRenderer>().Single().Mesh = Slope(40);
        foreach (var (a, b) in large.Zip(Colors())) Assert.InRange(Math.Abs(a - b), 0, 1);
    }

    /// <summary>How red it is at some places from near to far.</summary>
    int[] Colors() => [.. Enumerable.Range(0, 16).Select(i => Convert.ToInt32(ColorAt(0, i * 0.1f - 0.75f)[..1], 16))];

    /// <summary>Leads away from the camera in so many strips.</summary>
    static Mesh Slope(int strips)
    {
        var builder = new MeshBuilder();
        for (var i = 0; i < strips; i++)
        {
            var (near, far) = (new Vector3(0, i * 2f / strips - 1, i * 4f / strips - 2), new Vector3(0, (i + 1) * 2f / strips - 1, (i + 1) * 4f / strips - 2));
            var half = new Vector3(0.1f, 0, 0);
            builder.Quad(near - half, far - half, far + half, near + half);
        }
        return builder.Build("Slope");
    }
}
