/*
 * Combines the calling user's own follows, mutes and likes into a state object that the caller
 * supplies, without changing them.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    /// <summary>Fills in the calling user's relation to another: follow, mute, likes.</summary>
    void DescribeRelation(OtherUserState state, Ulid other)
    {
        var (status, follow) = RelationTo(other);
        state.FollowStatus = status;
        state.FollowApplyingDateTime = follow.Asked;
        state.FollowDateTime = follow.Since;
        state.IsMute = Read<Mutes>().Users.TryGetValue(other, out var muted);
        state.MuteDateTime = muted;
        // Only today's likes count, so this turns false again the next day.
        state.IsNiced = LikesToday().TryGetValue(other, out var liked);
        state.NiceTime = liked;
    }
}
