using System.Globalization;

namespace Vesk;

/// <summary>How many people call a stadium their home.</summary>
public sealed class HomeRegisteredCountUI : Component
{
    public required Label HomeRegisteredCount { get; init; }

    public int RegisteredCount
    {
        set => HomeRegisteredCount.SetStringID("Person", value.ToString("N0", CultureInfo.CurrentCulture));
    }
}
