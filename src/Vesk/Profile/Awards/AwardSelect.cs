/*
 * Builds an empty card for one award and fills it in Setup. Setup assigns the name, the action and
 * the stars on each call, so nothing of an earlier award remains.
 */
namespace Vesk.Profile;

/// <summary>An award in the list: its name and as many stars as its rank.</summary>
sealed class AwardSelect : Component
{
    const float Margin = 32;

    public required Label Name { get; init; }
    public required Image Stars { get; init; }
    public required SimplePressButtonPane SelectButton { get; init; }

    public static AwardSelect Build()
    {
        var card = Ui.Card(1008, 134);
        card.Actor.Add(new CardFace { Card = card });
        return card.Actor.Add(new AwardSelect
        {
            Name = Ui.Text(TextStyles.Row.Left().InOneLine(), "").On(card),
            Stars = Ui.Picture(null).On(card),
            SelectButton = card.Actor.Add(new SimplePressButtonPane())
        });
    }

    public void Setup(EmblemValue award, Action select)
    {
        Name.Text = award.Name?.ToLString() ?? "";
        SelectButton.OnReactionComplete = _ => select();
        // Ranks outside Rank1 to Rank5 have no stars, so the picture is hidden and never drawn.
        var hasRank = award.Rank is >= EMBLEM_RANK.Rank1 and <= EMBLEM_RANK.Rank5;
        var stars = hasRank ? Draw.AwardStars((int)award.Rank) : null;
        Stars.Picture = stars;
        Stars.Actor.ActiveSelf = hasRank;
        if (stars != null) Stars.Pin(Corner.Right, -Margin, 0, stars.Size.X, stars.Size.Y);
        // Keeps the name clear of the stars: 2 * 32 = 64 without any, or 264 with stars 200 wide.
        Name.Fill(Margin, 0, 2 * Margin + (stars?.Size.X ?? 0));
    }
}
