/*
 * Shows the report of a finished training over a background for success or failure, and ends when
 * the close button is pressed. Without a training or its response it ends at once, leaving the
 * page empty.
 */
namespace Vesk.Duel;

/// <summary>How the training of a special skill went. It can be closed at any moment.</summary>
sealed class TrainingResultWindow : ResultScreen
{
    protected override async Task Show()
    {
        if (Duel.Training is not { Response: { } response } training) return;
        var isSuccess = TrainingPoints.IsSuccess(training);
        ResultPages.Background(Page, isSuccess, y: 450);
        var column = ResultPages.Column(Page);
        var (skill, grades) = (training.Skill, training.ResultTypes);
        // Without new points in the response, the old ones are kept, so the report shows no
        // change.
        var after = response.TrainingPoint?.TrainingPoint ?? training.BeforePoint;
        // Isn't awaited, so the close button below appears while the report is still playing.
        Run(() => new TrainingReport(column, new(this)).Show(isSuccess, skill.Names.ToLString(),
            share => Draw.Skill(skill.SkillType, training.PowerType, skill.Ability, share, mark: false, onDark: true), skill.Ability,
            (training.BeforePoint, after, response.TrainingPoint?.NeedTrainingPoint ?? 0),
            Duel.Mode == DuelMode.Training1 ? [(GameText.GetText("Word_Timing"), grades.FirstOrDefault())] : [.. grades.Select((grade, i) => (GameText.GetText("TrainingMiniGame_ShootResult", i + 1), grade))],
            response.EarnedPoint ?? new(), hasPosition: true));
        await Press(SystemText.GetText("Close"));
    }
}
