/*
 * One row of the battle log. Build makes the card with blank texts, and Setup fills it from a
 * record. As a sheet can be filled again, Setup sets each part in both cases, present or missing,
 * so that nothing stays from the record before. The card and the stadium plate on it have a button
 * each; BattleLog decides what they do.
 */
namespace Vesk.Economy;

/// <summary>One battle: the opponent, whose page it opens, their home stadium, which opens too, and how it ended.</summary>
sealed class BattleRecordSheet : Component
{
    /// <summary>
    /// StadiumIcon and StadiumArrow are the room kept on either side of the stadium's name. Build
    /// uses them as insets and ShowStadium adds them to the width, so both have to use the same
    /// values.
    /// </summary>
    const float Left = 182, MostStadiumWidth = 490, StadiumIcon = 66, StadiumArrow = 56;

    public required Image PlayerIcon { get; init; }
    public required Label PlayerName { get; init; }
    public required Label StadiumName { get; init; }
    public required Label Date { get; init; }
    public required Label JudgeText { get; init; }
    public required SimplePressButtonPane UserDetailsButton { get; init; }
    public required SimplePressButtonPane StadiumDetailsButton { get; init; }

    public static BattleRecordSheet Build()
    {
        var card = Ui.Card(1008, 176);
        card.Actor.Add(new CardFace { Card = card });
        var face = Ui.Picture(Draw.Face(null)).On(card).Pin(Corner.Left, 22, 0, 134, 134);
        var name = Ui.Text(TextStyles.Row.InOneLine(), " ").On(card).Fill(Left, 26, 320, 94);
        var judge = Ui.Text(TextStyles.Section.Right().InOneLine() with { Size = 54 }, " ").On(card).Pin(Corner.TopRight, -30, -26, 280, 64);
        var date = Ui.Text(TextStyles.Caption.Right().InOneLine(), " ", Palette.TextOnLightSecond).On(card).Pin(Corner.BottomRight, -30, 28, 300, 44);

        // Takes touches itself, as it lies on a card that is a button too and opens something
        // else.
        var plate = Ui.Picture(Draw.Flat(Palette.Chalk100, 18), takesTouches: true).On(card).Pin(Corner.TopLeft, Left, -86, 300, 62);
        plate.Actor.Add(new CardFace { Card = plate });
        Ui.Icon(Icons.Stadium, 40).On(plate).Pin(Corner.Left, 14);
        var stadium = Ui.Text(TextStyles.Row.InOneLine() with { Size = 34 }, " ").On(plate).Fill(StadiumIcon, 0, StadiumArrow);
        Ui.Icon(Icons.Next, 36).On(plate).Pin(Corner.Right, -12);
        return card.Actor.Add(new BattleRecordSheet
        {
            PlayerIcon = face,
            PlayerName = name,
            StadiumName = stadium,
            Date = date,
            JudgeText = judge,
            UserDetailsButton = card.Actor.Add(new SimplePressButtonPane()),
            StadiumDetailsButton = plate.Actor.Add(new SimplePressButtonPane())
        });
    }

    /// <summary>A draw counts as lost.</summary>
    public void Setup(GameBattleRecordValue record)
    {
        var isWon = record.WinCount > record.LoseCount;
        JudgeText.Text = GameText.GetText(isWon ? "Achievement_Victory" : "Achievement_Defeat");
        JudgeText.Color = isWon ? Palette.TextOnLightAccent : Palette.TextOnLightSecond;
        Date.Text = record.GameTime.MomentWithYear();

        var user = record.UserInfo;
        // A lost battle gets a grey ground behind the face; null leaves the ground to ShowFace.
        Fill? ground = isWon ? null : Palette.Chalk200;
        PlayerIcon.ShowFace(user == null ? null : LoadAssetUtility.LoadUserBust(user), ground: ground);
        PlayerName.SetText(user?.Name);
        // Without a user there is no page to open, so the button is off and the face and name are
        // empty.
        UserDetailsButton.Interactable = user != null;
        ShowStadium(user?.HomeStadium);
    }

    void ShowStadium(StadiumMapInfo? stadium)
    {
        var plate = StadiumDetailsButton.Actor;
        // Hiding the plate also takes its button away, so no tap can ask for a stadium that isn't
        // there.
        plate.ActiveSelf = stadium != null;
        StadiumName.SetText(stadium?.Name);
        // The name must be set before this, as the width follows from it: a name 200 wide gives
        // 200 + 66 + 56 + 4 = 326. From 364 on, the plate stays at 490.
        plate.Rect.ResizeInPlace(new(MathF.Min(MostStadiumWidth, StadiumName.PreferredWidth + StadiumIcon + StadiumArrow + 4), plate.Rect.Height));
    }
}
