/*
 * Loads the stadium's positions into the icons and runs what a press on one leads to. A learned
 * position can be played after a question. An open one goes through the candy question, the
 * server's start, the exercise, the server's end and the result, each awaited before the next.
 * Load then runs again, so that icons, limit and hint follow the server instead of being adjusted
 * here.
 */
namespace Vesk.Team;

/// <summary>Shows which positions can be learned here, and leads through the training of one.</summary>
sealed class PositionAcquireCtr : StadiumTrainingController
{
    int limit;

    public required IReadOnlyList<PositionIcon> Icons { get; init; }

    /// <summary>Stands below the pitch when no position is open.</summary>
    public required Label NothingNew { get; init; }

    public required TrainingMiniGame Exercise { get; init; }

    protected override async Task<bool> Load()
    {
        if (await Fetch(Server.GetPositionTrainingList(Stadium)) is not { } trainings) return false;
        // What is left for the user's own candies: a maximum of 5 with 2 from the stadium leaves
        // 3.
        limit = trainings.MaxMotivationCount - trainings.StadiumBaseMotivationCount;
        // A position that the answer leaves out counts as unsupported, which makes its icon
        // inactive, or locked for the goalkeeper.
        foreach (var icon in Icons) Show(icon, trainings.StatusList?.FirstOrDefault(training => training.Position == icon.Position) ?? new() { Status = CAN_TRAINING_STATUS.StadiumNoSupport });
        NothingNew.Actor.ActiveSelf = !Icons.Any(icon => icon.State == PositionIcon.Status.Active);
        return true;
    }

    void Show(PositionIcon icon, PositionTrainingStatusValue training)
    {
        // The order of the cases matters: Learned comes before the goalkeeper's case, so a learned
        // GK isn't locked.
        var status = training.Status switch
        {
            CAN_TRAINING_STATUS.Learned => icon.Position == WorldManager.Instance!.UserDetail?.Position ? PositionIcon.Status.Played : PositionIcon.Status.Learned,
            // Nobody trains for the goal.
            _ when icon.Position == POSITION_ID.GK => PositionIcon.Status.Lock,
            CAN_TRAINING_STATUS.Ok => PositionIcon.Status.Active,
            _ => PositionIcon.Status.Inactive
        };
        // The cast keeps the fraction, and Max prevents a division by 0: 30 of 120 points give
        // 0.25.
        icon.Setup(status, (float)training.TrainingPoint / Math.Max(1, training.NeedTrainingPoint), () => Errand.Begin(() => status == PositionIcon.Status.Learned ? Play(icon.Position) : Choose(training)));
    }

    /// <summary>What has been learned can be played.</summary>
    async Task Play(POSITION_ID position)
    {
        if (!await Own(Dialogs.Instance!.Ask(GameText.GetText("Label_Position_Play", LocalPositionUtility.GetPositionName(position)), icon: Vesk.Icons.Swap))) return;
        await this.Accept(Server.ChangeUserPosition(position));
        await Load();
    }

    async Task Choose(PositionTrainingStatusValue training)
    {
        if (await Own(Stage.AskForTraining(training, limit)) is { } candies)
        {
            var start = await Own(Server.StartPositionTraining(Stadium, training.Position, candies, Candy));
            if (start is { Ok: true })
            {
                await Own(Stage.Close());
                await Train(training, start);
            }
            else await Own(Stage.Tell(Refusal.Of(start, "Label_Training_Refused")));
            await Load();
        }
        // Reached after going back and after a refusal, and also after a training, where the stage
        // may still hold the message of a failed end.
        await Own(Stage.Close());
    }

    async Task Train(PositionTrainingStatusValue training, StartPositionTrainingResponse start)
    {
        var grades = await Own(Exercise.Play(training.Position));
        // The key from the start tells the server which training these points belong to.
        var end = await Own(Server.EndPositionTraining(start.TrainingKey, TrainingMiniGame.PointsOf(grades)));
        if (end is { Ok: true }) await Own(Exercise.ShowResult(training, grades, end));
        else await Own(Stage.Tell(Refusal.Of(end, "Label_Training_Refused")));
        // Runs after a failed end as well; the result or the message has been awaited by then.
        await Own(Exercise.Close());
    }
}
