namespace Vesk.Team;

/// <summary>
/// How an invited footballer appears. He stands there as a white shape until the suspense is at its height. All times count from
/// the moment he is dressed.
/// </summary>
sealed record TweakInvitationEffect(Color Light)
{
    public bool IsShowCountryFlag { get; init; } = true;
    public bool IsShowPositionFlag { get; init; } = true;
    public double WillAppearPlayerSeconds { get; init; } = 0.5;
    public double FadeInPlayerSeconds { get; init; } = 2.6;
    public double ActionPlayerSeconds { get; init; } = 3;
    public double ShowPlayerNameSeconds { get; init; } = 3;
    public double HideBlackBackgroundSeconds { get; init; } = 3;
    public double ShowBecomeFriendEffectSeconds { get; init; } = 3;
    public double ShowCloseButtonSeconds { get; init; } = 3.9;

    /// <summary>The second sound comes 2.5 seconds after the first.</summary>
    public (string Rising, string Reached) Sounds { get; init; } = ("41", "42");

    /// <summary>Each rank has a light of its own; the best ranks have their own sounds, too.</summary>
    public static TweakInvitationEffect Of(ABILITY_ID rank) =>
        rank is >= ABILITY_ID.S and <= ABILITY_ID.MAX ? new(Palette.LightOf(rank)) { Sounds = ("54", "55") } : new(Palette.LightOf(rank));
}
