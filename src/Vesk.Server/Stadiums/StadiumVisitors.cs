namespace Vesk.Server;

/// <summary>Who is at a stadium. Those who left recently are kept, because others may be about to challenge them.</summary>
sealed class StadiumVisitors
{
    /// <summary>Latest first.</summary>
    public List<Visit> Visits { get; set; } = [];

    internal sealed record Visit(Ulid Key, Ulid User, DateTime From, DateTime Until);
}
