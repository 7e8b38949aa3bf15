namespace Vesk;

/// <summary>The heading of a section.</summary>
public sealed class Section : Component
{
    public required Label Label { get; init; }
}

/// <summary>A number or time on a dark plate.</summary>
public sealed class Chip : Component
{
    public required Label Label { get; init; }
    public required Image Icon { get; init; }

    /// <summary>Leads to more of it; only where <see cref="Ui.Stock"/> built the chip.</summary>
    public SimplePressButtonPane? Plus { get; init; }
}

/// <summary>One line of a card with several facts.</summary>
public sealed class Line : Component
{
    public required Label Label { get; init; }
    public required Label Value { get; init; }
}

/// <summary>Takes the place of an empty list.</summary>
public sealed class Empty : Component
{
    public required Label Title { get; init; }
    public required Label Hint { get; init; }
}
