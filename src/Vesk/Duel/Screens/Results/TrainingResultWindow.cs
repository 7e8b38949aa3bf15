namespace Vesk.Duel;

/// <summary>How the training of a special skill went.</summary>
sealed class TrainingResultWindow : ResultScreen
{
    protected override async Task Show()
    {
        if (Duel.Training is not { Response: { } response } training) return;
        var isSuccess = TrainingPoints.IsSuccess(Duel.Mode == DuelMode.Training1 ? TrainingPoints.OfStack(training.ResultTypes.FirstOrDefault()) : TrainingPoints.OfThrows(training.ResultTypes));
        ResultPages.Background(Page, isSuccess);
        await Haste.Play(ResultPages.Title(Page, GameText.GetText("Label_Training_Result"), isSuccess, 160, 90));

        var report = new TrainingReport(Page, Haste);
        await report.ShowGrades(Duel.Mode == DuelMode.Training1
            ? [(GameText.GetText("Label_Result_Timing"), training.ResultTypes.FirstOrDefault())]
            : [.. training.ResultTypes.Select((grade, i) => (GameText.GetText("TrainingMiniGame_ShootResult", i + 1), grade))]);
        await report.ShowFactors(response.EarnedPoint ?? new(), hasPosition: true);
        var need = response.TrainingPoint?.NeedTrainingPoint ?? 0;
        await report.ShowPoints(training.BeforePoint, response.TrainingPoint?.TrainingPoint ?? training.BeforePoint,
            // A skill that needs nothing is learned at once.
            now => Draw.Skill(training.Skill.SkillType, training.PowerType, training.Skill.Ability, need > 0 ? Math.Min(1, now / need) : 1, onDark: true));
        await Press(SystemText.GetText("Close"));
    }
}
