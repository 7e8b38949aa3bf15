/*
 * Keeps the calling user's list of muted users with the time of each muting; the choice of bot
 * speakers reads it too, so muted bots don't talk on this user's behalf.
 */
namespace Vesk.Server;

/// <content>Clients hide the lines of muted users themselves, so nothing is missing once they are unmuted.</content>
sealed partial class GameCall
{
    const int MostMuted = 100;

    public async Task<SetMuteResponse?> SetMute(Ulid muteUserKey, bool muteFlag)
    {
        if (muteUserKey == User || !UserExists(muteUserKey)) throw new Refusal(ERROR_CODE.UserIsNotFound);
        var muted = Edit<Mutes>().Users;
        // Muting somebody twice keeps the first time and isn't counted again. A new entry is
        // counted before the check, so the 100th passes and the 101st is refused.
        if (!muteFlag) muted.Remove(muteUserKey);
        else if (muted.TryAdd(muteUserKey, Now) && muted.Count > MostMuted) throw new Refusal(ERROR_CODE.LimitOfMuteUserNum);
        return new() { IsMute = muteFlag };
    }

    public async Task<MuteUserListResponse?> GetMuteUserList() => new() { MuteUsers = [.. Read<Mutes>().Users.Keys] };

    public async Task<MuteUserSimpleInfoListResponse?> GetMuteUserSimpleInfoList() =>
        new() { MuteUsers = [.. Read<Mutes>().Users.Keys.Select(Describe<UserSimpleInfo>)] };
}
