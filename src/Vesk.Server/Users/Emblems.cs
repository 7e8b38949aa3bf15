namespace Vesk.Server;

/// <summary>The awards that a user has won, and the one shown beside their name.</summary>
sealed class Emblems
{
    public List<Emblem> Won { get; set; } = [];

    public int Shown { get; set; }

    internal sealed class Emblem
    {
        public Ulid Key { get; set; }
        public int Award { get; set; }
        public DateTime Time { get; set; }
    }
}
