namespace Vesk;

public static partial class LocalPositionUtility
{
    /// <summary>Lies on invitation tickets.</summary>
    public static Picture? GetPositionIconInvitation(POSITION_ID position) => Load("PositionInvitationIcon", "position_", position);
}
