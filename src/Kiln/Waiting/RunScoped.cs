namespace Kiln;

/// <summary>A static value that belongs to one run of the game: rebooting or signing out resets it.</summary>
public sealed class RunScoped<T> : IRunScoped
{
    readonly Func<T> first;
    Lazy<T>? made;
    T? value;
    bool isSet;

    public RunScoped(Func<T> first)
    {
        this.first = first;
        GameRun.Add(this);
    }

    public RunScoped() : this(() => default!)
    {
    }

    public T Value
    {
        get => isSet ? value! : (made ??= new(first)).Value;
        set
        {
            this.value = value;
            isSet = true;
        }
    }

    void IRunScoped.Reset()
    {
        var old = isSet ? value : made is { IsValueCreated: true } ? made.Value : default;
        (value, isSet, made) = (default, false, null);
        (old as IDisposable)?.Dispose();
    }
}

interface IRunScoped
{
    void Reset();
}

/// <summary>The current run of the game, from boot to reboot.</summary>
public static class GameRun
{
    static readonly List<IRunScoped> values = [];

    /// <summary>Owns the waits of plain classes.</summary>
    public static Waits Waits { get; private set; } = new();

    /// <summary>Ends everything that belongs to this run and resets all run-scoped values.</summary>
    public static void Reset()
    {
        Waits.End();
        Waits = new();
        IRunScoped[] all;
        lock (values) all = [.. values];
        foreach (var value in all) value.Reset();
    }

    internal static void Add(IRunScoped value)
    {
        lock (values) values.Add(value);
    }
}
