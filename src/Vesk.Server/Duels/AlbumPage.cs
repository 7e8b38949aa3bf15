namespace Vesk.Server;

/// <summary>A page of the player directory: all footballers of one league.</summary>
/// <param name="Banner">Name of its banner image.</param>
/// <param name="Players">Master ids, grouped by footballer, strongest card first.</param>
sealed record AlbumPage(int Number, LanguageStringValue Name, string? Banner, long[] Players)
{
    public static AlbumPage[] Make(MasterData master)
    {
        var players = master.Players.Rows.GroupBy(player => player.BaseId).SelectMany(cards => cards.OrderByDescending(card => card.Ability))
            .ToLookup(player => master.Teams.Find(player.TeamId)?.LeagueId, player => player.MasterId);
        return
        [
            .. master.Leagues.Rows
                .Select((league, index) => new AlbumPage(index + 1, master.LeagueNames[league.LeagueId].Names, league.Resource?.Icon, [.. players[league.LeagueId]]))
                .Where(page => page.Players.Length > 0),
        ];
    }
}
