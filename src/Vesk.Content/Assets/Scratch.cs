using System.Buffers;

namespace Vesk.Content;

/// <summary>
/// Large arrays for as long as something is being made. They are lent again and again, but the collector may take them as soon as
/// nobody holds the pool: sounds and portraits borrow hundreds of megabytes, and then none for hours.
/// </summary>
static class Scratch<T>
{
    static readonly WeakReference<ArrayPool<T>> kept = new(null!);

    /// <summary>Hold it until everything has been given back.</summary>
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
