using BenchmarkDotNet.Running;

BenchmarkSwitcher.FromAssembly(typeof(Vesk.Benchmarks.Entry).Assembly).Run(args);

namespace Vesk.Benchmarks
{
    /// <summary>Marks this assembly for the switcher.</summary>
    public static class Entry;
}
