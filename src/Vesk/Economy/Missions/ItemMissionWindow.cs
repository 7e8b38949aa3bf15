/*
 * Draws one mission as a card that can be used again for another. Build creates all parts once,
 * with the receive button, the note that it is still running and the mark for a received one in
 * the same place at the right. Setup fills in a mission and shows exactly one of those three, then
 * Arrange measures the new texts and sets the positions and the height of the card.
 */
namespace Vesk.Economy;

/// <summary>A mission in a list: what to do, what it brings, how far it is, and the button for its reward.</summary>
sealed class ItemMissionWindow : Component
{
    /// <summary>
    /// The text column runs from 206 to 740; both ends are used to place the progress line.
    /// </summary>
    const float Left = 206, ColumnWidth = 534, Top = 30, Line = 46, ButtonWidth = 226;

    /// <summary>
    /// The mission shown now. The button reads it when pressed, so a reused row reports the latest
    /// one.
    /// </summary>
    MissionProgressViewModel? data;

    public required Image Card { get; init; }
    public required CanvasGroup Content { get; init; }
    public required ItemTile Item { get; init; }
    public required Label Description { get; init; }
    public required Label ItemName { get; init; }
    public required Label ProgressLeft { get; init; }
    public required Label ProgressRight { get; init; }
    public required Image Slider { get; init; }
    public required SimplePressButtonPane ReceiveButton { get; init; }

    /// <summary>Takes the place of the button while there is nothing to receive.</summary>
    public required Actor NotReceivable { get; init; }

    /// <summary>The same once it has been received.</summary>
    public required Actor Complete { get; init; }

    public static ItemMissionWindow Build()
    {
        var card = Ui.Card(height: 202);
        // Holds the tile, the texts and the gauge, so that one alpha value can fade them together.
        // The button and its replacements sit on the card itself and keep their full strength.
        var content = Ui.Group("Content");
        content.SetParent(card.Actor);
        var tile = Ui.ItemTile(null, "", 158).On(content).Pin(Corner.Left, 22);
        // The tile only shows the reward and isn't to be pressed.
        tile.Button.Interactable = false;
        // Has a width but no fixed height here: Arrange reads the height that the wrapped text
        // takes.
        var title = Ui.Text(TextStyles.Row with { Size = 42, Wraps = true, MaxLines = 2, ShrinksFirst = true }, "").On(content).At(Left, Top, ColumnWidth);
        var name = Ui.Text(TextStyles.Caption.InOneLine(), "", Palette.TextOnLightSecond).On(content);
        var now = Ui.Text(TextStyles.Chip.Left() with { Size = 36, Wraps = false }, "").On(content);
        var most = Ui.Text(TextStyles.Chip.Right() with { Size = 36, Wraps = false }, "", Palette.TextOnLightSecond).On(content);
        var slider = Ui.Picture(null).On(content);
        var (receive, running) = (Button(ButtonKind.Primary, "Label_Present_Receive"), Button(ButtonKind.Disabled, "Label_Mission_Running"));

        var complete = Actor.WithRect("Complete", rect => rect.SizeDelta = new(ButtonWidth, 120));
        Ui.Picture(Draw.Disc(Icons.Check, Palette.Turf500, Palette.Chalk0, 0)).On(complete).Pin(Corner.Top);
        Ui.Text(TextStyles.Tab.InOneLine() with { Size = 34 }, GameText.GetText("Label_Mission_Received"), Palette.TextOnLightSecond).On(complete).Pin(Corner.Bottom, 0, 0, ButtonWidth, 42);
        complete.On(card).Pin(Corner.Right, -22);
        return card.Actor.Add(new ItemMissionWindow
        {
            Card = card,
            Content = content.Add(new CanvasGroup()),
            Item = tile,
            Description = title,
            ItemName = name,
            ProgressLeft = now,
            ProgressRight = most,
            Slider = slider,
            ReceiveButton = receive,
            NotReceivable = running.Actor,
            Complete = complete
        });

        SimplePressButtonPane Button(ButtonKind kind, string text) =>
            Ui.Button(kind, ButtonSize.Medium, GameText.GetText(text)).On(card).Pin(Corner.Right, -22, 0, ButtonWidth, 98);
    }

    public void Setup(MissionProgressViewModel mission, Action<MissionProgressViewModel> onClick)
    {
        data = mission;
        // A mission without a status is hidden, unless it belongs to the tutorial.
        Actor.ActiveSelf = mission.MissionStatus != MISSION_STATUS.None || mission.MissionType == MISSION_TYPE.Tutorial;
        mission.Reward.ShowOn(Item);
        (Description.Text, ItemName.Text) = (mission.Description, mission.Reward.Name);
        (ProgressLeft.Text, ProgressRight.Text) = (mission.SliderNow.Show(), mission.SliderMax.Show());
        ReceiveButton.OnReactionComplete = _ => onClick(data);
        ReceiveButton.Actor.ActiveSelf = mission.IsAccomplished;
        // Accomplished and received are two values of one status, so this covers whatever is
        // neither of them.
        NotReceivable.ActiveSelf = !mission.IsAccomplished && !mission.Received;
        Complete.ActiveSelf = mission.Received;
        Card.Picture = mission.Received ? Draw.DisabledCard() : Draw.Card();
        Content.Alpha = mission.Received ? 0.6f : 1;
        ProgressLeft.Color = mission.Received ? Palette.TextOnLightSecond : Palette.TextOnLightAccent;
        // The cast comes before the division, since whole numbers would turn 3 of 10 into 0
        // instead of 0.3. A maximum of zero gives an empty gauge rather than a division by zero.
        Slider.Picture = mission.Received ? Draw.Flat(Palette.DisabledEdge, 11) : Draw.Gauge(mission.SliderMax > 0 ? (float)mission.SliderNow / mission.SliderMax : 0);
        // Has to come after the texts are set, because it measures them.
        Arrange();
    }

    /// <summary>A long description takes a second line, and the card grows with it.</summary>
    void Arrange()
    {
        // Each part starts where the one above it ends. With a description 100 high, the name is
        // at 130, the progress at 176 and the card becomes 248 high; with 50 the sum is only 198,
        // and the minimum of 202 holds.
        var top = Top + Description.Rect.Height;
        ItemName.At(Left, top, ColumnWidth, Line);
        top += Line;
        // Rounded up, so that a label is never narrower than its text.
        var (left, right) = (MathF.Ceiling(ProgressLeft.PreferredWidth), MathF.Ceiling(ProgressRight.PreferredWidth));
        ProgressLeft.At(Left, top, left, Line);
        ProgressRight.At(Left + ColumnWidth - right, top, right, Line);
        // The gauge takes what the two numbers leave, with a gap of 14 on either side. For numbers
        // 40 and 60 wide it runs from 260 to 666, and the right number starts at 680.
        Slider.At(Left + left + 14, top + Line / 2 - 11, ColumnWidth - left - right - 28, 22);
        Rect.Height = MathF.Max(202, top + Line + 26);
    }
}
