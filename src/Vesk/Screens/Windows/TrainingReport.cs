using System.Globalization;

namespace Vesk;

/// <summary>How a training went, one card below the other: the grade of each attempt, what raised its worth, and how the points grow.</summary>
public sealed class TrainingReport(Actor page, Haste haste)
{
    const float Width = 1008, Row = 126, Gap = 30;

    float top = 330;

    /// <summary>More than three stand in two columns.</summary>
    public async Task ShowGrades(IReadOnlyList<(string Name, TIMING_TYPE Grade)> attempts)
    {
        var columns = attempts.Count > 3 ? 2 : 1;
        var (lines, width) = ((attempts.Count + columns - 1) / columns, Width / columns);
        var card = Place(Draw.DarkCard(), Row * lines + 20);
        for (var i = 0; i < attempts.Count; i++)
        {
            var (name, grade) = attempts[i];
            // A throw that never came looks like a bad one.
            var colour = Math.Max((int)grade, (int)TIMING_TYPE.Bad);
            var (x, y) = (i / lines * width, 10 + i % lines * Row);
            var plateWidth = columns == 1 ? 270 : 220;
            Ui.Text(TextStyles.Row.Left().InOneLine(), name, Palette.TextOnDark).On(card).At(x + 44, y, width - plateWidth - 100, Row);
            var plate = Ui.Picture(Draw.GradePlate(colour)).On(card).At(x + width - plateWidth - 40, y + 14, plateWidth, 96);
            Ui.Text((columns == 1 ? TextStyles.ButtonM : TextStyles.ButtonS).InOneLine(), GameText.GetText("Label_Grade_" + grade), Draw.TextOnGrade(colour)).On(plate).Fill(12, 0, 12);
            plate.Transform.LocalScale = new(0);
            await haste.Play(plate.Transform.ScaleTo(1, 0.25).Ease(Ease.OutBack));
        }
    }

    /// <param name="hasPosition">Whether it mattered where the user plays.</param>
    public async Task ShowFactors(EarnedTrainingPointDetail earned, bool hasPosition)
    {
        var card = Place(Draw.SideCard(opponent: false), 380);
        List<(string TextID, double Value)> factors = [("Label_Training_Candy", earned.UseMotivationCount * 0.1 + 1), ("Label_Training_Stadium", earned.StadiumMotivationCount * 0.1 + 1)];
        if (hasPosition) factors.Add(("Label_Result_Position", earned.PositionRate));
        var width = 972f / factors.Count;
        for (var i = 0; i < factors.Count; i++)
        {
            Ui.Text(TextStyles.Caption.Centered().InOneLine(), GameText.GetText(factors[i].TextID), Palette.TextOnDarkSecond).On(card).At(24 + i * width, 36, width - 12, 48);
            var value = Ui.Text(TextStyles.NumberM with { Size = 70, Wraps = false }, "×" + factors[i].Value.ToString("0.##", CultureInfo.CurrentCulture), Palette.TextOnDark).On(card).At(24 + i * width, 86, width - 12, 84);
            value.Alpha = 0;
            await haste.Play(value.FadeTo(1, 0.2));
        }
        Ui.Picture(Draw.Flat(Palette.Chalk0.WithAlpha(0.16f))).On(card).Across(196, 2, 44);
        Ui.Text(TextStyles.Row.Right().InOneLine(), GameText.GetText("Label_Training_Gained"), Palette.TextOnDark).On(card).At(30, 230, 480, 110);
        var points = Ui.Text(TextStyles.NumberL.Left() with { Size = 104, Wraps = false }, "+" + earned.TotalPoint.Show(), Palette.TextOnDarkAccent).On(card).At(540, 230, 440, 110);
        points.Alpha = 0;
        await haste.Play(points.FadeTo(1, 0.3));
    }

    /// <param name="draw">What is learned, with so many points.</param>
    public async Task ShowPoints(int before, int after, Func<float, Picture> draw)
    {
        var card = Place(Draw.DarkCard(), 400);
        var thing = Ui.Picture(null).On(card).Pin(Corner.Left, 60, 0, 310, 310);
        Ui.Text(TextStyles.Row.Left().InOneLine(), GameText.GetText("Label_Training_Points"), Palette.TextOnDarkSecond).On(card).At(430, 90, 540, 60);
        var points = Ui.Text(TextStyles.NumberL.Running().Left() with { Size = 140, Wraps = false }, "", Palette.TextOnDark).On(card).At(430, 160, 560, 150);
        Show(0);
        await haste.Play(Tweens.Play(card, 1, Show).Ease(Ease.OutCubic));

        void Show(float share)
        {
            var now = before + (after - before) * share;
            points.Text = ((int)now).Show();
            thing.Picture = draw(now);
        }
    }

    Image Place(Picture ground, float height)
    {
        var card = Ui.Picture(ground).On(page).Pin(Corner.Top, 0, -top, Width, height);
        top += height + Gap;
        return card;
    }
}
