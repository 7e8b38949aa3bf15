namespace Vesk.Server;

internal sealed class LikesReceived
{
    public long Total { get; set; }
}
