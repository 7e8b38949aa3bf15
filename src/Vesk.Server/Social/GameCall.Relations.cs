namespace Vesk.Server;

internal sealed partial class GameCall
{
    /// <summary>Tells how the asking user stands to another: follow, mute, likes.</summary>
    private void DescribeRelation(OtherUserState state, Ulid other)
    {
    }

    /// <summary>Likes that the user has received, and how many may still be sent today.</summary>
    private (long Total, int Remain) Likes() => (0, 0);

    /// <summary>Follow requests that came after this moment and wait for an answer.</summary>
    private int NewFollowRequests(DateTime since) => 0;
}
