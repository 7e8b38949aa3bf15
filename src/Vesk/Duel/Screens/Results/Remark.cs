namespace Vesk.Duel;

/// <summary>Remarks on a result: boosters have helped, a much weaker side has won, or what would have helped the user.</summary>
static class Remark
{
    const float Left = 52, Gap = 16;

    /// <param name="page">The remarks appear at its upper left corner.</param>
    public static async Task Show(Actor page, JudgedRound round)
    {
        var top = 0f;
        if (WorldManager.DuelInformation.CPBoosterTotalCount > 0) await Add(Ui.Tag(GameText.GetText("CpBoost"), Palette.Turf400, Palette.TextOnTurf, 66));
        if (GiantKilling.Is(round)) await Add(Ui.Tag(GiantKilling.Word, Palette.Flare500, height: 66));
        var wasPlayed = round.Player.Battle.PlaySide != GAME_OFFENSIVE_MODE.None;
        if (!round.IsWon && wasPlayed) await Add(AdvicePlate(GameText.GetText(Advice.For(round))));

        Task Add(Component tag)
        {
            tag.On(page).Pin(Corner.TopLeft, Left, -top).Transform.LocalScale = new(0);
            top += tag.Rect.Height + Gap;
            return tag.Own(tag.Transform.ScaleTo(1, 0.35).Ease(Ease.OutBack).Over);
        }
    }

    /// <summary>Breaks long sentences into two lines to keep the face free.</summary>
    static Image AdvicePlate(string advice)
    {
        const float icon = 52, margin = 28, most = 380;
        var style = TextStyles.ButtonM.Left() with { Wraps = false, MinSize = 0, MaxLines = 0 };
        var label = Ui.Text(style, advice);
        var width = label.Rect.Width;
        if (width > most)
        {
            label.Style = style with { Wraps = true, LineHeight = 1.1f };
            // Two lines of about the same length.
            for (width *= 0.48f; width < most; width += 8)
            {
                label.Rect.SizeDelta = new(width, label.Rect.Height);
                if (label.LineCount <= 2) break;
            }
        }
        var plate = Ui.Picture(Draw.Plate(Palette.Chalk0, 18));
        plate.Rect.SizeDelta = new(width + icon + 2 * margin + 16, MathF.Max(76, label.PreferredHeight + 28));
        Ui.Icon(Icons.Whistle, icon).On(plate).Pin(Corner.Left, margin);
        label.On(plate).Pin(Corner.Left, margin + icon + 16, 0, width, label.PreferredHeight);
        return plate;
    }
}
