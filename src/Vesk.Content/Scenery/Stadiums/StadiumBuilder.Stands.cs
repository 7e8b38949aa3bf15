/*
 * Builds the surroundings of the pitch for stadiums that have stands instead of a bowl. AddStands
 * lays the ground, then adds either a clubhouse or up to four stands, all made by AddStand from a
 * direction and a few measures. The faces go into the shared builder and take the colour of the
 * last Paint, so the order of Paint and Face matters. From afar only the ground is left out.
 */
using System.Numerics;

namespace Vesk.Content.Scenery;

/// <content>Grades 1 to 4: a pitch with more stands in each grade; the first has a clubhouse instead.</content>
sealed partial class StadiumBuilder
{
    void AddStands()
    {
        if (!isFar)
        {
            Paint(white);
            // Runs from the outside in, which makes Sweep's normal point up.
            Sweep(0.9f, 0.12f, 0, 0.12f);
            Paint(grass);
            Sweep(0, 0.12f, -7, 0.12f);
        }
        if (size.Grade == 1)
        {
            AddClubhouse();
            return;
        }
        AddStand(0, 11.6f, 12, size.Height, hasRoof: size.Grade > 1);
        // The stand opposite is small and open in grade 2; after that it is as long as the first
        // one, with a roof and 0.8 of its height.
        AddStand(180, 11.6f, size.Grade == 2 ? 7 : 12, size.Grade == 2 ? 1.8f : size.Height * 0.8f, hasRoof: size.Grade > 2);
        if (size.Stands < 4) return;
        AddStand(90, 17, 8, size.Height * 0.8f, hasRoof: true);
        AddStand(270, 17, 8, size.Height * 0.8f, hasRoof: true);
    }

    /// <param name="turn">On which side, in degrees from the far long side.</param>
    void AddStand(float turn, float distance, float half, float height, bool hasRoof)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        // A turn of 0 looks towards +Z and 90 towards +X; along is the level direction at right
        // angles to that.
        Vector3 outwards = new(sin, 0, cos), along = new(cos, 0, -sin);
        var depth = height * 0.9f;
        // The seats, with people.
        Paint(power, shine: 0.25f);
        var slope = Vector3.Normalize(-outwards * height + Vector3.UnitY * depth);
        var first = builder.CornerCount;
        var skin = StadiumSkin.Crowd;
        // Grows with the length, so that people are equally large on each stand: a half of 12
        // shows 0.4 of the strip, a half of 8 about 0.27.
        var repeats = half / 30;
        builder.Corner(At(-half, 0, 0.5f), slope, new(0, skin.Bottom * 0.4f));
        builder.Corner(At(-half, depth, height), slope, new(0, skin.Top));
        builder.Corner(At(half, depth, height), slope, new(repeats, skin.Top));
        builder.Corner(At(half, 0, 0.5f), slope, new(repeats, skin.Bottom * 0.4f));
        // The seats need their own texture places, which Face doesn't offer. Close expects exactly
        // the four corners added since first, in this order.
        Close(first);
        Paint(white);
        Face(outwards, At(-half, depth, 0), At(half, depth, 0), At(half, depth, height), At(-half, depth, height));
        // The same order of corners serves both ends, since Face turns the winding to suit the
        // direction it is given.
        foreach (var end in (ReadOnlySpan<float>)[-1, 1]) Face(along * end, At(end * half, 0, 0), At(end * half, 0, 0.5f), At(end * half, depth, height), At(end * half, depth, 0));
        Paint(power, isBand: true);
        // Stands 0.1 in front of the back wall, as two faces in one plane would flicker.
        Face(outwards, At(-half, depth + 0.1f, height * 0.4f), At(half, depth + 0.1f, height * 0.4f), At(half, depth + 0.1f, height * 0.8f), At(-half, depth + 0.1f, height * 0.8f));
        if (!hasRoof) return;
        Paint(white);
        Face(Vector3.UnitY, At(-half, depth * 0.25f, height + 2.6f), At(half, depth * 0.25f, height + 2.6f), At(half, depth + 0.6f, height + 1.6f), At(-half, depth + 0.6f, height + 1.6f));
        // Closes the gap between the top of the back wall and the rear edge of the roof.
        Face(outwards, At(-half, depth + 0.5f, height), At(half, depth + 0.5f, height), At(half, depth + 0.6f, height + 1.6f), At(-half, depth + 0.6f, height + 1.6f));

        Vector3 At(float x, float out_, float y) => along * x + outwards * (distance + out_) + Vector3.UnitY * y;
    }

    void AddClubhouse()
    {
        const float half = 6.5f, near = 11.8f, far = 16.6f, eaves = 2.8f, ridge = 5.4f;
        Paint(white);
        Face(-Vector3.UnitZ, new(-half, 0, near), new(half, 0, near), new(half, eaves, near), new(-half, eaves, near));
        Face(Vector3.UnitZ, new(-half, 0, far), new(half, 0, far), new(half, eaves, far), new(-half, eaves, far));
        var middle = (near + far) / 2;
        // The five corners of a gable go round in order; Face fills them as a fan from the first,
        // which only works for a convex outline.
        foreach (var end in (ReadOnlySpan<float>)[-half, half])
            Face(new(end, 0, 0), new(end, 0, near), new(end, eaves, near), new(end, ridge, middle), new(end, eaves, far), new(end, 0, far));
        Paint(power);
        // The middle is at 14.2, so side - middle is -3.1 or 3.1 and turns each half of the roof
        // its own way. Above the walls, 2.4 from the ridge, the roof is still about 3.1 high and
        // clears the eaves at 2.8.
        foreach (var side in (ReadOnlySpan<float>)[near - 0.7f, far + 0.7f])
            Face(new(0, 1, side - middle), new(-half - 0.6f, eaves - 0.4f, side), new(half + 0.6f, eaves - 0.4f, side), new(half + 0.6f, ridge, middle), new(-half - 0.6f, ridge, middle));
        // Corner flags.
        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(1, 1), (-1, 1), (1, -1), (-1, -1)])
        {
            // The same half measures as the pitch in AddPitch; change both together, or the flags
            // leave its corners.
            var foot = new Vector3(x * 15.5f, 0, z * 10.2f);
            Board(foot + Vector3.UnitY * 2.4f, foot + Vector3.UnitY * 4.2f, foot + new Vector3(2.4f, 3.3f, 0));
        }
    }
}
