namespace Vesk.Server;

/// <summary>What the items do that a user has used, for as long as they do it.</summary>
sealed class Effects
{
    public List<Effect> Running { get; set; } = [];

    /// <summary>Those that held when a duel was last prepared, and the key that the duel's start brings.</summary>
    public Ulid FreezeKey { get; set; }

    public List<Effect> Frozen { get; set; } = [];

    internal sealed class Effect
    {
        public Ulid Key { get; set; }
        public int Item { get; set; }
        public DateTime Start { get; set; }
        public DateTime End { get; set; }
    }
}
