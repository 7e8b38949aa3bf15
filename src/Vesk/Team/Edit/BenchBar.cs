/*
 * Draws the bar that sums up a team's bench: a count, up to four faces and a chip for the rest.
 * Build creates a fixed set of face pictures, and Show switches them on or off for the draft it is
 * given, so it has to be called again after the bench or the team changes. What a press does is
 * left to the owner of Button.
 */
namespace Vesk.Team;

/// <summary>Says below the pitch who sits on the bench; a press opens it.</summary>
sealed class BenchBar : Component
{
    public const float Height = 124;
    const int MostFaces = 4;
    const float FaceSize = 92;

    public required SimplePressButtonPane Button { get; init; }
    public required Label Count { get; init; }
    public required IReadOnlyList<Image> Faces { get; init; }
    public required Chip More { get; init; }

    public static BenchBar Build()
    {
        var bar = Ui.Picture(Draw.Pane(), takesTouches: true);
        bar.Rect.SizeDelta = new(DeckFrame.Width, Height);
        Ui.Text(TextStyles.Row.Left().InOneLine() with { Size = 40 }, GameText.GetText("Label_Team_Subs"), Palette.TextOnDark).On(bar).At(28, 14, 330, 54);
        var count = Ui.Text(TextStyles.Chip.Left() with { Size = 34 }, "", Palette.TextOnDarkAccent).On(bar).At(28, 68, 200, 42);
        var faces = new Image[MostFaces];
        for (var i = 0; i < faces.Length; i++)
        {
            faces[i] = Ui.Picture(null);
            faces[i].Rect.SizeDelta = new(FaceSize);
        }
        var more = Ui.Tag("", Palette.Ink700, height: 64);
        var line = Ui.InLine(18, [.. faces, more]);
        line.SetParent(bar.Actor);
        line.Rect.Place(Corner.Right, new(-104, 0), new(100, FaceSize));
        Ui.Icon(Icons.Up, 52, Palette.TextOnDark).On(bar).Pin(Corner.Right, -28);
        return bar.Actor.Add(new BenchBar { Button = bar.Actor.Add(new SimplePressButtonPane()), Count = count, Faces = faces, More = more });
    }

    public void Show(TeamDraft team)
    {
        // Places from PitchPlaces on belong to the bench. A free place is null and OfType drops
        // it, so the faces close up without gaps but keep the order of the places.
        var players = Enumerable.Range(team.PitchPlaces, team.Count - team.PitchPlaces).Select(place => team[place]).OfType<Footballer>().ToArray();
        Count.Text = $"{players.Length} / {TeamDraft.Substitutes}";
        for (var i = 0; i < Faces.Count; i++)
        {
            // Faces beyond the number of players are hidden, since they may still show somebody
            // from the last team.
            Faces[i].Actor.ActiveSelf = i < players.Length;
            if (i < players.Length) Faces[i].ShowFace(players[i].Bust());
        }
        More.Actor.ActiveSelf = players.Length > Faces.Count;
        // Seen only when players are left over: seven substitutes give four faces and "+3". With
        // fewer the text is meaningless, but the chip is hidden.
        More.Label.Text = "+" + (players.Length - Faces.Count);
    }
}
