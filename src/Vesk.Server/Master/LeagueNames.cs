namespace Vesk.Server;

/// <summary>What a league is called in each language.</summary>
sealed record LeagueNames(long LeagueId, LanguageStringValue Names);
