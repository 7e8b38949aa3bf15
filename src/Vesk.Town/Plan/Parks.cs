/*
 * Fills a plot's block with a park: areas go to the sheet's grounds, and paths go through Paving
 * to its streets. Positions are shares of the block, 0 to 1 each way, until block.At turns them
 * into points. The dice come by reference and move on with each draw, so a changed number or order
 * of draws shifts the later ones.
 */
using System.Numerics;

namespace Vesk.Town.Plan;

/// <summary>A lawn with four curved paths that meet; larger ones have a wood, the largest a pond.</summary>
static class Parks
{
    public static void Build(Site site, Plot plot, ref Dice dice, Sheet sheet)
    {
        var block = plot.Block;
        sheet.Grounds.Add(new(GroundKind.Park, [block.Outline(Block.Pavement, 9)]));
        var size = Math.Min(block.Size.X, block.Size.Y);
        if (size > 85) sheet.Grounds.Add(new(GroundKind.Wood, [Blob(block, new(0.24f, 0.6f), size * 0.15f, ref dice)]));
        if (size > 110) sheet.Grounds.Add(new(GroundKind.Lake, [Blob(block, new(0.78f, 0.46f), size * 0.12f, ref dice)]));

        var meeting = new Vector2(dice.Between(0.45, 0.65), dice.Between(0.4, 0.6));
        // In these ranges the gates lie left, right, below and above the meeting point, so each
        // path arrives from a side of its own.
        Path(new(dice.Between(0.2, 0.35), 1), isUpright: true);
        Path(new(dice.Between(0.7, 0.85), 0), isUpright: true);
        Path(new(0, dice.Between(0.15, 0.3)), isUpright: false);
        Path(new(1, dice.Between(0.75, 0.9)), isUpright: false);

        // Leaves the street at a right angle, and meets the other paths at one.
        void Path(Vector2 gate, bool isUpright)
        {
            var bend = isUpright ? new Vector2(gate.X, meeting.Y) : new Vector2(meeting.X, gate.Y);
            Paving.Lay(site, StreetKind.Path, share =>
            {
                // A quadratic Bézier curve: it sets out towards the bend and arrives from there.
                var point = Vector2.Lerp(Vector2.Lerp(gate, bend, share), Vector2.Lerp(bend, meeting, share), share);
                return block.At(point.X, point.Y);
            }, sheet.Streets);
        }
    }

    /// <summary>A round shape with a few dents.</summary>
    static Vector2[] Blob(Block block, Vector2 centre, float radius, ref Dice dice)
    {
        var size = block.Size;
        float first = dice.Between(0, Math.Tau), second = dice.Between(0, Math.Tau);
        var blob = new Vector2[20];
        for (var i = 0; i < blob.Length; i++)
        {
            var angle = i * MathF.Tau / blob.Length;
            // Whole waves per turn close the outline. The reach stays within 0.8 to 1.2 of the
            // radius, so 12 to 18 m for 15.
            var reach = radius * (1 + 0.12f * MathF.Sin(2 * angle + first) + 0.08f * MathF.Sin(3 * angle + second));
            blob[i] = block.At(centre.X + MathF.Cos(angle) * reach / size.X, centre.Y + MathF.Sin(angle) * reach / size.Y);
        }
        return blob;
    }
}
