namespace Vesk.Team;

static class Candidates
{
    /// <summary>A footballer who could join a team. Who has a place in it already wears a tick.</summary>
    public static void ShowCandidate(this PlayerBustShotWindow cell, FriendDetailData player, TeamDraft team, Action onClick)
    {
        cell.Setup(Footballer.Of(player.PlayerDetailList[0]), player.PlayerDetailList.Count, onClick);
        if (team.Has(player.BasePlayer.BaseId)) cell.SetMark(Draw.Tick(TickState.Learned));
    }
}
