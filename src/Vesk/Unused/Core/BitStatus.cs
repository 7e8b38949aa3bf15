namespace Vesk;

/// <summary>A fixed number of flags; the one behind the last can be used too.</summary>
public sealed class BitStatus
{
    int size;
    int[] bits;

    public BitStatus(int size) => (this.size, bits) = (size, new int[size / 32 + 1]);

    public BitStatus(BitStatus array) : this(0) => Copy(array);

    /// <summary>Takes over the other's flags and size. An empty one only clears these.</summary>
    public void Copy(BitStatus array)
    {
        if (array.size == 0) Clear();
        else (size, bits) = (array.size, [.. array.bits]);
    }

    public void Clear() => Array.Clear(bits);

    public int GetWorkSize() => bits.Length;

    public bool Is(int index) => index <= size && (bits[index / 32] >> index % 32 & 1) != 0;

    public bool Get(int index) => Is(index);

    public void Set(int index, bool set)
    {
        if (index > size) return;
        if (set) bits[index / 32] |= 1 << index % 32;
        else bits[index / 32] &= ~(1 << index % 32);
    }
}
