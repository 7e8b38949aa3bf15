namespace Vesk;

/// <summary>A page about one person: the figure on lit grass, a column that tells who it is, and a sheet with the rest.</summary>
public sealed class PersonPage : Component
{
    /// <summary>Reaches over both sides of the page.</summary>
    public required Image Ground { get; init; }

    public required SimplePressButtonPane Close { get; init; }

    /// <summary>The room of the figure, from the page's upper edge, so that nothing that flies is cut off, to below the sheet's.</summary>
    public required Actor Stage { get; init; }

    /// <summary>Plates, name, gauge and figures below one another; as wide as it says.</summary>
    public required Actor Column { get; init; }

    /// <summary>The chalk page in front of the figure's feet.</summary>
    public required Actor Sheet { get; init; }

    /// <summary>Stands large and pale behind the figure.</summary>
    public required Label Number { get; init; }
}
