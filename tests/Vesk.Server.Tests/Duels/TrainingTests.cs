/*
 * Follows trainings of skills and positions from start to end through the hub. A start takes the
 * items and returns a key, and an end turns that key and the points of the game into progress
 * until IsFinished is set. The tests first raise the level of the home stadium and check in there,
 * then start trainings through small local functions and compare error codes, points and item
 * counts. Costs are booked at the start and given back when a training is abandoned, which the
 * last test traces in numbers.
 */
using Vesk.Server.Tests.Stadiums;

namespace Vesk.Server.Tests.Duels;

public class TrainingTests
{
    const int MotivationCandy = 10015;

    [Fact]
    public async Task A_skill_is_learned_in_trainings_and_played_with_until_the_user_takes_it_off()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var stadium = await player.Home();
        await player.Hub.TestSetStadiumLevel(stadium, 5);
        // Single also asserts that the stadium trains exactly one power at this level, so the
        // other powers can serve as wrong ones.
        var power = (await player.CheckIn(stadium)).StadiumDetail!.TrainingSpecialSkills!.Single();
        var other = power == POWER_TYPE.Red ? POWER_TYPE.Blue : POWER_TYPE.Red;
        // The first skill that can be trained right now, so a start has no reason to fail other
        // than those provoked below.
        var skill = Offered(await player.Hub.GetSpecialSkillTrainingList(stadium), power).First(skill => skill.Status == CAN_TRAINING_STATUS.Ok);
        var tickets = CountItem(skill.TicketId);
        Assert.Equal(ERROR_CODE.UserHasNotSpecialSkill, (await player.Hub.SetSpecialSkill(power, skill.SpecialSkillId))!.ErrorCode);
        // A skill's id contains the number of its power as a summand, so swapping that number
        // gives the matching skill of a power that this stadium lacks.
        Assert.Equal(ERROR_CODE.StadiumHasNotPower, (await Start(skill.SpecialSkillId - (int)power + (int)other, 0)).ErrorCode);
        // Eleven candies are beyond the allowed number, while nine are allowed but more than the
        // player holds. As the player has no eleven either, the range must be tested before the
        // stock.
        Assert.Equal(ERROR_CODE.TrainingItemOutOfRange, (await Start(skill.SpecialSkillId, 11)).ErrorCode);
        Assert.Equal(ERROR_CODE.TrainingItemNotEnough, (await Start(skill.SpecialSkillId, 9)).ErrorCode);

        // 10 points with two candies at the right position, then as they come.
        var first = (await Start(skill.SpecialSkillId, 2)).TrainingKey;
        // Points out of range are refused without closing the training, since the same key still
        // works three calls later.
        Assert.Equal(ERROR_CODE.TrainingPointOutOfRange, (await player.Hub.EndSpecialSkillTraining(first, int.MaxValue))!.ErrorCode);
        Assert.Equal(ERROR_CODE.TrainingPointOutOfRange, (await player.Hub.EndSpecialSkillTraining(first, -1))!.ErrorCode);
        Assert.Equal(ERROR_CODE.TrainingKeyNotFound, (await player.Hub.EndSpecialSkillTraining(Ulid.MaxValue, 10))!.ErrorCode);
        var end = (await player.Hub.EndSpecialSkillTraining(first, 10))!;
        // GamePoint keeps the points as sent, while TotalPoint is multiplied and rounded: with a
        // PointRate of 1.5, 10 points become 10 * 1.2 * 1.5 = 18.
        Assert.Equal((10, (int)Math.Round(10 * 1.2 * skill.PointRate)), (end.EarnedPoint!.GamePoint, end.EarnedPoint.TotalPoint));
        Assert.Equal(ERROR_CODE.TrainingKeyNotFound, (await player.Hub.EndSpecialSkillTraining(first, 10))!.ErrorCode);
        // A key is good for one end, so each further round starts a new training.
        while (!end.IsFinished)
            end = (await player.Hub.EndSpecialSkillTraining((await Start(skill.SpecialSkillId, 0)).TrainingKey, 12))!;

        // Progress stops at what is needed, and surplus points of the last training are not shown.
        Assert.Equal(end.TrainingPoint!.NeedTrainingPoint, end.TrainingPoint.TrainingPoint);
        // The finished skill is equipped at once. Setting the id 0 for its power then takes it
        // off, but it stays learned, as the checks below show.
        Assert.Equal(skill.SpecialSkillId, Assert.Single(end.UserDuelParameter!.SpecialSkills!).Id);
        Assert.Empty((await player.Hub.SetSpecialSkill(power, 0))!.SpecialSkills!);
        // The count is a range because the number of trainings depends on the points that each of
        // them brings.
        Assert.InRange(tickets - CountItem(skill.TicketId), 3, 4);
        Assert.Equal(ERROR_CODE.UserAlreadyHasSpecialSkill, (await Start(skill.SpecialSkillId, 0)).ErrorCode);
        Assert.Equal(CAN_TRAINING_STATUS.Learned, Offered(await player.Hub.GetSpecialSkillTrainingList(default), power).Single(known => known.SpecialSkillId == skill.SpecialSkillId).Status);
        // The skill is learned, but it is looked up under the given power and not found there.
        Assert.Equal(ERROR_CODE.SpecialSkillNotFound, (await player.Hub.SetSpecialSkill(other, skill.SpecialSkillId))!.ErrorCode);
        Assert.True((await player.Hub.SetSpecialSkill(power, skill.SpecialSkillId))!.Ok);
        Assert.Equal([(power, skill.SpecialSkillId)], (await player.Hub.GetUserDetail(default))!.DuelParameter!.SpecialSkills!.Select(equipped => (equipped.Type, equipped.Id)));

        int CountItem(int item) => server.World.Do(player.Key, call => call.CountItem(item));
        async Task<StartSpecialSkillTrainingResponse> Start(int id, int candies) =>
            (await player.Hub.StartSpecialSkillTraining(stadium, id, new() { UseItems = [new() { ItemId = MotivationCandy, Number = candies }] }))!;
        // Joins the skills of one power across the ranks. A power other than red and blue falls to
        // the yellow list.
        static IEnumerable<SpecialSkillTrainingStatusValue> Offered(SpecialSkillTrainingListResult? list, POWER_TYPE power) => list!.RankList!.SelectMany(rank => power switch
        {
            POWER_TYPE.Red => rank.RedSkills!,
            POWER_TYPE.Blue => rank.BlueSkills!,
            _ => rank.YellowSkills!,
        });
    }

    [Fact]
    public async Task A_position_is_learned_before_it_can_be_played()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var stadium = await player.Home();
        await player.Hub.TestSetStadiumLevel(stadium, 20);
        await player.CheckIn(stadium);
        // Each training takes one of these, so the loop below has to finish within the player's
        // stock.
        server.World.Do(player.Key, call => call.GiveItem(10013, 9));
        Assert.Equal(ERROR_CODE.UserHasNotPosition, (await player.Hub.ChangeUserPosition(POSITION_ID.GK))!.ErrorCode);
        Assert.Equal(ERROR_CODE.UnknownUserPosition, (await player.Hub.StartPositionTraining(stadium, POSITION_ID.None, new()))!.ErrorCode);

        EndPositionTrainingResponse end;
        do
        {
            end = (await player.Hub.EndPositionTraining((await player.Hub.StartPositionTraining(stadium, POSITION_ID.GK, new()))!.TrainingKey, 15))!;
            // This also bounds the loop: once a start is refused for want of items, its end is not
            // Ok and the test fails instead of running on.
            Assert.True(end.Ok);
        }
        while (!end.IsFinished);

        Assert.True((await player.Hub.ChangeUserPosition(POSITION_ID.GK))!.Ok);
        Assert.Equal(ERROR_CODE.UserAlreadyHasPosition, (await player.Hub.StartPositionTraining(stadium, POSITION_ID.GK, new()))!.ErrorCode);

        // Every stadium lets users return to what they have learned.
        await player.Hub.TestSetStadiumLevel(stadium, 2);
        var learned = (await player.Hub.GetPositionTrainingList(stadium))!.StatusList!.Where(position => position.Status == CAN_TRAINING_STATUS.Learned);
        // One is the goalkeeper just learned, the other the position that the user had from the
        // beginning.
        Assert.Equal(2, learned.Count());
    }

    [Fact]
    public async Task A_training_that_never_ended_has_cost_nothing()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        var stadium = await player.Home();
        await player.Hub.TestSetStadiumLevel(stadium, 20);
        await player.CheckIn(stadium);
        server.World.Do(player.Key, call => call.GiveItem(10013, 1));
        var before = Held();

        var lost = (await Start(2)).TrainingKey;
        // The refused end leaves the training open, so its note and both candies remain taken.
        Assert.Equal(ERROR_CODE.TrainingPointOutOfRange, (await player.Hub.EndPositionTraining(lost, 99))!.ErrorCode);
        Assert.Equal((before.Notes - 1, before.Candies - 2), Held());
        // A new start gives back what the open training took before it takes its own: candies go
        // from -2 to 0 to -1, and notes from -1 to 0 to -1.
        var next = (await Start(1)).TrainingKey;
        Assert.Equal((before.Notes - 1, before.Candies - 1), Held());
        Assert.Equal(ERROR_CODE.TrainingKeyNotFound, (await player.Hub.EndPositionTraining(lost, 10))!.ErrorCode);
        // Checking in abandons the open training as well, so everything is back and its key is
        // void.
        await player.CheckIn(stadium);
        Assert.Equal(before, Held());
        Assert.Equal(ERROR_CODE.TrainingKeyNotFound, (await player.Hub.EndPositionTraining(next, 10))!.ErrorCode);

        // This training ends properly, so the next check-in returns nothing and the note stays
        // spent.
        Assert.True((await player.Hub.EndPositionTraining((await Start(0)).TrainingKey, 10))!.Ok);
        await player.CheckIn(stadium);
        Assert.Equal((before.Notes - 1, before.Candies), Held());

        (int Notes, int Candies) Held() => server.World.Do(player.Key, call => (call.CountItem(10013), call.CountItem(MotivationCandy)));
        async Task<StartPositionTrainingResponse> Start(int candies) =>
            (await player.Hub.StartPositionTraining(stadium, POSITION_ID.GK, new() { UseItems = [new() { ItemId = MotivationCandy, Number = candies }] }))!;
    }
}
