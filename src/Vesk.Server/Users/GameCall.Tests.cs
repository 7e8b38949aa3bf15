/*
 * Lets a client try out messages from the server and set a user's level.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    static readonly TimeSpan longestEcho = TimeSpan.FromMinutes(10);

    public async Task TestEcho(string message, double delaySecond)
    {
        // Keeps the delay between zero and ten minutes: -5 becomes 0 and 3600 becomes 600.
        var delay = TimeSpan.FromSeconds(Math.Clamp(delaySecond, 0, longestEcho.TotalSeconds));
        Documents.Afterwards(() => _ = Task.Delay(delay).ContinueWith(_ => World.Clients.To(User).TestEcho(message), TaskScheduler.Default));
    }

    public async Task TestPostSampleNotification() => Notify(new Notice { Type = NOTIFICATION_TYPE.FreeMessage, TextId = "Notice_Welcome" }, Read<Profile>().Name);

    public async Task TestSetUserLevel(Ulid userKey, int level)
    {
        if (!UserExists(userKey) || level < 1 || level > World.Growth.UserLevels.Length) throw new CallFailure(ERROR_CODE.UserInvalid);
        // Levels count from 1, so level 1 reads entry 0. Unlike GainExp, this counts no deed and
        // adds no former level.
        Documents.Edit<Profile>(userKey).Exp = World.Growth.UserLevels[level - 1].NeedExp;
    }
}
