using System.Buffers;

namespace Vesk.Content;

/// <summary>
/// Large temporary arrays for making assets. They are reused, but the garbage collector may take them as soon as nobody holds the pool:
/// sounds and portraits borrow hundreds of megabytes, and then none for hours.
/// </summary>
static class Scratch<T>
{
    static readonly WeakReference<ArrayPool<T>> kept = new(null!);

    /// <summary>Keep a reference to it until everything has been returned.</summary>
    public static ArrayPool<T> Pool
    {
        get
        {
            lock (kept)
            {
                if (!kept.TryGetTarget(out var pool)) kept.SetTarget(pool = ArrayPool<T>.Create(1 << 24, 64));
                return pool;
            }
        }
    }
}
