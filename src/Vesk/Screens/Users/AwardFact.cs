namespace Vesk;

/// <summary>The award that a user shows with their name: its medal, its name and as many stars as its rank.</summary>
public sealed class AwardFact : Component
{
    public required Fact Fact { get; init; }
    public required Image Stars { get; init; }

    /// <param name="name">Null for a user who shows none.</param>
    public void SimpleAwardSetUp(LanguageStringValue? name, EMBLEM_RANK rank)
    {
        var hasRank = rank is >= EMBLEM_RANK.Rank1 and <= EMBLEM_RANK.Rank5;
        Fact.Value.Text = name?.ToLString() ?? "";
        Fact.Picture.Picture = hasRank ? Draw.Award((int)rank) : Draw.Icon(Icons.Trophy);
        Stars.Actor.ActiveSelf = hasRank;
        if (!hasRank) return;
        var stars = Draw.AwardStars((int)rank, 22);
        Stars.Picture = stars;
        Stars.Pin(Corner.TopLeft, Fact.TextLeft + Fact.Caption.PreferredWidth + 10, -16, stars.Size.X, stars.Size.Y);
    }
}
