namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task TestEcho(string message, double delaySecond)
    {
    }

    public async Task TestPostSampleNotification()
    {
    }

    public async Task TestSetUserLevel(Ulid userKey, int level)
    {
    }
}
