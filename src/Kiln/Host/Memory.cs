using System.Runtime.InteropServices;

namespace Kiln;

/// <summary>
/// Keeps the process small. With plenty of free memory the runtime hardly ever collects, and pictures on the graphics card live as
/// long as the garbage that refers to them.
/// </summary>
public static class Memory
{
    /// <summary>Growth that isn't worth a hitch.</summary>
    const long Little = 64 << 20;

    const int LargeBlocks = -3, LargeSize = 256 << 10;
    const int FreeEnd = -1, KeptSize = 16 << 20;

    static long kept;

    /// <summary>
    /// Linux only: returns large blocks to the system as soon as they are freed. Otherwise the process hoards more and more of them,
    /// above all with software rendering. There each frame borrows a hundred blocks of 64 to 132 KB, which must stay in the process:
    /// the system zeroes whatever it hands out, and that took longer than the drawing.
    /// </summary>
    public static void GiveBackLargeBlocks()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            SetOption(LargeBlocks, LargeSize);
            SetOption(FreeEnd, KeptSize);
        }
        catch (EntryPointNotFoundException)
        {
            // Not the usual C library; this one manages memory its own way.
        }
    }

    /// <summary>Call this when a hitch would go unnoticed. Does nothing unless the process has grown since the last time.</summary>
    public static void Tidy()
    {
        if (Environment.WorkingSet < kept + Little) return;
        KilnHost.Current.Sound.KeepPlayingDuring(static () => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true));
        kept = Environment.WorkingSet;
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetOption(int option, int value);
}
