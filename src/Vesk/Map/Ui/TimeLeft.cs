namespace Vesk.Map;

static class TimeLeft
{
    /// <summary>Minutes and seconds, "65:30" for more than an hour; "00:00" when it is over.</summary>
    public static string Until(DateTime end)
    {
        var left = end - Time.UtcNow;
        return left > TimeSpan.Zero ? $"{(int)left.TotalMinutes:00}:{left.Seconds:00}" : "00:00";
    }
}
