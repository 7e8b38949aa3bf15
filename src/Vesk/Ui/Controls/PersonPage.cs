namespace Vesk;

/// <summary>A page about one person: the figure on lit grass, a column that says who it is, and a sheet with the rest.</summary>
public sealed class PersonPage : Component
{
    /// <summary>Extends beyond both sides of the page.</summary>
    public required Image Ground { get; init; }

    public required SimplePressButtonPane Close { get; init; }

    /// <summary>The figure's room: from the top of the page, so that nothing flying is cut off, to below the sheet's upper edge.</summary>
    public required Actor Stage { get; init; }

    /// <summary>Plates, name, gauge and numbers, one below the other, in their own widths.</summary>
    public required Actor Column { get; init; }

    /// <summary>The chalk page in front of the figure's feet.</summary>
    public required Actor Sheet { get; init; }

    /// <summary>Stands large and pale behind the figure.</summary>
    public required Label Number { get; init; }
}
