/*
 * Turns points of the resting figure into texture coordinates, with one nested class for each kind
 * of garment or skin. Find picks the chart by name, Seams gives the functions whose zero lines
 * part the texture, and Place maps one corner of a triangle. Place takes its side of a seam from
 * the triangle's middle, so that the three corners land in the same patch even when some lie
 * exactly on the seam.
 */
using System.Numerics;

namespace Vesk.Content.People;

/// <summary>How a piece unrolls on its texture. Lengths are metres of the figure at rest; 0, 0 is the texture's upper left corner.</summary>
abstract class Chart
{
    static readonly Vector3 shoulder = new(0.174f, 1.306f, -0.008f);
    static readonly Vector3 wrist = new(0.4665f, 0.9574f, -0.004f);
    static readonly Vector3 alongArm = new(0.643f, -0.766f, 0);
    static readonly Vector3 outOfArm = new(0.766f, 0.643f, 0);

    /// <summary>
    /// Only shirt and shorts use end. A swatch carries its number in its name, as in "swatch3".
    /// </summary>
    public static Chart? Find(string? name, float end) => name switch
    {
        null => null,
        "face" => new Face(),
        "shirt" => new Shirt(end),
        "shorts" => new Shorts(end),
        "sock" => new Sock(),
        "shoe" => new Shoe(),
        "glove" => new Glove(),
        _ when name.StartsWith("swatch", StringComparison.Ordinal) => new Swatch(int.Parse(name.AsSpan("swatch".Length))),
        _ => throw new InvalidDataException($"There is no texture chart called \"{name}\".")
    };

    /// <summary>The texture is cut where these are 0.</summary>
    public virtual Func<Vector3, float>[] Seams => [];

    /// <param name="middle">The middle of the triangle that the corner belongs to: it tells on which side of a seam to look.</param>
    public abstract Vector2 Place(Vector3 corner, Vector3 middle);

    /// <summary>The corner's angle round an axis, within half a turn of the middle's.</summary>
    static float Angle(float y, float x, float middleY, float middleX)
    {
        var angle = MathF.Atan2(y, x);
        var middle = MathF.Atan2(middleY, middleX);
        // Keeps a triangle from stretching across the whole texture where Atan2 jumps: with the
        // middle at 170 degrees, a corner at -175 becomes 185.
        if (angle - middle > MathF.PI) angle -= MathF.Tau;
        else if (middle - angle > MathF.PI) angle += MathF.Tau;
        return angle / MathF.Tau;
    }

    /// <summary>
    /// Folds the left side onto the right, so that one shoulder and one wrist serve both arms.
    /// </summary>
    static Vector3 Right(Vector3 p) => p with { X = MathF.Abs(p.X) };

    sealed class Face : Chart
    {
        /// <summary>
        /// The angle becomes an arc at a radius of 0.125 m on a texture 0.3 m wide and high. What
        /// lies beyond is clamped to the border.
        /// </summary>
        public override Vector2 Place(Vector3 corner, Vector3 middle) =>
            Vector2.Clamp(new(0.5f - Angle(corner.X, corner.Z, middle.X, middle.Z) * MathF.Tau * 0.125f / 0.3f, (1.74f - corner.Y) / 0.3f), Vector2.Zero, Vector2.One);
    }

    sealed class Shirt(float end) : Chart
    {
        const float SideSeam = -0.012f;

        public override Func<Vector3, float>[] Seams => [Sleeve, p => p.Z - SideSeam];

        /// <summary>
        /// Positive only where both terms are: outside |x| = 0.158 and above a line that falls by
        /// half a metre per metre outwards.
        /// </summary>
        static float Sleeve(Vector3 p) => MathF.Min(MathF.Abs(p.X) - 0.158f, p.Y - 1.115f + 0.5f * (MathF.Abs(p.X) - 0.165f));

        public override Vector2 Place(Vector3 corner, Vector3 middle)
        {
            if (Sleeve(middle) > 0)
            {
                var (q, m) = (Right(corner) - shoulder, Right(middle) - shoulder);
                // A full turn takes 0.4 of the width, so each sleeve has its own half. Along the
                // arm, v runs from 0.68 just before the shoulder to 0.90 at end.
                var angle = 0.4f * Angle(q.Z, Vector3.Dot(q, outOfArm), m.Z, Vector3.Dot(m, outOfArm));
                return new(middle.X < 0 ? 0.25f + angle : 0.75f - angle, 0.68f + (Vector3.Dot(q, alongArm) + 0.05f) / (end + 0.05f) * 0.22f);
            }
            // Unrolls the trunk as a cylinder of radius 0.2 m: x = 0.1 gives an arc of 0.105 m, or
            // 0.119 of the 0.88 m width. The clamp keeps Asin from returning NaN further out.
            var across = 0.2f * MathF.Asin(Math.Clamp(corner.X / 0.2f, -1, 1)) / 0.88f;
            return new(middle.Z > SideSeam ? 0.25f - across : 0.75f + across, (1.40f - corner.Y) / 0.56f * 0.625f);
        }
    }

    sealed class Shorts(float end) : Chart
    {
        public override Func<Vector3, float>[] Seams => [p => p.X];

        public override Vector2 Place(Vector3 corner, Vector3 middle)
        {
            var angle = 0.4f * Angle(Across(corner), corner.Z, Across(middle), middle.Z);
            return new(middle.X > 0 ? 0.25f - angle : 0.75f + angle, (0.98f - corner.Y) / (0.98f - end) * 0.894f);
        }

        /// <summary>
        /// Offset from the leg's axis, which moves outwards on the way down: |x| is 0.084 at a
        /// height of 0.84 and 0.14 at 0.34.
        /// </summary>
        static float Across(Vector3 p) => MathF.Abs(p.X) - 0.084f - (0.84f - p.Y) * 0.112f;
    }

    sealed class Sock : Chart
    {
        public override Vector2 Place(Vector3 corner, Vector3 middle) =>
            new(0.5f + 0.8f * Angle(Across(corner), corner.Z + 0.008f, Across(middle), middle.Z + 0.008f), (0.46f - corner.Y) / 0.42f * 0.92f);

        static float Across(Vector3 p) => MathF.Abs(p.X) - 0.1205f - (0.425f - p.Y) * 0.06f;
    }

    sealed class Shoe : Chart
    {
        /// <summary>
        /// A plain view from the side: x is ignored, so both shoes and both their sides share one
        /// picture.
        /// </summary>
        public override Vector2 Place(Vector3 corner, Vector3 middle) => new((corner.Z + 0.10f) / 0.32f, (0.13f - corner.Y) / 0.13f * 0.92f);
    }

    sealed class Glove : Chart
    {
        public override Func<Vector3, float>[] Seams => [Back];

        static float Back(Vector3 p) => Vector3.Dot(Right(p) - wrist, outOfArm);

        public override Vector2 Place(Vector3 corner, Vector3 middle)
        {
            var q = Right(corner) - wrist;
            // The sign of Back picks the half of the texture; left and right gloves share both
            // halves.
            return new((Back(middle) > 0 ? 0.25f : 0.75f) + q.Z / 0.4f, (Vector3.Dot(q, alongArm) + 0.05f) / 0.26f);
        }
    }

    sealed class Swatch(int number) : Chart
    {
        /// <summary>
        /// Every corner gets the same point, the middle of one of eight columns, so the piece has a
        /// single colour: number 3 gives 0.4375.
        /// </summary>
        public override Vector2 Place(Vector3 corner, Vector3 middle) => new((number + 0.5f) / 8, 0.965f);
    }
}
