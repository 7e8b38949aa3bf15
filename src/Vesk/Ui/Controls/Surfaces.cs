namespace Vesk;

/// <summary>Begins a part of a page.</summary>
public sealed class Section : Component
{
    public required Label Label { get; init; }
}

/// <summary>A number or time on a dark plate.</summary>
public sealed class Chip : Component
{
    public required Label Label { get; init; }
    public required Image Icon { get; init; }
}

/// <summary>The parts of a menu that a screen fills.</summary>
public sealed class MenuFrame : Component
{
    public required Label Title { get; init; }
    public required SimplePressButtonPane Close { get; init; }

    /// <summary>The chalk page below the head.</summary>
    public required Actor Sheet { get; init; }
}

/// <summary>Stands where a list would be.</summary>
public sealed class Empty : Component
{
    public required Label Title { get; init; }
    public required Label Hint { get; init; }
}
