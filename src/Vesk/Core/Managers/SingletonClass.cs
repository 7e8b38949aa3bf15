namespace Vesk;

/// <summary>A plain object that is made on first use and belongs to one run of the game.</summary>
public abstract class SingletonClass<T> where T : SingletonClass<T>, new()
{
    static readonly RunScoped<T> instance = new(static () => new T());

    public static T Instance => instance.Value;
}
