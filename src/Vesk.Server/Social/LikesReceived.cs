/*
 * Holds one settable running count, which starts at 0.
 */
namespace Vesk.Server;

sealed class LikesReceived
{
    public long Total { get; set; }
}
