namespace Vesk.Server;

/// <summary>The footballers who are a user's friends, and the hearts that the user has collected for each.</summary>
sealed class FriendPlayers
{
    /// <summary>One per master id, oldest first.</summary>
    public List<Card> Cards { get; set; } = [];

    /// <summary>Cards that only another version of the game knows, kept until it runs again.</summary>
    public List<Card> Absent { get; set; } = [];

    /// <summary>By the footballer's base id, regardless of which of their cards the user holds.</summary>
    public Dictionary<long, int> Hearts { get; set; } = [];

    internal sealed class Card
    {
        public Ulid Key { get; set; }
        public long MasterId { get; set; }
        public int Points { get; set; }

        /// <summary>How often the friendship's level limit has been broken.</summary>
        public int Breaks { get; set; }

        public bool IsLocked { get; set; }
        public long Uses { get; set; }
        public DateTime Since { get; set; }
    }
}
