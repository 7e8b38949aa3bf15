using Vesk.Town;

namespace Vesk;

/// <summary>A sentence about each footballer, in the user's language.</summary>
static class PlayerProfiles
{
    static readonly Lazy<IReadOnlyDictionary<long, LocalizeTextParam>> profiles = new(static () =>
        GameData.Installed.Read<Entry[]>("people/profiles.json").ToDictionary(person => person.BaseId, person => person.Profile));

    /// <summary>Empty for those without a profile.</summary>
    public static string Of(long baseId) => profiles.Value.GetValueOrDefault(baseId)?.In(Language.LanguageType) ?? "";

    sealed record Entry(long BaseId, LocalizeTextParam Profile);
}
