namespace Vesk.Server;

/// <summary>Whose a name is. Its key is the name in the form in which names that look alike are equal.</summary>
sealed class TakenName
{
    public Ulid User { get; set; }
}
