namespace Vesk.Server;

/// <summary>How far the users whom the server plays have come with what they do at one place.</summary>
sealed class PeopleActed
{
    public DateTime Until { get; set; }
}
