/*
 * Builds one row of the list of street teams, with faces, name, total strength and buttons. It
 * draws the draft once and wires no handlers; the list does that.
 */
namespace Vesk.Team;

/// <summary>A street team in the list of all.</summary>
sealed class StreetTeamRow : Component
{
    const float Height = 212, FaceSize = 140;

    public required SimplePressButtonPane Button { get; init; }
    public required SimplePressButtonPane NameButton { get; init; }
    public required SimplePressButtonPane DeleteButton { get; init; }

    public static StreetTeamRow Build(TeamDraft team)
    {
        var card = Ui.Card(1008, Height);
        card.Actor.Add(new CardFace { Card = card });
        // Faces start at 24, 172 and 320.
        for (var place = 0; place < team.Count; place++)
        {
            Fill? ring = team[place] is { IsUser: true } ? Palette.Turf500 : null;
            var face = Ui.Picture(null).On(card).Pin(Corner.Left, 24 + place * (FaceSize + 8), 0, FaceSize, FaceSize);
            face.ShowFace(team[place]?.Bust(), ring);
        }
        // Reckoned for three faces: 24 + 3 * 148 + 16 = 484, so names line up even if a team has
        // fewer.
        const float textLeft = 24 + 3 * (FaceSize + 8) + 16;
        Ui.Text(TextStyles.Row.Left().InOneLine(), "").On(card).Fill(textLeft, 46, 236, 104).SetText(team.Name);
        Ui.Text(TextStyles.NumberM.Left() with { Size = 54, Wraps = false }, team.TotalCp.Show(), Palette.TextOnLightAccent).On(card).Fill(textLeft, 104, 236, 40);
        // The name button's right edge is at 130 and the delete button covers 24 to 120, which
        // leaves 10 between them. Both end at 226, within the 236 kept free of text.
        return card.Actor.Add(new StreetTeamRow
        {
            Button = card.Actor.Add(new SimplePressButtonPane()),
            NameButton = Ui.RoundButton(Icons.Edit, size: 96).On(card).Pin(Corner.Right, -130),
            DeleteButton = Ui.RoundButton(Icons.Trash, size: 96).On(card).Pin(Corner.Right, -24)
        });
    }
}
