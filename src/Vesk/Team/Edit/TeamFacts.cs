/*
 * Shows the formation's name and the total strength of an eleven on a bar that Build lays out once
 * and Show refills for each TeamDraft.
 */
namespace Vesk.Team;

/// <summary>Formation and strength of an eleven, over its pitch.</summary>
sealed class TeamFacts : Component
{
    public const float Height = 86;

    public required Image Plate { get; init; }
    public required Label Formation { get; init; }
    public required Label Cp { get; init; }

    /// <param name="width">Less than the pitch where a button follows.</param>
    public static TeamFacts Build(float width)
    {
        const float plateWidth = 400, gap = 20;
        var actor = Actor.WithRect(nameof(TeamFacts), rect => rect.SizeDelta = new(width, Height));
        var plate = Ui.Picture(Draw.Plate(Palette.Chalk0)).On(actor).Pin(Corner.Left, 6, 0, plateWidth, Height);
        var formation = Ui.Text(TextStyles.ButtonM.InOneLine() with { Size = 46 }, "").On(plate).Fill(20, 0, 20);
        // Starts 420 from the left, behind the plate and the gap, so a smaller width takes space
        // from this pane and not from the plate.
        var pane = Ui.Picture(Draw.Pane(radius: 24)).On(actor).Fill(plateWidth + gap);
        Ui.Text(TextStyles.Row.Left().InOneLine() with { Size = 36 }, GameText.GetText("Label_Team_TotalCp"), Palette.TextOnDark).On(pane).Fill(28, 0, 210);
        var cp = Ui.Text(TextStyles.NumberM.Right() with { Size = 62, Wraps = false }, "", Palette.TextOnDarkAccent).On(pane).Fill(200, 0, 26);
        // TeamLooks.NoCp carries font and size tags, which the label has to interpret.
        cp.ReadsTags = true;
        return actor.Add(new TeamFacts { Plate = plate, Formation = formation, Cp = cp });
    }

    /// <param name="team">Null for one that isn't begun yet.</param>
    public void Show(TeamDraft? team)
    {
        Plate.Actor.ActiveSelf = team != null;
        Formation.Text = team?.Formation?.Name.ToLString() ?? "";
        // No team gives 0, a team with a strength of 0 gives the hyphens. Free places and the
        // bench add nothing to TotalCp.
        Cp.Text = team == null ? "0" : team.TotalCp is > 0 and var cp ? cp.Show() : TeamLooks.NoCp;
    }
}
