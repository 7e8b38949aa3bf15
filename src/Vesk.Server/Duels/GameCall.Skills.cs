/*
 * Lets a user equip special skills, see which can be trained, and train them in two calls.
 * Starting checks skill and stadium, then Begin takes the items and stores the open training under
 * a new key; ending closes it by that key and adds the points to the skill's progress, which
 * teaches the skill once full. Progress, learned and equipped skills share the Abilities document,
 * and WhyNot serves both the list and the start, so that they agree.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    /// <summary>An id of 0 removes the equipped skill.</summary>
    public async Task<SpecialSkillListResponse?> SetSpecialSkill(POWER_TYPE type, int specialSkillId)
    {
        // An unknown id finds no skill, so its power is null, differs from the type and is refused
        // too.
        if (type is <= POWER_TYPE.None or > POWER_TYPE.MAX || (specialSkillId != 0 && Master.Skills.Find(specialSkillId)?.Power != type))
            throw new Refusal(ERROR_CODE.SpecialSkillNotFound);
        var abilities = Edit<Abilities>();
        if (specialSkillId == 0) abilities.Equipped.Remove(type);
        else if (abilities.Skills.Contains(specialSkillId)) abilities.Equipped[type] = specialSkillId;
        else throw new Refusal(ERROR_CODE.UserHasNotSpecialSkill);
        return new() { SpecialSkills = EquippedSkills() };
    }

    /// <summary>Without a stadium, the list is for choosing a skill, not for training one.</summary>
    public async Task<SpecialSkillTrainingListResult?> GetSpecialSkillTrainingList(Ulid stadiumKey)
    {
        var stadium = stadiumKey == default ? null : FindStadium(stadiumKey);
        var powers = stadium is null ? [POWER_TYPE.Red, POWER_TYPE.Blue, POWER_TYPE.Yellow] : PowersOf(stadium).ToArray();
        return new()
        {
            RankList = [.. World.Growth.SkillTraining.Select(rank => DescribeRank(rank, powers))],
            PositionStatusList = DescribePositions(stadium),
            StadiumBaseMotivationCount = stadium is null ? 0 : OwnMotivation(stadium),
            MaxMotivationCount = World.Rules.Training.Motivation,
        };
    }

    public async Task<StartSpecialSkillTrainingResponse?> StartSpecialSkillTraining(Ulid stadiumKey, int specialSkillId, GameUseItems useItems)
    {
        var stadium = FindStadium(stadiumKey);
        RequireCheckIn(stadiumKey);
        var skill = Master.Skills.Find(specialSkillId) ?? throw new Refusal(ERROR_CODE.SpecialSkillNotFound);
        if (!skill.SkillFlag.HasFlag(SPECIAL_SKILL_FLAG.CanUseUser)) throw new Refusal(ERROR_CODE.SpecialSkillNotForUser);
        if (!PowersOf(stadium).Contains(skill.Power)) throw new Refusal(ERROR_CODE.StadiumHasNotPower);
        if (WhyNot(skill) is { } reason) throw new Refusal(reason);
        // Begin comes after the checks because it calls off any open training and takes items: a
        // skill refused above leaves both untouched.
        return new()
        {
            TrainingKey = Begin(stadium, useItems, TicketFor(skill.Power), TrainingOf(skill).Notes, specialSkillId, POSITION_ID.None),
            TrainingPoint = DescribePoints(skill),
        };
    }

    public async Task<EndSpecialSkillTrainingResponse?> EndSpecialSkillTraining(Ulid trainingKey, int expPoint)
    {
        // End clears the open training, so the same key can't earn points twice.
        var training = End(trainingKey, expPoint);
        if (Master.Skills.Find(training.Skill) is not { } skill) throw new Refusal(ERROR_CODE.TrainingKeyNotFound);
        // The position counts as it is now, not as it was when the training began.
        var fits = PositionsFor(skill).HasFlag(FlagOf(Read<Profile>().Position));
        // For example, 100 points with two of the user's candies, none of the stadium's and a
        // fitting position become 100 × 1.2 × 1 × 1.2 = 144.
        var earned = Earn(training, expPoint, fits ? RightPosition : 1);
        var points = Edit<Abilities>().SkillPoints;
        // The cap is what lets the equality below detect the end: with 450 of 500 points held,
        // earning 144 stores 500. The rest is lost, though the response still reports all that was
        // earned.
        var total = points[skill.SkillId] = Math.Min(points.GetValueOrDefault(skill.SkillId) + earned.TotalPoint, TrainingOf(skill).NeedPoints);
        Count(Deed.SkillTraining);
        var isFinished = total == TrainingOf(skill).NeedPoints;
        if (isFinished)
        {
            LearnSkill(skill.SkillId);
            // Equips the skill if none of this colour is equipped.
            Edit<Abilities>().Equipped.TryAdd(skill.Power, skill.SkillId);
        }

        return new()
        {
            IsFinished = isFinished,
            UserDuelParameter = StrengthOf(User),
            TrainingPoint = DescribePoints(skill),
            Exp = World.Growth.StatusFor(Read<Profile>().Exp),
            EarnedPoint = earned,
        };
    }

    public async Task TestSetUserSpecialSkill(Ulid userKey, int specialSkillId, bool isLearned)
    {
        if (Master.Skills.Find(specialSkillId) is not { } skill) throw new CallFailure(ERROR_CODE.UserInvalid);
        if (isLearned)
        {
            // Acts for that user, so the deed and topic are recorded as after a training, but
            // nothing gets equipped.
            For(userKey).LearnSkill(specialSkillId);
            return;
        }

        var abilities = Documents.Edit<Abilities>(userKey);
        abilities.Skills.Remove(specialSkillId);
        // LearnSkill fills the points up; left in place, they would let the next training finish
        // with 0 points.
        abilities.SkillPoints.Remove(specialSkillId);
        if (abilities.Equipped.GetValueOrDefault(skill.Power) == specialSkillId) abilities.Equipped.Remove(skill.Power);
    }

    /// <summary>
    /// Position 3 becomes 1 &lt;&lt; 3 = 8, so the flags must number their bits by position id.
    /// </summary>
    static SPECIAL_SKILL_POSITION_FLAG FlagOf(POSITION_ID position) => (SPECIAL_SKILL_POSITION_FLAG)(1 << (int)position);

    SPECIAL_SKILL_POSITION_FLAG PositionsFor(MD_SpecialSkillMaster skill) => Master.SkillBases[skill.SkillBaseId].PositionFlag;

    /// <summary>
    /// The rank comes from the skill's base, and First throws if no training entry has that rank,
    /// so the growth data must cover each rank in use.
    /// </summary>
    GrowthSkill TrainingOf(MD_SpecialSkillMaster skill)
    {
        var rank = Master.SkillBases[skill.SkillBaseId].Ability;
        return World.Growth.SkillTraining.First(training => training.Rank == rank);
    }

    int TicketFor(POWER_TYPE power) => OneOf(ITEM_TYPE.SkillNote, item => item.ItemValue!.PowerType == power);

    void LearnSkill(int skill)
    {
        var abilities = Edit<Abilities>();
        if (abilities.Skills.Contains(skill)) return;
        abilities.Skills.Add(skill);
        // Needed for skills learned without training, whose points would otherwise show as
        // incomplete.
        abilities.SkillPoints[skill] = TrainingOf(Master.Skills[skill]).NeedPoints;
        Count(Deed.SkillLearned, abilities.Skills.Count);
        AddTopic(TOPIC_TYPE.SpecialSkill, skill);
    }

    /// <summary>Why the user can't train a skill, or null if they can.</summary>
    ERROR_CODE? WhyNot(MD_SpecialSkillMaster skill)
    {
        // The first failing check decides the answer. Having the skill comes first, so StatusFor
        // can show it as learned whatever else fails.
        var abilities = Read<Abilities>();
        if (abilities.Skills.Contains(skill.SkillId)) return ERROR_CODE.UserAlreadyHasSpecialSkill;
        if (Master.SkillBases[skill.SkillBaseId].Ability > HighestRank) return ERROR_CODE.UserSkillLevelNotEnough;
        // Missing prerequisites compare as null, not false, and pass; so does an empty list.
        if (skill.Prerequisites?.All(abilities.Skills.Contains) == false) return ERROR_CODE.UserHasNotPrerequisites;
        // Any learned position that suits is enough here, whereas the higher point rate needs the
        // profile's current one.
        return abilities.Positions.Exists(position => PositionsFor(skill).HasFlag(FlagOf(position))) ? null : ERROR_CODE.UserHasNotPosition;
    }

    SpecialSkillTrainingPointValue DescribePoints(MD_SpecialSkillMaster skill) => new()
    {
        SpecialSkillId = skill.SkillId,
        TrainingPoint = Read<Abilities>().SkillPoints.GetValueOrDefault(skill.SkillId),
        NeedTrainingPoint = TrainingOf(skill).NeedPoints,
    };

    SpecialSkillTrainingRankValue DescribeRank(GrowthSkill rank, POWER_TYPE[] powers)
    {
        return new()
        {
            Rank = rank.Rank,
            RedSkills = Skills(POWER_TYPE.Red),
            BlueSkills = Skills(POWER_TYPE.Blue),
            YellowSkills = Skills(POWER_TYPE.Yellow),
            NeedSkillPoint = rank.NeedPoints,
        };

        SpecialSkillTrainingStatusValue[] Skills(POWER_TYPE power) =>
        [
            .. Master.Skills.Rows
                .Where(skill => skill.Power == power && skill.SkillFlag.HasFlag(SPECIAL_SKILL_FLAG.CanUseUser))
                .Where(skill => Master.SkillBases[skill.SkillBaseId].Ability == rank.Rank)
                .Select(skill => DescribeSkill(skill, rank, powers.Contains(power))),
        ];
    }

    /// <summary>
    /// The offer is checked before the user, so even a learned skill shows as StadiumNoSupport
    /// where its colour isn't trained.
    /// </summary>
    SpecialSkillTrainingStatusValue DescribeSkill(MD_SpecialSkillMaster skill, GrowthSkill rank, bool isOffered) => new()
    {
        SpecialSkillId = skill.SkillId,
        PointRate = PositionsFor(skill).HasFlag(FlagOf(Read<Profile>().Position)) ? RightPosition : 1,
        TrainingPoint = Read<Abilities>().SkillPoints.GetValueOrDefault(skill.SkillId),
        NeedTrainingPoint = rank.NeedPoints,
        Prerequisites = skill.Prerequisites ?? [],
        TicketId = TicketFor(skill.Power),
        TicketNumber = rank.Notes,
        Status = !isOffered ? CAN_TRAINING_STATUS.StadiumNoSupport : StatusFor(WhyNot(skill)),
    };

    /// <summary>
    /// Rank, prerequisites and position share one status; only a refused start tells them apart, by
    /// its error code.
    /// </summary>
    static CAN_TRAINING_STATUS StatusFor(ERROR_CODE? reason) => reason switch
    {
        null => CAN_TRAINING_STATUS.Ok,
        ERROR_CODE.UserAlreadyHasSpecialSkill => CAN_TRAINING_STATUS.Learned,
        _ => CAN_TRAINING_STATUS.NotEnoughUserStatus,
    };
}
