namespace Vesk.Duel;

/// <summary>How somebody returns for his revenge. All times count from the beginning.</summary>
sealed record TweakingRevengeEffect(bool IsShowCountryFlag = false, bool IsShowPositionFlag = false)
{
    public double WillAppearPlayerSeconds { get; init; } = 0.5;
    public double FadeInPlayerSeconds { get; init; } = 0.4;
    public Ease FadeInPlayerEase { get; init; } = Ease.InCubic;
    public double ActionPlayerSeconds { get; init; } = 2;
    public double ShowSkipButtonSeconds { get; init; } = 3;

    /// <summary>The great ones come with their flags.</summary>
    public static TweakingRevengeEffect Of(ABILITY_ID? rank) => rank >= ABILITY_ID.A ? new(true, true) : new();
}
