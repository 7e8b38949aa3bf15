namespace Vesk.Server;

/// <summary>Presents for logging in, one for each day of play.</summary>
/// <param name="Repeats">Whether it starts over after its last day; otherwise the next bonus follows.</param>
sealed record LoginBonus(
    int BonusId,
    bool Repeats,
    LanguageStringValue Title,
    LanguageStringValue LoginText,
    LanguageStringValue CompleteText,
    LoginBonusResourceValue Resource,
    LoginBonusItem[] PresentItemList);
