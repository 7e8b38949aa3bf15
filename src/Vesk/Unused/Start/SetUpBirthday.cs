using System.Globalization;

namespace Vesk.Start;

/// <summary>The page with the birthday. What isn't filled in is 0.</summary>
public sealed class SetUpBirthday : Component
{
    public required TextField DayField { get; init; }
    public required TextField MonthField { get; init; }
    public required TextField YearField { get; init; }

    public int Day => NumberIn(DayField);
    public int Month => NumberIn(MonthField);
    public int Year => NumberIn(YearField);

    static int NumberIn(TextField field) => int.TryParse(field.Text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
