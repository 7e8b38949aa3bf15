namespace Vesk.Team;

/// <summary>How footballers look on the pages of teams.</summary>
static class TeamLooks
{
    /// <summary>
    /// Five hyphens, told for the strength of an eleven in which nobody stands. In the letters of numbers they would be a thick bar, and
    /// without what stands between them a font makes longer dashes of them.
    /// </summary>
    public const string NoCp = "<font=\"Regular\"><size=60%>-\u200C-\u200C-\u200C-\u200C-</size></font>";

    /// <summary>A footballer who could join a team. Who has a place in it already wears a tick.</summary>
    public static void ShowCandidate(this PlayerBustShotWindow cell, FriendDetailData player, TeamDraft team, Action onClick)
    {
        cell.Setup(player, onClick);
        if (team.Has(player.BasePlayer.BaseId)) cell.SetMark(Draw.Tick(TickState.Learned));
    }
}
