namespace Vesk;

/// <summary>One of the options of an open <see cref="OriginalDropdownController"/>.</summary>
sealed class OriginalDropdownItem : Component
{
    public required SimplePressButtonPane ItemButton { get; init; }
    public required CardFace Face { get; init; }
    public required Label LabelText { get; init; }
    public required Actor CheckMark { get; init; }
}
