namespace Vesk.Server;

/// <summary>Finds a user by the short number that users tell each other; the number is its key.</summary>
sealed class UserNumber
{
    public Ulid User { get; set; }
}
