using System.Numerics;

namespace Vesk;

public static class MathUtility
{
    /// <summary>A share of a whole number that never becomes nothing: the least is 1, with the number's sign.</summary>
    public static int CalcRatio(int input, int child, int parent)
    {
        var share = parent == 0 ? 0 : (int)((long)input * child / parent);
        return share != 0 ? share : Math.Sign(input);
    }

    /// <summary>One step towards a target, not beyond it.</summary>
    public static int Approatch(int number, int target, int moveSpeed)
    {
        if (moveSpeed == 0) return number;
        if (Math.Abs((long)target - number) < Math.Abs((long)moveSpeed)) return target;
        return target > number ? number + moveSpeed : number - moveSpeed;
    }

    /// <summary>Where two lines from point to point meet; ends count.</summary>
    public static bool LineSegmentsIntersection(out Vector2 intersection, Vector2 p1, Vector2 p2, Vector2 p3, Vector2 p4)
    {
        intersection = Vector2.Zero;
        var (r, s, between) = (p2 - p1, p4 - p3, p3 - p1);
        var area = Cross(r, s);
        if (area == 0) return false;
        var (u, t) = (Cross(between, r) / area, Cross(between, s) / area);
        if (u is < 0 or > 1 || t is < 0 or > 1) return false;
        intersection = p1 + r * t;
        return true;
    }

    /// <summary>The same on the ground.</summary>
    public static bool LineSegmentsIntersection(out Vector3 intersection, Vector3 p1, Vector3 p2, Vector3 p3, Vector3 p4)
    {
        var meet = LineSegmentsIntersection(out Vector2 point, new(p1.X, p1.Z), new(p2.X, p2.Z), new(p3.X, p3.Z), new(p4.X, p4.Z));
        intersection = new(point.X, 0, point.Y);
        return meet;
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
