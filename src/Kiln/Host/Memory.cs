using System.Runtime.InteropServices;

namespace Kiln;

/// <summary>
/// Keeps the process small. The runtime sees much free memory and hardly ever collects, and pictures on the graphics card wait with
/// the garbage that knows them.
/// </summary>
public static class Memory
{
    /// <summary>Not worth a hitch.</summary>
    const long Little = 64 << 20;

    const int LargeBlocks = -3, LargeSize = 256 << 10;
    const int FreeEnd = -1, KeptSize = 16 << 20;

    static long kept;

    /// <summary>
    /// Linux alone: blocks of this size go back to the system as soon as they are free. Otherwise it keeps more and more of them, above
    /// all where the processor draws. There each frame borrows a hundred blocks of 64 to 132 KB, which must stay at hand: the system
    /// empties whatever it gives out anew, and that took longer than the drawing.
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
            // Another C library than the usual one, which has its own ways.
        }
    }

    /// <summary>Call it at moments when nobody sees a hitch. It does nothing unless the process has grown since the last time.</summary>
    public static void Tidy()
    {
        if (Environment.WorkingSet < kept + Little) return;
        KilnHost.Current.Sound.PlayOn(static () => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true));
        kept = Environment.WorkingSet;
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetOption(int option, int value);
}
