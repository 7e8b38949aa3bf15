namespace Vesk.Server;

/// <summary>Up to when computer-controlled users have acted at one place.</summary>
sealed class PeopleActed
{
    public DateTime Until { get; set; }
}
