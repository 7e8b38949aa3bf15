/*
 * Builds a pressable team card by laying crest and name over the team's picture, then adds button,
 * canvas group and the team itself to that same actor, so the caller gets one component to place
 * and press.
 */
namespace Vesk;

/// <summary>A team that the user could support: crest, name and shirt.</summary>
sealed class TeamChoice : Component
{
    public required SimplePressButtonPane Button { get; init; }
    public required CanvasGroup Group { get; init; }
    public required MD_TeamMaster Team { get; init; }

    /// <param name="height">430; less where there are many.</param>
    public static TeamChoice Build(MD_TeamMaster team, float height)
    {
        const float edge = 48;
        var card = Ui.Picture(LoadAssetUtility.LoadTeamCard(team.TeamId) ?? Draw.Card(), takesTouches: true);
        card.Rect.SizeDelta = new(1008, height);
        // Crest and type scale with the height, the left margin doesn't: at 430 the crest is 172
        // square, at 300 it is 120.
        var crest = height * 0.4f;
        Ui.Picture(LoadAssetUtility.LoadTeamEmblem(team.TeamId)).On(card).At(edge, height * 0.09f, crest, crest);
        var style = TextStyles.Heading.Left() with { Size = height * 0.177f, MinSize = height * 0.13f, ShrinksFirst = false, Anchor = TextAnchor.Bottom };
        Ui.Text(style, team.Names.ToLString(), Palette.TextOnDark).On(card).Pin(Corner.BottomLeft, edge, height * 0.07f, 500, height * 0.42f);
        var button = card.Actor.Add(new SimplePressButtonPane { Motion = { IsPunch = true, ClickScale = 1.03f } });
        return card.Actor.Add(new TeamChoice { Button = button, Group = card.Actor.Add(new CanvasGroup()), Team = team });
    }
}
