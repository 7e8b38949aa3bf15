namespace Vesk;

/// <summary>A row of an <see cref="EnumeratableObject{TParam}"/>.</summary>
public abstract class StringID
{
    public string ID { get; init; } = "";
}
