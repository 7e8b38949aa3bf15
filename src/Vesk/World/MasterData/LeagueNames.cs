using Vesk.Town;

namespace Vesk;

/// <summary>The names of leagues in the user's language. The server sends only two languages; the game's own data have them all.</summary>
public static class LeagueNames
{
    static readonly Lazy<IReadOnlyDictionary<long, LocalizeTextParam>> names = new(static () =>
        GameData.Installed.Read<Entry[]>("master/league.json").ToDictionary(league => league.LeagueId, league => league.Names));

    public static string ToLString(this MD_LeagueMaster league) =>
        names.Value.GetValueOrDefault(league.LeagueId)?.In(Language.LanguageType) is { Length: > 0 } name ? name : league.Names.ToLString();

    sealed record Entry(long LeagueId, LocalizeTextParam Names);
}
