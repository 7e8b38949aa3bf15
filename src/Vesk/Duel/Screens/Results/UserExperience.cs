namespace Vesk.Duel;

/// <summary>Shows the user's level beside the portrait, with the experience below it.</summary>
static class UserExperience
{
    /// <param name="isNewLevel">If the level will rise, the plate is sized for it from the start.</param>
    /// <param name="isLarge">Whether nothing else is shown.</param>
    /// <param name="friends">1 if there is a part about friends below.</param>
    /// <param name="up">Moves the large version up, to leave room below it.</param>
    public static RewardExpGauge Build(Actor column, bool isNewLevel, bool isLarge, int friends, float up)
    {
        var (plate, level) = isNewLevel ? Plate(column, 52, 326 - 28 * friends, 320, 330, 220) : Plate(column, 56, 300, 270, 280, 180);
        var (top, caption, number, gaugeTop, height, small) = isLarge ? (1090 - up, 56, 210, 1404 - up, 48, 42) : (770 - 64 * friends, 44, 110, 972 - 72 * friends, 34, 36);
        Ui.Text(TextStyles.Row with { Size = caption }, GameText.GetText("Label_Reward_Experience"), Palette.TextOnDark).On(column).At(52, top);
        var gained = Ui.Text(TextStyles.NumberL.Left() with { Size = number, Wraps = false, MinSize = 0 }, "", Palette.TextOnDarkAccent).On(column).At(52, top + caption + 4, 900, number * 1.1f);
        var track = Ui.Picture(null).On(column).At(52, gaugeTop, 976, height);
        var style = TextStyles.Body with { Font = TextStyles.Bold, Size = small, Wraps = false };
        var numbers = Ui.Text(style, "", Palette.TextOnDarkSecond, readsTags: true).On(column).At(52, gaugeTop + height + 18, 480, small * 1.4f);
        var next = Ui.Text(style.Right(), "", Palette.TextOnDark).On(column).At(548, gaugeTop + height + 18, 480, small * 1.4f);
        var gauge = column.Add(new RewardExpGauge { Level = level, Plate = plate, Gained = gained, Track = track, Kind = GaugeKind.Turf, Numbers = numbers, Next = next });
        if (!isNewLevel) return gauge;
        var now = Ui.Text(TextStyles.Body with { Size = 38, Wraps = false }, "", Palette.TextOnDark).On(column).At(56, 256 - 28 * friends);
        now.SetText(GameText.GetText("Label_Reward_Now", WorldManager.Instance?.UserDetail?.Name ?? ""));
        now.Alpha = 0;
        gauge.Risen = () =>
        {
            plate.Picture = Draw.LevelPlate(isNew: true);
            _ = now.FadeTo(1, 0.2);
        };
        return gauge;
    }

    static (Image Plate, Label Level) Plate(Actor column, float x, float y, float width, float height, float size)
    {
        var plate = Ui.Picture(Draw.LevelPlate(isNew: false)).On(column).At(x, y, width, height);
        Ui.Text(TextStyles.ButtonL.InOneLine() with { Size = 52 }, GameText.GetText("Label_Reward_Level"), Palette.TextOnLight).On(plate).Across(24, 64, 24);
        return (plate, Ui.Text(TextStyles.NumberXL with { Size = size, MinSize = size * 0.5f, Wraps = false }, "", Palette.TextOnLight).On(plate).Fill(20, 72, 20, 8));
    }
}
