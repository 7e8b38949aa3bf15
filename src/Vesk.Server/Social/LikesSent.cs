namespace Vesk.Server;

/// <summary>Whom a user has sent a like on their last day of sending any.</summary>
sealed class LikesSent
{
    public DateTime Day { get; set; }

    public Dictionary<Ulid, DateTime> To { get; set; } = [];
}
