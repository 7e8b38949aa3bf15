namespace Vesk.Server.Tests.Load;

/// <summary>A measurement, for a quiet machine and a release build. Runs only when VESK_LOAD is set.</summary>
public sealed class LoadFactAttribute : FactAttribute
{
    public LoadFactAttribute()
    {
        if (Environment.GetEnvironmentVariable("VESK_LOAD") is null) Skip = "Set VESK_LOAD to measure.";
    }
}
