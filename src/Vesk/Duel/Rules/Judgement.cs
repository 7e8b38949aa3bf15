/*
 * Decides a round by turning both throws into points. Judge calls Weigh once for each side with
 * the roles swapped, and Weigh multiplies combat power by factors from the helpers below, the
 * timing zones and perhaps a skill. MostOf then works out the winner's best possible points as the
 * scale for both gauges. Nothing is kept between calls, and chance enters only through the skill
 * roll.
 */
namespace Vesk.Duel;

/// <summary>Compares the throws of a round. Each is worth its footballer's combat power, times a factor for everything else that counts.</summary>
public static class Judgement
{
    /// <summary>The highest factor that timing can bring; likewise for the others below.</summary>
    internal const float MostOfTiming = 1.5f;

    /// <summary>
    /// MostOf multiplies the maxima for time and level, while Weigh's clamp and the level table use
    /// the same constants. Changing a number in only one place would let points and gauge drift
    /// apart.
    /// </summary>
    const float MostOfTime = 1.2f, MostOfCycle = 1.1f, MostOfLevel = 1.2f;

    /// <summary>For levels 0 (nothing thrown) to 5.</summary>
    static readonly float[] byLevel = [0.4f, 0.4f, 0.6f, 0.8f, 1, MostOfLevel];

    /// <summary>The user must be better: a tie is lost.</summary>
    public static JudgedRound Judge(EnergyBattleData player, EnergyBattleData enemy, TimingZones zones, Random dice)
    {
        // The user is weighed first and may take a number from the dice, so swapping these two
        // lines changes the outcome for a given seed.
        var mine = Weigh(player, enemy, zones, dice);
        var theirs = Weigh(enemy, player, zones, dice, isWeak: enemy.IsTutorialMode);
        var isWon = mine.Point > theirs.Point;
        // Both sides get the winner's maximum, which makes their gauges comparable.
        var most = isWon ? MostOf(player, enemy) : MostOf(enemy, player);
        Log.Info($"{Describe(mine)}\n{Describe(theirs)}\n{(isWon ? "My Win" : "Enemy Win")}, 理想値:{most}");
        return new(
            mine with { Result = isWon ? GAME_RESULT_STATUS.Win : GAME_RESULT_STATUS.Lose, GaugeMaxPoint = most },
            theirs with { Result = isWon ? GAME_RESULT_STATUS.Lose : GAME_RESULT_STATUS.Win, GaugeMaxPoint = most });
    }

    /// <summary>A match that was given up before it began is lost by both.</summary>
    public static JudgedRound GiveUp(DuelPlayerData player, DuelPlayerData enemy) => new(Nothing(player), Nothing(enemy));

    /// <summary>Whether the opponent is at least one and a half times as strong.</summary>
    public static bool IsGiantKilling(int youCP, int vsCP) => youCP > 0 && vsCP / (float)youCP >= 1.5f;

    /// <summary>
    /// Advice asks for one level above the throw, so 6 can arrive here; it is held to 5 and gives
    /// 1.2.
    /// </summary>
    internal static float ByLevel(int level) => byLevel[Math.Clamp(level, 0, 5)];

    /// <summary>What a throw of this colour would be worth against the opponent's colour: a relative value, only for comparing colours.</summary>
    internal static float WorthOf(POWER_TYPE color, EnergyBattleData side, POWER_TYPE against) =>
        ByCycle(color, against) / ByCycle(against, color) * ByWaiting(side.WaitActionType, color) * ByColor(side.Player, color);

    static EnergyBattleResultData Weigh(EnergyBattleData side, EnergyBattleData other, TimingZones zones, Random dice, bool isWeak = false)
    {
        var (player, thrown) = (side.Player, side.Throw);
        // An opponent who throws nothing has a default throw with no time left, and so ends up
        // here too.
        var isTooLate = thrown.Time == 0 && !side.IsTutorialMode;
        // Ten seconds left give 1.2, five give 1 and none gives 0.8.
        var time = side.IsTutorialMode ? 1 : Math.Clamp(thrown.Time * 0.04f + 0.8f, 0.8f, MostOfTime);
        // The weak tutorial opponent is checked first and gets even less than a throw that came
        // too late.
        var impact = isWeak ? 0.1f : isTooLate ? 0.2f : zones.Impact(thrown.Timing);
        var cycle = ByCycle(thrown.Type, other.Throw.Type);
        var position = ByPosition(side);
        var level = ByLevel(thrown.Level);
        var waiting = ByWaiting(side.WaitActionType, thrown.Type);
        var color = ByColor(player, thrown.Type);
        var isSpecial = thrown.Level == 5 && HasSkill(side);
        var (chance, worth) = OfSkill(side);
        // The dice are rolled only for a special throw outside the tutorial. In the tutorial the
        // skill fires at any level, but a colour without one has a worth of 1 and changes nothing.
        var isFired = side.IsTutorialMode || isSpecial && dice.NextSingle() < chance;
        var skill = isFired ? worth : 1;
        // With a power of 1000, five seconds left, perfect timing (1.5), an attacking CAM (1.1)
        // and all other factors at 1, this is about 1650.
        var value = time * player.EnergyParameter.TotalPower * impact * color * cycle * position * level * waiting * skill;
        // Points lose their fraction before Judge compares them: 1000.9 against 1000.2 is a tie,
        // which the user loses.
        return new(side)
        {
            Point = (int)value,
            Timing = isTooLate ? TIMING_TYPE.TimeOver : isWeak ? TIMING_TYPE.Bad : zones.Grade(thrown.Timing),
            IsSpecial = isSpecial,
            SpecialBonus = isFired,
            TimeBonusValue = time,
            TimingBonusValue = impact,
            CompatibilityBonusValue = cycle,
            PositionBonusValue = position,
            EnergyLvBonusValue = level,
            TypeBonusValue = waiting,
            ColorBonusValue = color,
            SkillBonusValue = skill
        };
    }

    /// <summary>The most points possible with the same colour: at the best moment, with the highest card.</summary>
    static float MostOf(EnergyBattleData winner, EnergyBattleData loser)
    {
        // Colour, position and waiting stay as they were in the round; only time, timing and level
        // are replaced by their maxima.
        var cycle = ByCycle(winner.Throw.Type, loser.Throw.Type);
        // The highest card is assumed, so a usable skill counts as fired even if the real throw
        // was below level 5.
        var skill = HasSkill(winner) ? OfSkill(winner).Worth : 1;
        return (int)(winner.Player.EnergyParameter.TotalPower * MostOfTime * MostOfTiming * ByColor(winner.Player, winner.Throw.Type) * cycle * ByPosition(winner) * MostOfLevel * ByWaiting(winner.WaitActionType, winner.Throw.Type) * skill);
    }

    static float ByPosition(EnergyBattleData side)
    {
        // Each pair adds up to 2: what a position gains in attack it loses in defence.
        var (attacking, defending) = side.Player.Position switch
        {
            POSITION_ID.ST => (1.3f, 0.7f),
            POSITION_ID.CF or POSITION_ID.RW or POSITION_ID.LW => (1.2f, 0.8f),
            POSITION_ID.CAM => (1.1f, 0.9f),
            POSITION_ID.CDM or POSITION_ID.RWB or POSITION_ID.LWB or POSITION_ID.RB or POSITION_ID.LB => (0.9f, 1.1f),
            POSITION_ID.CB => (0.8f, 1.2f),
            POSITION_ID.GK => (0.7f, 1.3f),
            _ => (1, 1)
        };
        // Any side other than Offence, including None, counts as defending.
        return side.PlaySide == GAME_OFFENSIVE_MODE.Offence ? attacking : defending;
    }

    /// <summary>
    /// The other side gets the opposite factor, so an advantage shifts the ratio by 1.1 / 0.9,
    /// about 1.22.
    /// </summary>
    static float ByCycle(POWER_TYPE own, POWER_TYPE other) => EnergyCycle.Compare(own, other) switch
    {
        SuperiorityType.Advantage => MostOfCycle,
        SuperiorityType.Disadvantage => 0.9f,
        _ => 1
    };

    static float ByColor(DuelPlayerData player, POWER_TYPE color)
    {
        var energy = player.EnergyParameter;
        // The sum is a float so that the division below yields a share and not a whole number.
        var (all, own) = ((float)energy.RedRate + energy.BlueRate + energy.YellowRate, color switch
        {
            POWER_TYPE.Red => energy.RedRate,
            POWER_TYPE.Blue => energy.BlueRate,
            POWER_TYPE.Yellow => energy.YellowRate,
            _ => 0
        });
        // Must come before the division: with all rates at 0, a missing throw would otherwise get
        // the equal share's 0.93.
        if (color == POWER_TYPE.None) return 0.8f;
        // The share moves the factor between 0.8 and 1.2: 60 of 100 gives 1.04. Without any rates
        // each colour counts as a third.
        return (all > 0 ? own / all : 1 / 3f) * 0.4f + 0.8f;
    }

    static float ByWaiting(POWER_TYPE waiting, POWER_TYPE thrown)
    {
        if (waiting == POWER_TYPE.None || thrown == POWER_TYPE.None || waiting == thrown) return 1;
        // A footballer waiting in red gets 0.8 for throwing blue, which beats red, and 0.9 for
        // yellow.
        return EnergyCycle.BeatenBy(thrown) == waiting ? 0.8f : 0.9f;
    }

    static bool HasSkill(EnergyBattleData side) => side.Player.CanUseSkill(side.PlaySide, side.Throw.Type);

    /// <summary>How often the skill fires, and what it is worth then.</summary>
    static (float Chance, float Worth) OfSkill(EnergyBattleData side) => side.Player.SpecialParameter.Of(side.Throw.Type)?.Ability switch
    {
        ABILITY_ID.D => (0.3f, 1.2f),
        ABILITY_ID.C or ABILITY_ID.CC or ABILITY_ID.CCC => (0.3f, 1.5f),
        ABILITY_ID.B => (0.4f, 1.5f),
        ABILITY_ID.BB => (0.4f, 1.65f),
        ABILITY_ID.BBB => (0.4f, 1.8f),
        ABILITY_ID.A => (0.5f, 2.1f),
        ABILITY_ID.AA => (0.5f, 2.25f),
        ABILITY_ID.AAA => (0.5f, 2.4f),
        ABILITY_ID.S => (0.55f, 2.7f),
        ABILITY_ID.SS => (0.55f, 2.85f),
        >= ABILITY_ID.SSS => (0.55f, 3),
        _ => (0, 1)
    };

    /// <summary>
    /// No throw is weighed here, so points and factors keep their defaults.
    /// </summary>
    static EnergyBattleResultData Nothing(DuelPlayerData player) => new(new EnergyBattleData(player, GAME_OFFENSIVE_MODE.None, POWER_TYPE.None, default));

    /// <summary>
    /// Lays the weighing out as a product, from power to points, so a logged round can be
    /// recalculated by hand.
    /// </summary>
    static string Describe(EnergyBattleResultData side) =>
        $"{side.Battle.PlaySide}:{side.Battle.Throw.Type}LV{side.Battle.Throw.Level} {side.Battle.Player.EnergyParameter.TotalPower} x 残り時間{side.TimeBonusValue} "
        + $"インパクト{side.TimingBonusValue} 三すくみ{side.CompatibilityBonusValue} ポジション{side.PositionBonusValue} アタック数{side.EnergyLvBonusValue} "
        + $"待機{side.TypeBonusValue} 色{side.ColorBonusValue} 必殺技{side.SkillBonusValue} = {side.Point}";
}
