/*
 * Setting Level writes the number and its successor into two labels, so 12 gives 12 and 13; until
 * then they keep their earlier text.
 */
using System.Globalization;

namespace Vesk;

/// <summary>A level and the one after it.</summary>
public sealed class LevelStepUI : Component
{
    public required Label Now { get; init; }
    public required Label Next { get; init; }

    public int Level
    {
        get;
        set
        {
            field = value;
            Now.Text = value.ToString(CultureInfo.InvariantCulture);
            Next.Text = (value + 1).ToString(CultureInfo.InvariantCulture);
        }
    }
}
