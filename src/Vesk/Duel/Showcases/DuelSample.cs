/*
 * Makes up duels with fixed numbers, so that the screens after a duel can be shown without
 * playing. Begin fills a complete duel into WorldManager; Earn, Join and Befriend then change its
 * rewards and need the result that Begin has set. Pause cuts a duel back to the break before its
 * last match, and Train stands apart with a training of its own. The numbers are tuned to each
 * other, so change them together.
 */
using Vesk.Town;

namespace Vesk.Duel;

/// <summary>A duel that has just been played, for showing the screens after it.</summary>
static class DuelSample
{
    /// <summary>
    /// Keeps the first footballer for each BaseId, so variants of the same one do not turn up side
    /// by side.
    /// </summary>
    static readonly MD_PlayerMaster[] players = [.. GameData.Installed.Read<MD_PlayerMaster[]>("master/player.json").DistinctBy(player => player.BaseId)];

    public static DuelInformation Begin(DuelMode mode, int matches, bool isWon)
    {
        var duel = WorldManager.BeginDuel(mode);
        for (var match = 0; match < matches; match++)
        {
            // Different steps keep the teams apart: the user gets 2, 11 and 20, the opponent 7, 12
            // and 17, each wrapped round at the end of the list.
            var (you, vs) = (Player(match * 9 + 2, 2126), Player(match * 5 + 7, 3840));
            duel.MyTeamData.Members.Add(you);
            duel.EnemyTeamData.Members.Add(vs);
            // == binds tighter than ^, so only the second match is turned round. A won duel of
            // three goes win, loss, win; a lost one loss, win, loss.
            var hasWon = isWon ^ match == 1;
            duel.MatchResults.Add(new(Side(you, hasWon, POWER_TYPE.Red), Side(vs, !hasWon, POWER_TYPE.Yellow)));
        }
        duel.Match.Setup(matches);
        // Counts each match as played, to agree with the results added above.
        for (var match = 0; match < matches; match++) duel.Match.CountUp();
        duel.MatchResult = isWon ? GAME_RESULT_STATUS.Win : GAME_RESULT_STATUS.Lose;
        // The experience rises from 11,880 to 13,000 and passes 12,640, so the level goes from 37
        // to 38, whether the duel was won or not.
        duel.GameResultValue = new()
        {
            GameResult = duel.MatchResult,
            BeforeExp = new() { Level = 37, BasePoint = 10_000, Point = 11_880, NextPoint = 12_640 },
            AfterExp = new() { Level = 38, BasePoint = 12_640, Point = 13_000, NextPoint = 14_640 },
            BonusItems = [new() { Type = PRESENT_TYPE.Item, Id = 1, Number = 60 }, new() { Type = PRESENT_TYPE.Item, Id = LocalItemUtility.YELLOW_HIGH_ENERGY, Number = 1, Present = 1 }, new() { Type = PRESENT_TYPE.FriendHeart, Id = 7, Number = 1 }]
        };
        return duel;
    }

    /// <summary>Earns too little experience for a new level, and nothing else.</summary>
    public static void Earn(DuelInformation duel)
    {
        // Adds 25 points: 11,905 stays below 12,640, so the level remains 37.
        duel.GameResultValue!.AfterExp = new() { Level = 37, BasePoint = 10_000, Point = 11_905, NextPoint = 12_640 };
        duel.GameResultValue.BonusItems = [];
    }

    /// <summary>Somebody new has joined.</summary>
    /// <param name="hasAlbum">Puts them thirteenth on an album page.</param>
    public static void Join(DuelInformation duel, bool hasAlbum)
    {
        // The newcomer is the first opponent, so the duel must have at least one match.
        var card = new FriendPlayer { MasterId = duel.EnemyTeamData.Members[0].MasterID, Cp = 3840, BondsLevel = 1 };
        // Replaces the other rewards. The card itself travels in Value in written form.
        duel.GameResultValue!.BonusItems = [new() { Type = PRESENT_TYPE.FriendPlayer, Id = card.MasterId, Number = 1, IsNewFriend = true, Value = Wire.Write(card) }];
        if (!hasAlbum) return;
        // Of fifteen others, those at 0, 3, 6, 9 and 12 are captured. With the newcomer that makes
        // 6 of 16, the progress given below.
        var others = players.Where(player => player.MasterId != card.MasterId).Take(15).Select((player, i) => new PlayerDirectoryPlayerInfoValue { MasterId = player.MasterId, IsCaptured = i % 3 == 0 }).ToList();
        // Index 12 is the thirteenth place. The list must hold at least twelve others, or Insert
        // throws.
        others.Insert(12, new() { MasterId = card.MasterId, IsCaptured = true });
        duel.UserPlayerDirectoryDetailValue = [new() { ProgressInfo = new() { DirectoryId = 1, Name = new() { EN = "The Lighthouse League" }, Progress = 6, MaxProgress = 16 }, PlayerInfoList = [.. others] }];
    }

    /// <summary>After a street battle: two friends have come closer, one of them by a level.</summary>
    public static void Befriend(DuelInformation duel)
    {
        // Leaves out member 0 and makes friends of members 1 and 2, so it needs a duel of three
        // matches.
        for (var i = 1; i < 3; i++) duel.MyTeamData.Members[i].FriendKey = Ulid.NewUlid();
        // The first friend goes from 152 to 212 and passes 200, which gives level 2. The second
        // goes from 0 to 60 and stays at level 1.
        duel.GameResultValue!.FriendBondsList =
        [
            new() { FriendKey = duel.MyTeamData.Members[1].FriendKey!.Value, BeforeBonds = new() { Level = 1, Point = 152, NextPoint = 200 }, AfterBonds = new() { Level = 2, Point = 212, BasePoint = 200, NextPoint = 440 } },
            new() { FriendKey = duel.MyTeamData.Members[2].FriendKey!.Value, BeforeBonds = new() { Level = 1, NextPoint = 200 }, AfterBonds = new() { Level = 1, Point = 60, NextPoint = 200 } }
        ];
    }

    /// <summary>Two of three matches have been played.</summary>
    public static DuelInformation Pause()
    {
        var duel = Begin(DuelMode.Challenge, 3, isWon: true);
        // Leaves a win and a loss, so the score is 1 : 1. The third members stay in their teams,
        // for the row of the next match.
        duel.MatchResults.RemoveAt(2);
        // A duel that is still going on has no result yet. Earn, Join and Befriend cannot be used
        // on it.
        duel.GameResultValue = null;
        return duel;
    }

    public static void Train()
    {
        var skill = MasterDataManager.Instance!.SpecialSkillBaseMasterList[6];
        // The skill's Id below is packed: << binds tighter than |, so the base ID moves up by
        // eight bits and the energy type fills the low ones. A base ID of 3 gives 768 plus the
        // type.
        WorldManager.BeginDuel(DuelMode.Training2).Training = new(default, POWER_TYPE.Red, skill, 872)
        {
            ResultTypes = [TIMING_TYPE.Great, TIMING_TYPE.Perfect, TIMING_TYPE.Excellent],
            Response = new()
            {
                UserDuelParameter = new() { SpecialSkills = [new() { Type = POWER_TYPE.Red, Id = skill.SkillBaseId << 8 | (int)POWER_TYPE.Red }] },
                EarnedPoint = new() { UseMotivationCount = 7, StadiumMotivationCount = 2, PositionRate = 1.5, GamePoint = 312 },
                TrainingPoint = new() { TrainingPoint = 1184, NeedTrainingPoint = 1400 }
            }
        };
    }

    /// <summary>
    /// The remainder keeps any index from 0 upwards within the list: with 10 footballers, 12 gives
    /// the one at 2.
    /// </summary>
    static DuelPlayerData Player(int index, int cp)
    {
        var master = players[index % players.Length];
        return new()
        {
            Name = master.Names.ToLString(),
            MasterID = master.MasterId,
            AvatarValue = master.Avatar,
            Position = master.Position,
            Dominant = master.Dominant,
            Ability = master.Ability,
            Lv = 6,
            EnergyParameter = new(cp, 46, 22, 32),
            SpecialParameter = new()
        };
    }

    /// <summary>
    /// One side of a match; Begin calls it twice with opposite hasWon, so that one side wins and
    /// the other loses. The winner attacks with level 4, the loser defends with level 3.
    /// </summary>
    static EnergyBattleResultData Side(DuelPlayerData player, bool hasWon, POWER_TYPE energy) => new(new(player, hasWon ? GAME_OFFENSIVE_MODE.Offence : GAME_OFFENSIVE_MODE.Deffence, energy, new(energy, hasWon ? 4 : 3, 6.42f, 0.93f)))
    {
        // The points come from a fixed extra, 2286 or 137, and are not worked out from the bonus
        // values below. Changing a bonus does not change them.
        Result = hasWon ? GAME_RESULT_STATUS.Win : GAME_RESULT_STATUS.Lose,
        Point = player.EnergyParameter.BaseCP + (hasWon ? 2286 : 137),
        Timing = hasWon ? TIMING_TYPE.Perfect : TIMING_TYPE.Great,
        IsSpecial = hasWon,
        SpecialBonus = hasWon,
        EnergyLvBonusValue = hasWon ? 1.2f : 1,
        TypeBonusValue = 1.1f,
        CompatibilityBonusValue = hasWon ? 1.1f : 0.9f,
        PositionBonusValue = 1.1f,
        TimingBonusValue = hasWon ? 1.5f : 0.96f,
        SkillBonusValue = hasWon ? 1.8f : 1,
        TimeBonusValue = hasWon ? 1.03f : 1.12f
    };
}
