using System.Globalization;

namespace Vesk.Duel;

/// <summary>How each attempt of a training went, what raised its worth, and how the skill's points grow.</summary>
sealed class TrainingResultWindow : ResultScreen
{
    const float Width = 1008;

    protected override async Task Show()
    {
        if (Duel.Training is not { Response: { } response } training) return;
        var earned = response.EarnedPoint ?? new();
        ResultPages.Background(Page, isWon: true);
        await Haste.Play(ResultPages.Word(Page, GameText.GetText("Label_Training_Result"), isWon: true, 160, 90));

        var grades = Duel.Mode == DuelMode.Training1 ? training.ResultTypes.Take(1).ToArray() : training.ResultTypes;
        var top = await ShowGrades(grades);
        top = await ShowFactors(earned, top);
        await ShowPoints(training, response, top);
        await Press(SystemText.GetText("Close"));
    }

    async Task<float> ShowGrades(TIMING_TYPE[] grades)
    {
        const float top = 330, row = 126;
        var card = Ui.Picture(Draw.DarkCard()).On(Page).Pin(Corner.Top, 0, -top, Width, row * grades.Length + 20);
        for (var i = 0; i < grades.Length; i++)
        {
            var name = grades.Length == 1 ? GameText.GetText("Label_Result_Timing") : GameText.GetText("TrainingMiniGame_ShootResult", i + 1);
            Ui.Text(TextStyles.Row.Left().InOneLine(), name, Palette.TextOnDark).On(card).At(44, 10 + i * row, 560, row);
            // A throw that never came was no good one.
            var grade = grades[i] == TIMING_TYPE.TimeOver ? TIMING_TYPE.Bad : grades[i];
            var plate = Ui.Picture(Draw.GradePlate((int)grade)).On(card).Pin(Corner.TopRight, -40, -(24 + i * row), 270, 96);
            Ui.Text(TextStyles.ButtonM.InOneLine(), GameText.GetText("Label_Grade_" + grade), Draw.TextOnGrade((int)grade)).On(plate).Fill(12, 0, 12);
            plate.Transform.LocalScale = new(0);
            await Haste.Play(plate.Transform.ScaleTo(1, 0.25).Ease(Ease.OutBack));
        }
        return top + row * grades.Length + 50;
    }

    async Task<float> ShowFactors(EarnedTrainingPointDetail earned, float top)
    {
        var card = Ui.Picture(Draw.SideCard(opponent: false)).On(Page).Pin(Corner.Top, 0, -top, Width, 380);
        (string TextID, double Value)[] factors =
        [
            ("Label_Training_Candy", earned.UseMotivationCount * 0.1 + 1), ("Label_Training_Stadium", earned.StadiumMotivationCount * 0.1 + 1), ("Label_Result_Position", earned.PositionRate)
        ];
        for (var i = 0; i < factors.Length; i++)
        {
            Ui.Text(TextStyles.Caption.Centered().InOneLine(), GameText.GetText(factors[i].TextID), Palette.TextOnDarkSecond).On(card).At(24 + i * 324, 36, 312, 48);
            var value = Ui.Text(TextStyles.NumberM with { Size = 70, Wraps = false }, "×" + factors[i].Value.ToString("0.##", CultureInfo.CurrentCulture), Palette.TextOnDark).On(card).At(24 + i * 324, 86, 312, 84);
            value.Alpha = 0;
            await Haste.Play(value.FadeTo(1, 0.2));
        }
        Ui.Picture(Draw.Flat(Palette.Chalk0.WithAlpha(0.16f))).On(card).Across(196, 2, 44);
        Ui.Text(TextStyles.Row.Right().InOneLine(), GameText.GetText("Label_Training_Gained"), Palette.TextOnDark).On(card).At(30, 230, 480, 110);
        var points = Ui.Text(TextStyles.NumberL.Left() with { Size = 104, Wraps = false }, "+" + earned.TotalPoint.Show(), Palette.TextOnDarkAccent).On(card).At(540, 230, 440, 110);
        points.Alpha = 0;
        await Haste.Play(points.FadeTo(1, 0.3));
        return top + 410;
    }

    async Task ShowPoints(SkillTraining training, EndSpecialSkillTrainingResponse response, float top)
    {
        var (need, end) = (response.TrainingPoint?.NeedTrainingPoint ?? 0, response.TrainingPoint?.TrainingPoint ?? training.BeforePoint);
        var card = Ui.Picture(Draw.DarkCard()).On(Page).Pin(Corner.Top, 0, -top, Width, 400);
        var skill = Ui.Picture(null).On(card).Pin(Corner.Left, 60, 0, 310, 310);
        Ui.Text(TextStyles.Row.Left().InOneLine(), GameText.GetText("Label_Training_Points"), Palette.TextOnDarkSecond).On(card).At(430, 90, 540, 60);
        var points = Ui.Text(TextStyles.NumberL.Running().Left() with { Size = 140, Wraps = false }, "", Palette.TextOnDark).On(card).At(430, 160, 560, 150);
        Show(0);
        await Haste.Play(Tweens.Play(this, 1, Show).Ease(Ease.OutCubic));

        void Show(float share)
        {
            var now = training.BeforePoint + (end - training.BeforePoint) * share;
            points.Text = ((int)now).Show();
            // A skill that needs nothing is learned at once.
            skill.Picture = Draw.Skill(training.Skill.SkillType, training.PowerType, training.Skill.Ability, need > 0 ? Math.Min(1, now / need) : 1, onDark: true);
        }
    }
}
