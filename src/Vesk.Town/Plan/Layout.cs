/*
 * Plans a cell completely in its constructor; afterwards the results are only read. Cut splits the
 * cell recursively, collecting streets in ways and finished blocks in blocks. Share then surveys
 * those blocks, picks the stadium's and lets Choose decide the use of the others. One dice runs
 * through all these steps, so their order is part of the result: the block size must be rolled
 * before the first cut, and the cuts finished before uses are chosen.
 */
using System.Numerics;

namespace Vesk.Town.Plan;

/// <summary>
/// The streets and blocks of a cell: the ground between four avenues, cut in two until the blocks are small enough.
/// The squarest dry block stays free for a stadium.
/// </summary>
sealed class Layout
{
    /// <summary>A stadium takes 66 m.</summary>
    const float SmallestPlaza = 66;

    readonly Patch patch;
    readonly List<Way> ways = [];
    readonly List<Block> blocks = [];
    readonly double blockSize;
    Dice dice;
    bool wantsBigPark;

    public Layout(Site site)
    {
        var (row, column) = site.Id;
        dice = new Dice(site.Id.Number, purpose: 2);
        patch = new Patch(site.Band, column, row);
        // At density 0.5 and a roll of 0.5 this is 76 m, or 106 with the bonus; blocks are cut
        // while their longer side exceeds 1.35 times that.
        blockSize = 70 + 24 * (1 - site.SpotAt(patch.At(0.5f, 0.5f)).Density) * dice.Roll() + (dice.Chance(0.2) ? 30 : 0);
        wantsBigPark = dice.Chance(0.09);

        // Just the southern and western avenues are added, since the other two are the first
        // avenues of the neighbouring cells and would be laid twice.
        ways.Add(new(patch, Avenue(row), Vector2.Zero, Vector2.UnitX));
        ways.Add(new(patch, Avenue(column), Vector2.Zero, Vector2.UnitY));
        // All four avenues still take half their width from the block. Wrap gives the last
        // column's eastern avenue the number 0, as the cell beyond the date line sees it.
        Cut(0, new(patch, 0, 1, 1, 0, new(Half(Avenue(row)), Half(Avenue(site.Band.Wrap(column + 1))), Half(Avenue(row + 1)), Half(Avenue(column)))));
        Plots = Share(site);
    }

    public IReadOnlyList<Way> Ways => ways;

    public IReadOnlyList<Plot> Plots { get; }

    /// <summary>Points around the whole cell, including its avenues.</summary>
    public Vector2[] Edge => new Block(patch, 0, 1, 1, 0, default).Outline(-Half(StreetKind.Primary), 0);

    bool IsBig(Block block) => Math.Max(block.Size.X, block.Size.Y) > 1.35 * blockSize;

    static StreetKind Avenue(int number) => number % 3 == 0 ? StreetKind.Primary : StreetKind.Secondary;

    static float Half(StreetKind kind) => kind.Width() / 2;

    void Cut(int depth, Block block)
    {
        // The first block reached after two cuts stays whole. If it is still big, Choose makes it
        // a park for that very reason. Clearing the flag limits this to one block per cell.
        var isBigPark = wantsBigPark && depth == 2;
        if (isBigPark || !IsBig(block))
        {
            wantsBigPark &= !isBigPark;
            blocks.Add(block);
            return;
        }

        var kind = depth == 0 ? StreetKind.Tertiary : StreetKind.Minor;
        // A part keeps at most 63% of the side that was cut, so the recursion ends.
        var share = dice.Between(0.37, 0.63);
        if (block.Size.X > block.Size.Y)
        {
            var middle = block.West + (block.East - block.West) * share;
            ways.Add(new(patch, kind, new(middle, block.South), new(middle, block.North)));
            Cut(depth + 1, block with { East = middle, Streets = block.Streets with { East = Half(kind) } });
            Cut(depth + 1, block with { West = middle, Streets = block.Streets with { West = Half(kind) } });
        }
        else
        {
            var middle = block.South + (block.North - block.South) * share;
            ways.Add(new(patch, kind, new(block.West, middle), new(block.East, middle)));
            Cut(depth + 1, block with { North = middle, Streets = block.Streets with { North = Half(kind) } });
            Cut(depth + 1, block with { South = middle, Streets = block.Streets with { South = Half(kind) } });
        }
    }

    Plot[] Share(Site site)
    {
        var plots = blocks.Select(block => Survey(site, block)).ToArray();
        // The ratio of usable short side to full long side is highest for the squarest block.
        var plaza = plots.Where(plot => plot is { WaterDistance: > 60, RailDistance: > 50 } && !IsBig(plot.Block) && ShortSide(plot.Block) > SmallestPlaza)
            .MaxBy(plot => ShortSide(plot.Block) / Math.Max(plot.Block.Size.X, plot.Block.Size.Y));
        // The stadium's plot makes no roll. Collecting into an array runs Choose once per plot; a
        // lazy sequence would roll again at each reading.
        return [.. plots.Select(plot => plot with { Use = plot == plaza ? PlotUse.Stadium : Choose(plot) })];
    }

    static float ShortSide(Block block) => Math.Min(
        block.Size.X - block.Streets.West - block.Streets.East,
        block.Size.Y - block.Streets.South - block.Streets.North) - 2 * Block.Pavement;

    static Plot Survey(Site site, Block block)
    {
        var middle = site.SpotAt(block.Centre);
        double water = middle.WaterDistance, rail = Math.Abs(middle.RailDistance);
        // Far from water and rail the centre is enough. Nearer, eight points on the edge are
        // sampled too, and the least distances count.
        if (Math.Min(water, rail) < 300)
        {
            foreach (var (east, north) in (ReadOnlySpan<(float, float)>)[(0, 0), (0.5f, 0), (1, 0), (1, 0.5f), (1, 1), (0.5f, 1), (0, 1), (0, 0.5f)])
            {
                var spot = site.SpotAt(block.At(east, north));
                water = Math.Min(water, spot.WaterDistance);
                rail = Math.Min(rail, Math.Abs(spot.RailDistance));
            }
        }
        return new(block, PlotUse.Houses, middle.Density, water, rail);
    }

    PlotUse Choose(Plot plot)
    {
        // The dice is rolled here only for a block that is not big and lies within 15 m of water.
        if (IsBig(plot.Block) || plot.WaterDistance < 15 && dice.Chance(0.55)) return PlotUse.Park;
        var chance = dice.Roll();
        if (chance < 0.085) return PlotUse.Park;
        // A block too small for a school falls through to houses, as its roll can't exceed 0.965.
        if (chance < 0.15 && Math.Min(plot.Block.Size.X, plot.Block.Size.Y) > 60) return PlotUse.School;
        return chance > 0.965 && plot.Density > 0.45 ? PlotUse.Square : PlotUse.Houses;
    }
}
