namespace Vesk.Stadium;

/// <summary>One thing that brought the user points: what, when and how many.</summary>
public sealed class CheckInHistoryObject : Component
{
    public required Row Row { get; init; }
    public required StringNumberUI PointText { get; init; }

    public static CheckInHistoryObject Build()
    {
        var row = Ui.Row(null, " ", " ");
        row.Rect.Height = 136;
        var points = Ui.StringNumber("", 0, GameText.GetText("Label_Common_Sp"), TextStyles.Chip with { Size = 50 }, Palette.TextOnLightAccent);
        points.Label.Style = points.Label.Style with { Align = TextAlign.Right, Wraps = false };
        points.On(row.End).Pin(Corner.Right, 0, 0, 240, 70);
        row.EndWidth = 250;
        return row.Actor.Add(new CheckInHistoryObject { Row = row, PointText = points });
    }

    public void SetData(StadiumContributionInfo entry)
    {
        Row.Set(null, entry.Title?.ToLString() ?? "", entry.Time.Moment());
        PointText.Text = "+" + entry.Point.Show();
    }
}
