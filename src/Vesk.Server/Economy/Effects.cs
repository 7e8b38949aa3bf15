namespace Vesk.Server;

/// <summary>The effects of items that a user has used, while they last.</summary>
sealed class Effects
{
    public List<Effect> Running { get; set; } = [];

    /// <summary>The key that a duel's start sends, and the effects that were active when the duel was prepared.</summary>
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
