namespace Vesk.Team;

/// <summary>How footballers look on the pages of teams.</summary>
static class TeamLooks
{
    /// <summary>
    /// Five hyphens, shown as the strength of an empty eleven. In the font for numbers they would look like a thick bar, and without
    /// the invisible characters between them a font may join them into longer dashes.
    /// </summary>
    public const string NoCp = "<font=\"Regular\"><size=60%>-\u200C-\u200C-\u200C-\u200C-</size></font>";

    /// <summary>Shows a footballer who could join a team, with a tick if he is in it already.</summary>
    public static void ShowCandidate(this PlayerBustShotWindow cell, FriendDetailData player, TeamDraft team, Action onClick)
    {
        cell.Setup(player, onClick);
        if (team.Has(player.BasePlayer.BaseId)) cell.SetMark(Draw.Tick(TickState.Learned));
    }
}
