using Vesk.Town;

namespace Vesk;

/// <summary>A sentence on each footballer, in the user's language.</summary>
static class PlayerProfiles
{
    static readonly Lazy<IReadOnlyDictionary<long, LocalizeTextParam>> profiles = new(static () =>
        GameData.Installed.Read<Entry[]>("people/profiles.json").ToDictionary(person => person.BaseId, person => person.Profile));

    /// <summary>Empty for whom nobody has described.</summary>
    public static string Of(long baseId) => profiles.Value.GetValueOrDefault(baseId)?.In(Language.LanguageType) ?? "";

    sealed record Entry(long BaseId, LocalizeTextParam Profile);
}
