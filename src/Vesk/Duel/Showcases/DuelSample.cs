using Vesk.Town;

namespace Vesk.Duel;

/// <summary>A duel that has just been played, for showing the screens after it.</summary>
static class DuelSample
{
    static readonly MD_PlayerMaster[] players = [.. GameData.Installed.Read<MD_PlayerMaster[]>("master/player.json").DistinctBy(player => player.BaseId)];

    public static DuelInformation Begin(DuelMode mode, int matches, bool isWon)
    {
        var duel = WorldManager.BeginDuel(mode);
        for (var match = 0; match < matches; match++)
        {
            var (you, vs) = (Player(match * 9 + 2, 2126), Player(match * 5 + 7, 3840));
            duel.MyTeamData.Members.Add(you);
            duel.EnemyTeamData.Members.Add(vs);
            var hasWon = isWon ^ match == 1;
            duel.MatchResults.Add(new(Side(you, hasWon, POWER_TYPE.Red), Side(vs, !hasWon, POWER_TYPE.Yellow)));
        }
        duel.Match.Setup(matches);
        for (var match = 0; match < matches; match++) duel.Match.CountUp();
        duel.MatchResult = isWon ? GAME_RESULT_STATUS.Win : GAME_RESULT_STATUS.Lose;
        duel.GameResultValue = new()
        {
            GameResult = duel.MatchResult,
            BeforeExp = new() { Level = 37, BasePoint = 10_000, Point = 11_880, NextPoint = 12_640 },
            AfterExp = new() { Level = 38, BasePoint = 12_640, Point = 13_000, NextPoint = 14_640 },
            BonusItems = [.. new[] { 10001, 10002, 10019, 10021 }.Select((id, i) => new BonusItemValue { Type = PRESENT_TYPE.Item, Id = id, Number = i * 9 + 1 })]
        };
        return duel;
    }

    /// <summary>Two of three matches have been played.</summary>
    public static DuelInformation Pause()
    {
        var duel = Begin(DuelMode.Challenge, 3, isWon: true);
        duel.MatchResults.RemoveAt(2);
        duel.GameResultValue = null;
        return duel;
    }

    public static void Train()
    {
        var skill = GameData.Installed.Read<MD_SpecialSkillBaseMaster[]>("master/specialSkillBase.json")[6];
        WorldManager.BeginDuel(DuelMode.Training2).Training = new(default, POWER_TYPE.Red, skill, 872)
        {
            ResultTypes = [TIMING_TYPE.Great, TIMING_TYPE.Perfect, TIMING_TYPE.Excellent],
            Response = new()
            {
                EarnedPoint = new() { UseMotivationCount = 7, StadiumMotivationCount = 2, PositionRate = 1.5, GamePoint = 312 },
                TrainingPoint = new() { TrainingPoint = 1184, NeedTrainingPoint = 1400 }
            }
        };
    }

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

    static EnergyBattleResultData Side(DuelPlayerData player, bool hasWon, POWER_TYPE energy) => new(new(player, hasWon ? GAME_OFFENSIVE_MODE.Offence : GAME_OFFENSIVE_MODE.Deffence, energy, new(energy, hasWon ? 4 : 3, 6.42f, 0.93f)))
    {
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
