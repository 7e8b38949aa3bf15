namespace Vesk.Server;

/// <summary>Whom a user sent likes to, on the last day they sent any.</summary>
sealed class LikesSent
{
    public DateTime Day { get; set; }

    public Dictionary<Ulid, DateTime> To { get; set; } = [];
}
