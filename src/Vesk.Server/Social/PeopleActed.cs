namespace Vesk.Server;

/// <summary>How far the users whom the server plays have come with what they do at one place.</summary>
internal sealed class PeopleActed
{
    public DateTime Until { get; set; }
}
