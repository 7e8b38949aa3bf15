namespace Vesk.Server;

/// <summary>Whom a user follows, which is always mutual, and pending requests.</summary>
sealed class Follows
{
    public Dictionary<Ulid, Follow> Followed { get; set; } = [];

    /// <summary>Requests that the user has sent, and when.</summary>
    public Dictionary<Ulid, DateTime> Sent { get; set; } = [];

    /// <summary>Requests that wait for the user's answer, and when they came.</summary>
    public Dictionary<Ulid, DateTime> Received { get; set; } = [];

    /// <summary>The last day on which a computer-controlled user asked to follow this one.</summary>
    public DateTime LastMet { get; set; }

    internal sealed class Follow
    {
        public DateTime Asked { get; set; }
        public DateTime Since { get; set; }
        public long Warps { get; set; }
    }
}
