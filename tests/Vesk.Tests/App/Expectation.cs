using System.Diagnostics;
using Kiln;

namespace Vesk.Tests;

/// <summary>Waits for what a test expects. Whoever reads only the output of a failed test must understand why it never came.</summary>
static class Expectation
{
    public static void StepUntil(Func<bool> condition, string what, Action step, IEnumerable<string> errors, double seconds = 20)
    {
        for (var clock = Stopwatch.StartNew(); !condition(); Thread.Yield())
        {
            step();
            if (clock.Elapsed.TotalSeconds > seconds) throw new TimeoutException(Report(InVain(condition, what), errors));
        }
    }

    /// <param name="what">The condition as it stands in the code.</param>
    public static string InVain(Func<bool> condition, string what) =>
        $"Waited in vain for: {what.Replace("() => ", "")}{string.Concat(ValuesIn(condition, depth: 3).Distinct().Select(value => $"\n  {value}"))}";

    public static string Report(string problem, IEnumerable<string> errors)
    {
        var dialogs = Scenes.All<Dialog>().Where(dialog => dialog.Panel.IsOpen()).Select(dialog => $"\"{$"{dialog.Title.Text} {dialog.Text.Text}".Trim()}\"");
        return $"""
            {problem}
            Open screens: {string.Join(", ", Scenes.Open.Select(scene => scene.Name).Concat(dialogs))}; locks: {UILockManager.Instance?.GetLockCount() ?? 0}
            Logged errors: {string.Join('\n', errors.DefaultIfEmpty("none"))}
            """;
    }

    /// <summary>The numbers and texts that a condition refers to, also by way of another condition.</summary>
    static IEnumerable<string> ValuesIn(Delegate condition, int depth) => condition.Target is not { } scope || depth == 0 ? [] : scope.GetType().GetFields().SelectMany(field => field.GetValue(scope) switch
    {
        IConvertible value => [$"{field.Name}: {value}"],
        Delegate inner => ValuesIn(inner, depth - 1),
        _ => []
    });
}
