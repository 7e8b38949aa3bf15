/*
 * Builds a list row with a receive button once and refills it for whatever present it has to show.
 * Build sets the parts and fixed styles; Show can be called repeatedly on the same row and
 * replaces its texts, picture and button action.
 */
namespace Vesk.Economy;

/// <summary>A present in the list, with what it is for and how long it can be received.</summary>
sealed class ItemPresentWindow : Component
{
    public required Row Row { get; init; }
    public required SimplePressButtonPane ReceiveButton { get; init; }

    public static ItemPresentWindow Build()
    {
        var row = Ui.ItemRow(null, "", "");
        row.Note!.Style = TextStyles.Caption.InOneLine();
        row.Note.Color = Palette.TextOnLightSecond;
        row.Note.ReadsTags = true;
        var button = Ui.Button(ButtonKind.Row, ButtonSize.Small, GameText.GetText("Label_Present_Receive")).On(row.End).Pin(Corner.Right);
        button.SEName = UiSound.Confirm;
        row.EndWidth = button.Rect.Width + 20;
        row.Wraps = true;
        return row.Actor.Add(new ItemPresentWindow { Row = row, ReceiveButton = button });
    }

    public void Show(PresentData present, DateTime limit, Action onReceive)
    {
        // A title equal to the name is dropped, so the row doesn't say it twice. A limit in the
        // year of DateTime.MaxValue, 9999, counts as none and leaves the note empty.
        Row.Set(null, present.Name, present.Title == present.Name ? "" : present.Title, limit.Year < DateTime.MaxValue.Year ? Deadline(limit) : "");
        present.ShowOn(Row.Tile!);
        ReceiveButton.OnReactionComplete = _ => onReceive();
    }

    static string Deadline(DateTime limit) =>
        $"<b><color=#{Palette.TextOnLightAccent.ToHex()}>{GameText.GetText("Present_DeadLine")}</color></b>  {limit.Moment()}";
}
