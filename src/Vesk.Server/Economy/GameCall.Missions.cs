/*
 * Turns deeds into mission progress, completions and rewards. CountForMissions adds a deed to the
 * day's tally, finds the missions that have reached their goal and enters them in MissionLog.Done;
 * collecting a reward then sets IsRewarded there. Daily missions use the tally in the log and
 * start over with MissionDay, while the others read the lasting totals in Deeds, which must
 * already include the deed when CountForMissions runs. ResultOf hides daily results of earlier
 * days, so status and rewards agree on what is open.
 */
namespace Vesk.Server;

/// <content>Missions progress only through what users do.</content>
sealed partial class GameCall
{
    /// <summary>
    /// The position is the sort rank, and missions of equal status keep their order because OrderBy
    /// is stable. A status missing here would get -1 and come first.
    /// </summary>
    static readonly MISSION_STATUS[] statusOrder = [MISSION_STATUS.Accomplish, MISSION_STATUS.Start, MISSION_STATUS.Complete];

    /// <summary>Clients keep this order: waiting rewards first, received ones last.</summary>
    public async Task<MissionProgressListResponse?> GetMissionProgressList(MISSION_TYPE type, int offset, int limit) => new()
    {
        Type = type,
        MissionList =
        [
            .. MissionsOf(type).Select(DescribeMission)
                .OrderBy(mission => Array.IndexOf(statusOrder, mission.Status))
                .Skip(offset).Take(limit < 0 ? int.MaxValue : limit),
        ],
    };

    /// <summary>
    /// Clients show the reward as received anyway, so whatever doesn't fit goes to the present box instead of being refused.
    /// </summary>
    public async Task<GetMissionRewardResponse?> GetMissionReward(long missionId)
    {
        var mission = World.Missions.Find(mission => mission.MissionId == missionId);
        if (mission is null || !HasWaitingReward(mission)) throw new Refusal(ERROR_CODE.RewardIsNotFound);
        Edit<MissionLog>().Done[missionId].IsRewarded = true;
        return new() { Rewards = [.. mission.Rewards.Select(GiveReward)] };
    }

    /// <summary>The answer says how much room was missing for rewards now in the present box; for a dry run, how much all of them need.</summary>
    public async Task<GetAllMissionRewardResponse?> GetAllMissionReward(MISSION_TYPE type, bool dryRun)
    {
        // The list is fixed before the loop below, because HasWaitingReward turns false once
        // IsRewarded is set and a lazy query would then find nothing.
        var done = MissionsOf(type).Where(HasWaitingReward).ToList();
        var need = SpaceFor([.. done.SelectMany(mission => mission.Rewards).Select(reward => GiftOf(reward, reward.Amount))]);
        if (!dryRun)
        {
            foreach (var mission in done)
                Edit<MissionLog>().Done[mission.MissionId].IsRewarded = true;
            // GiveReward hands the rewards over while this list is built, and only what went to
            // the present box is measured: of 5 items with room for 3, Present is 2 and so is
            // NeedBag.
            need = SpaceFor([.. done.SelectMany(mission => mission.Rewards).Select(GiveReward).ToList().Select(reward => GiftOf(reward, reward.Present))]);
        }

        return new()
        {
            IsDryRun = dryRun,
            BagUsed = Read<Bag>().Used,
            BagMax = Room.Items,
            NeedBag = need.Bag,
            FriendBoxUsed = Read<FriendPlayers>().Cards.Count,
            FriendBoxMax = Room.FriendPlayers,
            NeedFriendBox = need.FriendPlayers,
        };
    }

    /// <summary>Daily missions start over at four in the afternoon, which is what clients count down to.</summary>
    DateTime MissionDay => MissionDayOf(Now);

    /// <summary>
    /// With eight hours added, the calendar's midnight falls at 16:00: 15:59 becomes 23:59 of the
    /// same day, 16:00 becomes 0:00 of the next.
    /// </summary>
    DateTime MissionDayOf(DateTime utc) => World.Calendar.DayOf(utc.AddHours(8));

    static PresentItemBase GiftOf(RewardValue reward, int number) => new() { Type = (PRESENT_TYPE)reward.Type, Id = reward.Id, Number = number };

    IEnumerable<Mission> MissionsOf(MISSION_TYPE type) => World.Missions.Where(mission => mission.Type == type);

    void CountForMissions(Deed deed, int number)
    {
        var watching = World.Missions.Where(mission => mission.Deed == deed).ToList();
        if (watching.Count == 0 || Read<Profile>().IsComputer) return;
        // Must come before new results are written, since completing a daily mission again
        // replaces its entry in Done, and an uncollected reward of an earlier day would be lost.
        SendMissionRewards();
        var log = Edit<MissionLog>();
        if (log.Day != MissionDay) (log.Day, log.Today) = (MissionDay, new());
        log.Today.Add(deed, number);
        foreach (var mission in watching.Where(mission => ResultOf(mission) is null && ProgressOf(mission) >= mission.MaxProgress))
        {
            // Asked before the result is stored, or this mission's own fresh entry would silence
            // its notice.
            var isToldAlready = mission.Type == MISSION_TYPE.Position && HasJustDonePositionMission();
            log.Done[mission.MissionId] = new() { Time = Now };
            if (!isToldAlready) Notify(new Notice { Type = NoticeOf(mission.Type), Mission = mission.MissionId }, mission.Title);
            // Daily missions that themselves watch DailyDone are left out, so finishing one
            // doesn't count towards itself.
            if (mission.Type == MISSION_TYPE.Daily && deed != Deed.DailyDone) Count(Deed.DailyDone);
        }
    }

    /// <summary>Moves uncollected rewards of earlier daily missions to the present box.</summary>
    void SendMissionRewards()
    {
        foreach (var mission in MissionsOf(MISSION_TYPE.Daily))
        {
            // Passes over missions without a result, with a collected one, or with one from the
            // current day, which the user can still collect.
            if (Read<MissionLog>().Done.GetValueOrDefault(mission.MissionId) is not { IsRewarded: false } || ResultOf(mission) is not null) continue;
            Edit<MissionLog>().Done[mission.MissionId].IsRewarded = true;
            foreach (var reward in mission.Rewards)
                SendPresent((PRESENT_TYPE)reward.Type, reward.Id, reward.Amount, World.ServerTexts.Write("Present_Missions"));

            // If yesterday's are still there, they merge without a notice.
            Notify(NOTIFICATION_TYPE.NewUserPresentBox);
        }
    }

    /// <summary>A whole team joining at once completes several of these, and one notice is enough.</summary>
    bool HasJustDonePositionMission() => MissionsOf(MISSION_TYPE.Position).Any(mission => ResultOf(mission) is { } result && Now - PastOrNever(result.Time) < TimeSpan.FromMinutes(1));

    int WaitingMissionRewards() => World.Missions.Count(HasWaitingReward);

    /// <summary>Whether all tutorial missions are done and rewarded, which unlocks teams of eleven.</summary>
    bool HasDoneTutorialMissions() => MissionsOf(MISSION_TYPE.Tutorial).All(mission => ResultOf(mission)?.IsRewarded == true);

    bool HasWaitingReward(Mission mission) => ResultOf(mission) is { IsRewarded: false };

    MissionLog.Result? ResultOf(Mission mission) =>
        Read<MissionLog>().Done.GetValueOrDefault(mission.MissionId) is { } result && (mission.Type != MISSION_TYPE.Daily || MissionDayOf(result.Time) == MissionDay)
            ? result
            : null;

    int ProgressOf(Mission mission)
    {
        var log = Read<MissionLog>();
        // A tally from an earlier day counts as empty without being edited; CountForMissions
        // replaces it when it next counts a deed.
        var deeds = mission.Type != MISSION_TYPE.Daily ? Read<Deeds>() : log.Day == MissionDay ? log.Today : new();
        var total = deeds.Totals.GetValueOrDefault(mission.Deed);
        // For missions with Positions the total is a set of bits, one per position: 10 is binary
        // 1010, so a mission that lists 1, 2 and 3 finds bits 1 and 3 and has progress 2.
        if (mission.Positions is { } positions) total = positions.Count(position => (total >> (int)position & 1) == 1);
        return Math.Min(total, mission.MaxProgress);
    }

    MissionProgressValue DescribeMission(Mission mission) => new()
    {
        MissionId = mission.MissionId,
        Title = mission.Title,
        Resource = mission.Resource,
        Rewards = mission.Rewards,
        Progress = ProgressOf(mission),
        MaxProgress = mission.MaxProgress,
        Status = ResultOf(mission) switch
        {
            null => MISSION_STATUS.Start,
            { IsRewarded: false } => MISSION_STATUS.Accomplish,
            _ => MISSION_STATUS.Complete,
        },
    };

    /// <summary>
    /// Each evaluation hands the reward over, so a query built on this must run just once.
    /// </summary>
    RewardBonusWithName GiveReward(RewardValueWithName reward) => new()
    {
        Type = reward.Type,
        Id = reward.Id,
        Amount = reward.Amount,
        Name = reward.Name,
        Present = Give((PRESENT_TYPE)reward.Type, reward.Id, reward.Amount).Present,
    };

    static NOTIFICATION_TYPE NoticeOf(MISSION_TYPE mission) => mission switch
    {
        MISSION_TYPE.Tutorial => NOTIFICATION_TYPE.TutorialMissionComplete,
        MISSION_TYPE.Daily => NOTIFICATION_TYPE.DailyMissionComplete,
        MISSION_TYPE.Position => NOTIFICATION_TYPE.PositionMissionComplete,
        _ => NOTIFICATION_TYPE.MissionComplete,
    };
}
