namespace Vesk.Town.Plan;

/// <summary>A piece of the town between four avenues. Its streets and houses are created on demand.</summary>
sealed class Cell
{
    readonly Site site;
    readonly Layout layout;
    Sheet? sheet;

    public Cell(CellId id)
    {
        site = new Site(id);
        layout = new Layout(site);
        Bounds = Box.Around(Array.ConvertAll(layout.Edge, site.Flatten));
        if (layout.Plots.FirstOrDefault(plot => plot.Use == PlotUse.Stadium) is { } plaza)
            Plaza = new(id.Number, site.PlaceAt(plaza.Block.Centre));
    }

    public CellId Id => site.Id;

    public Plaza? Plaza { get; }

    /// <summary>On the flat map, in metres from the equator and Greenwich.</summary>
    public (double East, double North) Corner => site.Corner;

    /// <summary>The ground that the cell covers. Like the sheet, on the flat map in metres from the corner.</summary>
    public Box Bounds { get; }

    /// <summary>Made twice if two threads ask at once, but always the same.</summary>
    public Sheet Sheet => sheet ??= Draw();

    Sheet Draw()
    {
        var drawn = new Sheet();
        var houses = new Houses(site, drawn);
        var dice = new Dice(Id.Number, purpose: 4);
        foreach (var plot in layout.Plots) drawn.Grounds.Add(new(Surface(plot), [plot.Block.Outline(0, 0)]));
        foreach (var plot in layout.Plots) Build(plot);
        foreach (var way in layout.Ways) Paving.Lay(site, way.Kind, way.At, drawn.Streets);

        var flat = new Sheet();
        flat.Add(drawn, _ => true, site.Flatten);
        return flat;

        void Build(Plot plot)
        {
            switch (plot.Use)
            {
                case PlotUse.Houses: houses.FillRows(plot); break;
                case PlotUse.School: houses.BuildSchool(plot); break;
                case PlotUse.Square: houses.BuildKiosk(plot); break;
                case PlotUse.Park: Parks.Build(site, plot, ref dice, drawn); break;
                case PlotUse.Stadium: drawn.Grounds.Add(new(GroundKind.Stadium, [plot.Block.Outline(Block.Pavement, 9)])); break;
            }
        }
    }

    static GroundKind Surface(Plot plot) => plot.Use switch
    {
        PlotUse.School => GroundKind.School,
        PlotUse.Square => GroundKind.Square,
        _ => plot.Density > Plot.Centre ? GroundKind.Commercial : GroundKind.Residential,
    };
}
