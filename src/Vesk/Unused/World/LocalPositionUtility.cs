/*
 * Derives the role from a position and loads the position's invitation icon.
 */
namespace Vesk;

public static partial class LocalPositionUtility
{
    /// <summary>
    /// Compares enum values with both ends included, so the numeric order of POSITION_ID matters; a
    /// value outside the ranges gives None.
    /// </summary>
    public static POSITION_ROLE_ID GetPositionRoleID(POSITION_ID position) => position switch
    {
        >= POSITION_ID.ST and <= POSITION_ID.LW => POSITION_ROLE_ID.FW,
        >= POSITION_ID.CAM and <= POSITION_ID.CDM => POSITION_ROLE_ID.MF,
        >= POSITION_ID.CB and <= POSITION_ID.LB => POSITION_ROLE_ID.DF,
        POSITION_ID.GK => POSITION_ROLE_ID.GK,
        _ => POSITION_ROLE_ID.None
    };

    /// <summary>Lies on invitation tickets.</summary>
    public static Picture? GetPositionIconInvitation(POSITION_ID position) => Load("PositionInvitationIcon", "position_", position);
}
