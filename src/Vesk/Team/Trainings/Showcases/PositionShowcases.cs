/*
 * Fills two pages with fixed values, so that the question before a position training and the
 * report after it can be seen without a server. Both use the same Sample, and its numbers must fit
 * those of the response.
 */
namespace Vesk.Team;

/// <summary>What is asked before a position is trained.</summary>
sealed class PositionQuestionShowcase() : GameShowcase("PositionTrainingBegin")
{
    protected override void Fill(Actor page)
    {
        var stage = DialogStage.Build("Dialogs");
        page.Scene!.Add(stage.Actor);
        stage.AskForTraining(Sample, 8).Forget();
    }

    public static PositionTrainingStatusValue Sample => new() { Position = POSITION_ID.RWB, TicketId = 10013, TicketNumber = 1, TrainingPoint = 38, NeedTrainingPoint = 60 };
}

/// <summary>How such a training went.</summary>
sealed class PositionResultShowcase() : GameShowcase("PositionTrainingResult")
{
    protected override void Fill(Actor page)
    {
        var exercise = TrainingMiniGame.Build().On(page);
        exercise.Window.Open();
        // The numbers agree: by PointsOf the grades below give 3 + 2 + 0 + 1 + 3 + 3 = 12 game
        // points, and 38 from Sample + 12 + 4 = 54.
        var end = new EndPositionTrainingResponse
        {
            EarnedPoint = new() { GamePoint = 12, BonusPoint = 4, UseMotivationCount = 2, StadiumMotivationCount = 1 },
            TrainingPoint = new() { TrainingPoint = 54, NeedTrainingPoint = 60 }
        };
        TIMING_TYPE[] grades = [TIMING_TYPE.Perfect, TIMING_TYPE.Great, TIMING_TYPE.Bad, TIMING_TYPE.Good, TIMING_TYPE.Perfect, TIMING_TYPE.Perfect];
        exercise.ShowResult(PositionQuestionShowcase.Sample, grades, end).Forget();
    }
}
