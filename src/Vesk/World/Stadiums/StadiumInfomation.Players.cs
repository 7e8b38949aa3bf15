namespace Vesk;

/// <content>Which players appear when.</content>
public sealed partial class StadiumInfomation
{
    public IReadOnlyList<LocalSimpleStadiumPlayer> SimplePlayers { get; private set; } = [];

    /// <summary>Takes the players from the map's list; null keeps those that are known.</summary>
    public void SetSimplePlayers(IEnumerable<SimpleStadiumPlayer>? players)
    {
        if (players != null) SimplePlayers = [.. players.Select(player => new LocalSimpleStadiumPlayer(player, player.AppearStartDateTime, player.AppearEndDateTime))];
    }

    /// <summary>Takes the players from the stadium's details.</summary>
    public void SetSimplePlayers(IEnumerable<StadiumPlayer>? players)
    {
        if (players == null) return;
        SimplePlayers =
        [
            .. players.Select(player => new LocalSimpleStadiumPlayer(new()
            {
                MasterId = player.MasterId,
                Ability = player.Ability,
                AppearClass = player.AppearClass,
                DisplayRate = player.DisplayRate,
                EliteSupporterCount = player.EliteSupporterCount
            }, player.AppearStartDateTime, player.AppearEndDateTime))
        ];
    }

    public IReadOnlyList<SimpleStadiumPlayer> GetNowAppearancePlayer() => [.. SimplePlayers.Where(entry => entry.IsNow).Select(entry => entry.Player)];

    /// <summary>The latest who came of his own accord and is still there.</summary>
    public LocalSimpleStadiumPlayer? GetLastNormalAppearancePlayer()
    {
        LocalSimpleStadiumPlayer? last = null;
        foreach (var entry in SimplePlayers)
            if (entry is { IsNow: true, IsNormal: true } && (last == null || entry.StartTime > last.StartTime)) last = entry;
        return last;
    }

    /// <summary>Whether somebody is there because of a flag.</summary>
    public bool IsFlagAppearancePlayer(FlagType type) => SimplePlayers.Any(entry => entry.IsNow && entry.Player.AppearClass == type switch
    {
        FlagType.Position => PLAYER_TRANSACTION_CLASS.Position,
        FlagType.Country => PLAYER_TRANSACTION_CLASS.Nationality,
        _ => (PLAYER_TRANSACTION_CLASS)(-1)
    });
}
