namespace Vesk.Town.Plan;

enum PlotUse
{
    Houses,
    Park,
    School,
    Square,
    Stadium,
}

/// <summary>A block and what stands on it. Water and rail are the least distances found on it, in metres.</summary>
sealed record Plot(Block Block, PlotUse Use, double Density, double WaterDistance, double RailDistance)
{
    /// <summary>The density from which a plot belongs to the centre.</summary>
    public const double Centre = 0.66;
}
