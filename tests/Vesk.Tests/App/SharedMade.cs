namespace Vesk.Tests;

/// <summary>Portraits, figures and music take long to make, so the tests that <c>./test</c> runs share theirs.</summary>
static class SharedMade
{
    /// <summary>Empty when the run begins. Null for tests that are run in another way: these keep nothing.</summary>
    public static string? Folder => Environment.GetEnvironmentVariable("VESK_MADE");
}
