/*
 * Checks how special skills and positions are set and trained at the stadium in _stadiumKey.
 * GetSpecialSkillTrainingList returns the skill that SpecialSkillTraining is meant to be given.
 * Both trainings use Hold to set tickets and candies, try the requests that must be refused, then
 * start a training and end it with the key they got from the start. A skill is trained until the
 * server reports it finished, a position for a single round.
 */
namespace Vesk.DevTools;

/// <content>Special skills and positions: first what the server must refuse, then a whole training.</content>
public sealed partial class APITest
{
    /// <summary>
    /// The points are what a valid end of training reports, and MostExercises keeps the skill loop
    /// from running forever.
    /// </summary>
    const int SkillPoints = 18, PositionPoints = 10, MostExercises = 100;

    static readonly int[] skillTickets = [10008, 10009, 10010], positionTickets = [10011, 10012, 10013];

    /// <summary>
    /// The remainder of a skill's id by 256 is its colour: for a colour numbered 2, id 514 would
    /// match, as 514 is 2 * 256 + 2. First throws if the table has no blue skill.
    /// </summary>
    static MD_SpecialSkillMaster BlueSkill => Tables.SpecialSkillMasterList.First(skill => skill.SkillId % 256 == (int)POWER_TYPE.Blue);

    async Task SetSpecialSkill()
    {
        Judge.Begin(nameof(SetSpecialSkill));
        var skill = BlueSkill;
        // The server must know the skill as learned before the user may set it.
        await Server.TestSetUserSpecialSkill(user.Key, skill.SkillBaseId, POWER_TYPE.Blue);
        await Judge.Does(Server.SetSpecialSkill(skill.SkillBaseId, POWER_TYPE.Blue), list => list.SpecialSkills!.Any(set => set.Id == skill.SkillId));
        await Judge.Refuses(Server.SetSpecialSkill(int.MaxValue, POWER_TYPE.Blue));
        // The same skill in another colour is marked as not learned, so the refusal comes from
        // that and not from an unknown id.
        await Server.TestSetUserSpecialSkill(user.Key, skill.SkillBaseId, POWER_TYPE.Red, isLerned: false);
        await Judge.Refuses(Server.SetSpecialSkill(skill.SkillBaseId, POWER_TYPE.Red));
    }

    /// <returns>The easiest skill that can be learned at the home stadium now, or 0.</returns>
    async Task<int> GetSpecialSkillTrainingList()
    {
        Judge.Begin(nameof(GetSpecialSkillTrainingList));
        await Judge.Refuses(Server.GetSpecialSkillTrainingList(nobody));
        var list = await Judge.Does(Server.GetSpecialSkillTrainingList(_stadiumKey), list => list.RankList is { Length: > 0 });
        // Lower ranks come first, and red, blue, yellow within a rank. If rank 1 has nothing
        // available and rank 2 has a blue and a yellow skill, the blue one is returned.
        return list.RankList!.OrderBy(row => row.Rank)
            .SelectMany(row => row.RedSkills!.Concat(row.BlueSkills!).Concat(row.YellowSkills!))
            .FirstOrDefault(skill => skill.Status == CAN_TRAINING_STATUS.Ok)?.SpecialSkillId ?? 0;
    }

    async Task SpecialSkillTraining(int skill)
    {
        Judge.Begin(nameof(SpecialSkillTraining));
        // Zero means that the list offered nothing to train.
        Judge.Holds(skill != 0);
        await Hold(skillTickets, tickets: 0, candies: 0);
        await Judge.Refuses(Server.StartSpecialSkillTraining(_stadiumKey, skill));
        await Hold(skillTickets, tickets: 10, candies: 0);
        // Tickets suffice here, so the candy the user doesn't have is the reason to refuse.
        await Judge.Refuses(Server.StartSpecialSkillTraining(_stadiumKey, skill, useMotivationCandyNum: 1));
        await Judge.Refuses(Server.StartSpecialSkillTraining(nobody, skill));
        await Judge.Refuses(Server.StartSpecialSkillTraining(_stadiumKey, int.MaxValue));
        // Stocks tickets for many rounds, but one candy, which the first round uses.
        await Hold(skillTickets, tickets: 999, candies: 1);
        var isLearned = false;
        for (var i = 0; i < MostExercises && !isLearned; i++)
        {
            var training = (await Judge.Does(Server.StartSpecialSkillTraining(_stadiumKey, skill, i == 0 ? 1 : 0))).TrainingKey;
            // Bad endings are tried once, while a training is open. The valid end below uses the
            // same key, so a refusal must not close the training.
            if (i == 0)
            {
                await Judge.Refuses(Server.EndSpecialSkillTraining(nobody, SkillPoints));
                await Judge.Refuses(Server.EndSpecialSkillTraining(training, int.MaxValue));
                await Judge.Refuses(Server.EndSpecialSkillTraining(training, -1));
            }
            isLearned = (await Judge.Does(Server.EndSpecialSkillTraining(training, SkillPoints))).IsFinished;
        }
        // Fails if the skill is still unfinished after the last permitted round.
        Judge.Holds(isLearned);
    }

    async Task PositionTraining()
    {
        Judge.Begin("GetPositionTrainingList");
        await Judge.Refuses(Server.GetPositionTrainingList(nobody));
        var list = await Judge.Does(Server.GetPositionTrainingList(_stadiumKey), list => list.StatusList is { Length: > 0 });
        Judge.Begin(nameof(PositionTraining));
        // Takes the first position open for training. None stands for no match and is ruled out by
        // the next check.
        var position = list.StatusList!.FirstOrDefault(row => row.Status == CAN_TRAINING_STATUS.Ok)?.Position ?? POSITION_ID.None;
        Judge.Holds(position != POSITION_ID.None);
        await Hold(positionTickets, tickets: 0, candies: 0);
        // The refusals go from no tickets to a missing candy, an unknown stadium and no position,
        // so each request has a single thing wrong.
        await Judge.Refuses(Server.StartPositionTraining(_stadiumKey, position));
        await Hold(positionTickets, tickets: 10, candies: 0);
        await Judge.Refuses(Server.StartPositionTraining(_stadiumKey, position, useMotivationCandyNum: 1));
        await Judge.Refuses(Server.StartPositionTraining(nobody, position));
        await Judge.Refuses(Server.StartPositionTraining(_stadiumKey, POSITION_ID.None));
        var training = (await Judge.Does(Server.StartPositionTraining(_stadiumKey, position))).TrainingKey;
        // An unknown key and points out of range must leave the training open, as it's ended
        // properly afterwards.
        await Judge.Refuses(Server.EndPositionTraining(nobody, PositionPoints));
        await Judge.Refuses(Server.EndPositionTraining(training, int.MaxValue));
        await Judge.Refuses(Server.EndPositionTraining(training, -1));
        await Judge.Does(Server.EndPositionTraining(training, PositionPoints));
    }

    async Task Hold(int[] kinds, int tickets, int candies)
    {
        // The number applies to each kind and isn't shared out: 10 tickets with three kinds makes
        // 30. Counts are set, not added, so 0 clears them.
        foreach (var kind in kinds) await Server.TestSetUserItem(user.Key, kind, tickets);
        await Server.TestSetUserItem(user.Key, LocalItemUtility.MOTIVATION_CANDY, candies);
    }
}
