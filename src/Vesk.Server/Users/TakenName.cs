namespace Vesk.Server;

/// <summary>Who owns a name. Its key is the name in a form that is the same for all names that look alike.</summary>
sealed class TakenName
{
    public Ulid User { get; set; }
}
