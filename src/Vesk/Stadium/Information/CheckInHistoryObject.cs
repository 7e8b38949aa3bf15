/*
 * Builds one row of the point history and fills it: Build makes a blank row, and SetData then
 * overwrites title, time and points together, so a row that is used again keeps nothing of its
 * former entry.
 */
namespace Vesk.Stadium;

/// <summary>One thing that brought the user points: what, when and how many.</summary>
public sealed class CheckInHistoryObject : Component
{
    public required Row Row { get; init; }
    public required Label PointText { get; init; }

    public static CheckInHistoryObject Build()
    {
        var row = Ui.Row(null, " ", " ");
        row.Rect.Height = 136;
        var points = Ui.Text(TextStyles.Chip.Right().InOneLine() with { Size = 50 }, "", Palette.TextOnLightAccent).On(row.End).Pin(Corner.Right, 0, 0, 240, 70);
        row.EndWidth = 250;
        return row.Actor.Add(new CheckInHistoryObject { Row = row, PointText = points });
    }

    public void SetData(StadiumContributionInfo entry)
    {
        Row.Set(null, entry.Title?.ToLString() ?? "", entry.Time.Moment());
        PointText.Text = entry.Point.ToString();
    }
}
