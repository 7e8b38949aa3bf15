namespace Vesk.Server;

/// <summary>Presents for coming by, one for each day with a visit.</summary>
/// <param name="Repeats">Begins anew after its last day; otherwise the next one follows.</param>
sealed record LoginBonus(
    int BonusId,
    bool Repeats,
    LanguageStringValue Title,
    LanguageStringValue LoginText,
    LanguageStringValue CompleteText,
    LoginBonusResourceValue Resource,
    LoginBonusItem[] PresentItemList);
