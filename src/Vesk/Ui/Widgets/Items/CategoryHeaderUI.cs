namespace Vesk;

/// <summary>The sections of the item box.</summary>
public enum Category
{
    None = 0,
    Battle = 2,
    Enhance = 3,
    Boost = 4,
    Stadium = 5
}

/// <summary>The heading of one such section.</summary>
public sealed class CategoryHeaderUI : Component
{
    public required Category ItemCategory { get; init; }
}
