/*
 * Draws one place of a street team as a card with face, level, name and strength. Build makes the
 * parts once, and Setup fills them again whenever the player or the mark changes, so it has to set
 * every part that depends on either.
 */
namespace Vesk.Team;

/// <summary>One of the three places of a street team. It can be pressed, and dragged as a whole.</summary>
sealed class StreetPlace : Component
{
    /// <summary>
    /// Step is the distance from one place to the next; 346 - 304 leaves a gap of 42.
    /// </summary>
    public const float Width = 304, Height = 390, Step = 346;

    public required Image Card { get; init; }
    public required SimplePressButtonPane Button { get; init; }
    public required Image Face { get; init; }
    public required Image Plus { get; init; }
    public required Chip Level { get; init; }
    public required Label PlayerName { get; init; }
    public required Label Cp { get; init; }

    public static StreetPlace Build()
    {
        var card = Ui.Picture(Draw.Pane(), takesTouches: true);
        card.Rect.SizeDelta = new(Width, Height);
        var face = Ui.Picture(null).On(card).Pin(Corner.Top, 0, -34, 204, 204);
        var plus = Ui.Icon(Icons.Plus, 88, Palette.Turf600, Palette.Turf600).On(face).Pin(Corner.Middle);
        var level = Ui.Tag("", Palette.Turf500, Palette.TextOnTurf, 52).On(card).Pin(Corner.Top, 0, -198);
        var name = Ui.Text(TextStyles.Row.Centered() with { Size = 40, MinSize = TextStyles.Smallest, Wraps = true, ShrinksFirst = true, MaxLines = 2, LineHeight = 1 }, "", Palette.TextOnDark).On(card).Pin(Corner.Bottom, 0, 82, 290, 56);
        var cp = Ui.Text(TextStyles.NumberM with { Size = 52, Wraps = false }, "", Palette.TextOnDarkAccent).On(card).Pin(Corner.Bottom, 0, 20, 272, 62);
        // On a child, or each drop would be a press as well.
        var button = Ui.Group("Press").Add(new SimplePressButtonPane()).On(card).Fill();
        return card.Actor.Add(new StreetPlace { Card = card, Button = button, Face = face, Plus = plus, Level = level, PlayerName = name, Cp = cp });
    }

    /// <param name="player">Null for a free place.</param>
    public void Setup(Footballer? player, bool isChosen)
    {
        Card.Picture = Draw.Pane(isChosen);
        // The user's own player gets a ring and a level tag, others neither.
        Fill? ring = player is { IsUser: true } ? Palette.Turf500 : null;
        Face.ShowFace(player?.Bust(), ring);
        Plus.Actor.ActiveSelf = player == null;
        Level.Actor.ActiveSelf = player is { IsUser: true };
        // For a free place this is the bare word without a number, but the tag is hidden then.
        Level.Label.Text = GameText.GetText("Word_Level") + player?.Level;
        PlayerName.SetText(player?.Name ?? GameText.GetText("Label_Team_ChoosePlayer"));
        // A free place shows a dash instead of a strength, and the name above turns into an
        // invitation to choose.
        Cp.Text = player?.Cp.Show() ?? "–";
    }
}
