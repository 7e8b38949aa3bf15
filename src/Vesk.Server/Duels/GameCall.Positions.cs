/*
 * Lets users learn new field positions by training at a stadium. StartPositionTraining checks
 * stadium, role and position before Begin, and EndPositionTraining closes the training by its key
 * and adds the points earned. Points gather per position in the Abilities document, and reaching
 * World.Rules.Training.PositionPoints teaches the position.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    public async Task<PositionTrainingListResponse?> GetPositionTrainingList(Ulid stadiumKey)
    {
        // A default key asks for the list without a stadium: all roles then count as offered, and
        // the motivation is 0.
        var stadium = stadiumKey == default ? null : FindStadium(stadiumKey);
        return new()
        {
            StatusList = DescribePositions(stadium),
            StadiumBaseMotivationCount = stadium is null ? 0 : OwnMotivation(stadium),
            MaxMotivationCount = World.Rules.Training.Motivation,
        };
    }

    public async Task<StartPositionTrainingResponse?> StartPositionTraining(Ulid stadiumKey, POSITION_ID position, GameUseItems useItems)
    {
        var stadium = FindStadium(stadiumKey);
        RequireCheckIn(stadiumKey);
        if (RoleOf(position) == POSITION_ROLE_ID.None) throw new Refusal(ERROR_CODE.UnknownUserPosition);
        if (!RolesOf(stadium).Contains(RoleOf(position))) throw new Refusal(ERROR_CODE.StadiumHasNotPosition);
        if (HasLearned(position)) throw new Refusal(ERROR_CODE.UserAlreadyHasPosition);
        // Begin runs only after the checks above. The position it is given is how
        // EndPositionTraining recognises the training.
        return new()
        {
            TrainingKey = Begin(stadium, useItems, NoteFor(position), World.Rules.Training.PositionNotes, 0, position),
            TrainingPoint = DescribePoints(position),
        };
    }

    public async Task<EndPositionTrainingResponse?> EndPositionTraining(Ulid trainingKey, int expPoint)
    {
        var training = End(trainingKey, expPoint);
        // A training without a position is of another kind and cannot be ended here.
        if (training.Position == POSITION_ID.None) throw new Refusal(ERROR_CODE.TrainingKeyNotFound);
        var (earned, need) = (Earn(training, expPoint, 1), World.Rules.Training.PositionPoints);
        var points = Edit<Abilities>().PositionPoints;
        // Capping at need makes the equality tests below reliable. With 90 points, 25 earned and
        // 100 needed, 100 is stored, while EarnedPoint still reports the full 25.
        var total = points[training.Position] = Math.Min(points.GetValueOrDefault(training.Position) + earned.TotalPoint, need);
        if (total == need) LearnPosition(training.Position);
        return new() { IsFinished = total == need, TrainingPoint = DescribePoints(training.Position), EarnedPoint = earned };
    }

    public async Task TestSetUserPosition(Ulid userKey, POSITION_ID position, bool isLearned)
    {
        if (RoleOf(position) == POSITION_ROLE_ID.None) throw new CallFailure(ERROR_CODE.UserInvalid);
        // Acts on the named user, not the caller. Removing a position leaves its PositionPoints,
        // so if they are full, the next finished training teaches it again.
        if (isLearned) For(userKey).LearnPosition(position);
        else Documents.Edit<Abilities>(userKey).Positions.Remove(position);
    }

    /// <summary>Each part of the field has its own note; goalkeepers use the defenders'.</summary>
    int NoteFor(POSITION_ID position)
    {
        // Roles numbered above DF are brought down to DF, which gives goalkeepers the defenders'
        // note. This depends on the numeric order of POSITION_ROLE_ID.
        var part = Math.Min((int)RoleOf(position), (int)POSITION_ROLE_ID.DF);
        // Value1 of a note holds the number of the role it serves, so the item data and the enum
        // must agree.
        return OneOf(ITEM_TYPE.PositionNote, item => item.ItemValue!.Value1 == part);
    }

    PositionTrainingPointValue DescribePoints(POSITION_ID position) => new()
    {
        PositionId = position,
        TrainingPoint = Read<Abilities>().PositionPoints.GetValueOrDefault(position),
        NeedTrainingPoint = World.Rules.Training.PositionPoints,
    };

    PositionTrainingStatusValue[] DescribePositions(Stadium? stadium)
    {
        // Without a stadium each role in the enum is offered, so no position is reported as
        // StadiumNoSupport.
        var roles = stadium is null ? Enum.GetValues<POSITION_ROLE_ID>() : [.. RolesOf(stadium)];
        // The range starts at 1 and includes MAX itself, because its second argument is a count.
        return [.. Enumerable.Range(1, (int)POSITION_ID.MAX).Select(position => DescribePosition((POSITION_ID)position, roles))];
    }

    /// <summary>
    /// Learned is tested first, so a learned position keeps that status even where the stadium does
    /// not offer its role.
    /// </summary>
    PositionTrainingStatusValue DescribePosition(POSITION_ID position, POSITION_ROLE_ID[] offered) => new()
    {
        Position = position,
        PositionRole = RoleOf(position),
        PointRate = 1,
        TrainingPoint = Read<Abilities>().PositionPoints.GetValueOrDefault(position),
        NeedTrainingPoint = World.Rules.Training.PositionPoints,
        TicketId = NoteFor(position),
        TicketNumber = World.Rules.Training.PositionNotes,
        // Users can switch back to a learned position at any stadium.
        Status = HasLearned(position) ? CAN_TRAINING_STATUS.Learned
            : offered.Contains(RoleOf(position)) ? CAN_TRAINING_STATUS.Ok : CAN_TRAINING_STATUS.StadiumNoSupport,
    };
}
