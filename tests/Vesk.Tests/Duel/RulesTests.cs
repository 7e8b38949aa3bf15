/*
 * Checks the arithmetic of a duel without a scene: judging a round, advice to the loser, the
 * colour circle, timing zones, skills, the computer's play and training points. Most tests build
 * two sides with Side, pass them to Judge and compare the round that comes back. Chance comes in
 * only through seeded Random objects, so every run gives the same numbers. The timing test also
 * compares the zones with the pixels of the painted circle, so that what is seen and what is
 * counted stay together.
 */
using Kiln;
using Vesk.Content;
using Vesk.Contract;
using Vesk.Duel;

namespace Vesk.Tests.Duel;

/// <summary>Who wins a round, and why. No window, no server, no clock.</summary>
public sealed class RulesTests
{
    /// <summary>
    /// The zones of level 1, used wherever a test does not go through the levels itself.
    /// </summary>
    static readonly TimingZones easy = TimingZones.Of(1);

    [Fact]
    public void A_round_worked_out_by_hand()
    {
        // Red meets Yellow, which it beats, and the timings 0.93 and 0.6 fall into Perfect and
        // Good. The expected points therefore depend on colour, level, time, timing and position
        // at once, and a change to any of these rules shows here.
        var round = Judge(
            Side(POSITION_ID.ST, GAME_OFFENSIVE_MODE.Offence, POWER_TYPE.Red, new(POWER_TYPE.Red, 3, 5, 0.93f)),
            Side(POSITION_ID.CB, GAME_OFFENSIVE_MODE.Deffence, POWER_TYPE.Blue, new(POWER_TYPE.Yellow, 1, 8, 0.6f)));
        Assert.Equal((1578, 317, true), (round.Player.Point, round.Enemy.Point, round.IsWon));
        Assert.Equal((TIMING_TYPE.Perfect, TIMING_TYPE.Good), (round.Player.Timing, round.Enemy.Timing));
        Assert.True(round.Player.GaugeMaxPoint > round.Player.Point);
    }

    [Fact]
    public void A_tie_is_lost_and_nothing_thrown_loses_to_everything()
    {
        var same = Side(POSITION_ID.CM, GAME_OFFENSIVE_MODE.Offence, POWER_TYPE.Red, new(POWER_TYPE.Red, 2, 4, 0.7f));
        // The same object stands on both sides, so the points must be equal. The player still
        // loses and the enemy's result is Win.
        var tie = Judge(same, same);
        Assert.Equal((tie.Player.Point, false, GAME_RESULT_STATUS.Win), (tie.Enemy.Point, tie.IsWon, tie.Enemy.Result));
        // The default throw stands for no throw at all. It must lose even to the weakest card:
        // level 1, one second, and a timing of 0.1.
        var late = Judge(same with { Throw = default }, same with { Throw = new(POWER_TYPE.Yellow, 1, 1, 0.1f) });
        Assert.Equal((TIMING_TYPE.TimeOver, false), (late.Player.Timing, late.IsWon));
    }

    /// <summary>
    /// The opponent is the same in every case, a Yellow five with perfect timing, and each row
    /// spoils something else. A Red one shows the order of choice: with a high energy at hand the
    /// advice is Label_Advice_High, without one it is Label_Advice_Stack.
    /// </summary>
    [Theory]
    [InlineData(POWER_TYPE.Red, 4, 0.93f, 6, false, "Label_Advice_Stack"), InlineData(POWER_TYPE.Red, 5, 0.6f, 6, false, "Label_Duel_Release")]
    [InlineData(POWER_TYPE.Blue, 5, 0.93f, 9, true, "Label_Advice_Colour"), InlineData(POWER_TYPE.Red, 1, 0.93f, 6, true, "Label_Advice_High")]
    [InlineData(POWER_TYPE.Red, 1, 0.93f, 6, false, "Label_Advice_Stack"), InlineData(POWER_TYPE.Red, 5, 0.93f, 0.2f, true, "Label_Advice_Power")]
    [InlineData(POWER_TYPE.None, 0, 0, 0, true, "Label_Advice_Time")]
    public void Whoever_has_lost_is_told_what_alone_would_have_turned_it(POWER_TYPE color, int level, float timing, float time, bool hasHighEnergy, string advice)
    {
        var lost = Judge(
            Side(POSITION_ID.CM, GAME_OFFENSIVE_MODE.Offence, POWER_TYPE.Red, new(color, level, time, timing)),
            Side(POSITION_ID.CM, GAME_OFFENSIVE_MODE.Deffence, POWER_TYPE.Yellow, new(POWER_TYPE.Yellow, 5, 8, 0.93f)));
        Assert.False(lost.IsWon);
        // HasHighEnergy is set after the judging, so it bears on the advice and not on the points.
        Assert.Equal(advice, Advice.For(lost with { HasHighEnergy = hasHighEnergy }));
    }

    [Fact]
    public void A_draw_that_a_developer_forces_is_lost_without_points()
    {
        var won = Judge(
            Side(POSITION_ID.ST, GAME_OFFENSIVE_MODE.Offence, POWER_TYPE.Red, new(POWER_TYPE.Red, 3, 5, 0.93f)),
            Side(POSITION_ID.CB, GAME_OFFENSIVE_MODE.Deffence, POWER_TYPE.Blue, new(POWER_TYPE.Yellow, 1, 8, 0.6f)));
        // The round put in is the one won with 1578 to 317 points. The forced draw wipes both sums
        // and gives the enemy the win, in line with the rule that a tie is lost.
        var drawn = new DuelDebug { Text = null!, DuelResult = GAME_RESULT_STATUS.Draw }.Decide(won);
        Assert.Equal((0, 0, false, GAME_RESULT_STATUS.Win), (drawn.Player.Point, drawn.Enemy.Point, drawn.IsWon, drawn.Enemy.Result));
    }

    [Theory]
    [InlineData(POWER_TYPE.Red, POWER_TYPE.Yellow), InlineData(POWER_TYPE.Yellow, POWER_TYPE.Blue), InlineData(POWER_TYPE.Blue, POWER_TYPE.Red)]
    public void Colours_beat_each_other_in_a_circle(POWER_TYPE strong, POWER_TYPE weak)
    {
        Assert.Equal(SuperiorityType.Advantage, EnergyCycle.Compare(strong, weak));
        Assert.Equal(SuperiorityType.Disadvantage, EnergyCycle.Compare(weak, strong));
        Assert.Equal(SuperiorityType.Even, EnergyCycle.Compare(weak, weak));
        // None stands outside the circle: any colour beats it, here shown with the weaker one of
        // each pair.
        Assert.Equal((SuperiorityType.Advantage, SuperiorityType.Disadvantage), (EnergyCycle.Compare(weak, POWER_TYPE.None), EnergyCycle.Compare(POWER_TYPE.None, weak)));
    }

    [Fact]
    public void The_green_can_be_met_at_every_level_and_waiting_is_never_bad()
    {
        var frames = Enumerable.Range(1, 9).Select(level =>
        {
            var zones = TimingZones.Of(level);
            // The way that the circle moves in one frame at 60 frames a second. Dividing a whole
            // turn by it gives the number of frames to grade.
            var step = zones.Speed / 60;
            var turn = Enumerable.Range(0, (int)(TimingCurve.Turn / step)).Select(frame => zones.Grade(1 - TimingCurve.RadiusAt(frame * step))).ToArray();
            // Who sees the green needs 250 ms to let go.
            Assert.Equal(TIMING_TYPE.Excellent, turn[Math.Min(turn.Length - 1, Array.IndexOf(turn, TIMING_TYPE.Perfect) + 15)]);
            return turn.Count(grade => grade == TIMING_TYPE.Perfect);
        });
        // Perfect frames at levels 1 to 9. Five frames are about 83 ms and three are 50 ms, so the
        // window narrows but never closes.
        Assert.Equal([5, 5, 5, 5, 4, 4, 4, 4, 3], frames);
    }

    [Fact]
    public void What_is_painted_green_counts_as_perfect()
    {
        const int Middle = 250;
        var core = Draw.TimingCore(TimingZones.Great, TimingZones.Perfect);
        // Cuts out the middle row of a picture of 500 by 500 pixels with four bytes each. It
        // starts at byte 250 * 500 * 4 = 500000 and is 2000 bytes long.
        var row = core.ToPixels(Middle * 2, Middle * 2).AsSpan(Middle * Middle * 2 * 4, Middle * 2 * 4).ToArray();
        // Pixels from the middle to the right, and some beyond the edge.
        var painted = Enumerable.Range(0, Middle).Where(x => row[(Middle + x) * 4 + 1] > 128).ToArray();
        // Turns a pixel's distance from the middle into the same measure that Grade takes: pixels
        // to the width of the drawing, then to a share of its reach. It runs to 500, twice as far
        // as the picture, so a zone that is counted but lies outside the paint would be noticed.
        var counted = Enumerable.Range(0, Middle * 2).Where(x => easy.Grade(1 - x * core.Width / (Middle * 2) / Draw.TimingReach) == TIMING_TYPE.Perfect).ToArray();
        // Inner and outer edge may differ by one pixel, which leaves room for smoothing.
        Assert.Equal(counted[0], painted[0], 1.0);
        Assert.Equal(counted[^1], painted[^1], 1.0);
    }

    [Fact]
    public void A_skill_needs_a_full_card_of_its_colour_on_its_side()
    {
        var shot = new MD_SpecialSkillBaseMaster { SkillType = SPECIAL_SKILL_TYPE.Shoot, Ability = ABILITY_ID.SSS };
        var full = Side(POSITION_ID.CM, GAME_OFFENSIVE_MODE.Offence, POWER_TYPE.Red, new(POWER_TYPE.Red, 5, 5, 0.7f));
        // Set on the player and not on the side, so the copies made further down with other values
        // still have the skill.
        full.Player.SpecialParameter = new(Red: shot);
        var other = Side(POSITION_ID.CM, GAME_OFFENSIVE_MODE.Deffence, POWER_TYPE.Red, new(POWER_TYPE.Red, 1, 5, 0.7f));
        var dice = new Random(1);
        // A skill is a matter of chance, so one dice object runs through all thousand rounds. A
        // new one for each round would repeat the same roll.
        var fired = Enumerable.Range(0, 1000).Count(_ => Judgement.Judge(full, other, easy, dice).Player is { SpecialBonus: true, SkillBonusValue: 3 });
        Assert.InRange(fired, 500, 600);
        // Each copy breaks one condition and keeps the others: the side, the level of 5, or the
        // colour.
        foreach (var without in new[] { full with { PlaySide = GAME_OFFENSIVE_MODE.Deffence }, full with { Throw = full.Throw with { Level = 4 } }, full with { Throw = full.Throw with { Type = POWER_TYPE.Blue } } })
            Assert.False(Judge(without, other).Player.IsSpecial);
    }

    [Theory]
    [InlineData(POSITION_ID.GK, GAME_OFFENSIVE_MODE.Deffence, true), InlineData(POSITION_ID.GK, GAME_OFFENSIVE_MODE.Offence, false), InlineData(POSITION_ID.CB, GAME_OFFENSIVE_MODE.Deffence, false)]
    public void A_keepers_skill_is_for_goalkeepers_who_defend(POSITION_ID position, GAME_OFFENSIVE_MODE side, bool helps)
    {
        var keeper = Side(position, side, POWER_TYPE.Blue, new(POWER_TYPE.Blue, 5, 5, 0.7f));
        keeper.Player.SpecialParameter = new(Blue: new() { SkillType = SPECIAL_SKILL_TYPE.Keeper, Ability = ABILITY_ID.A });
        // The keeper meets himself, so position and side alone decide between the three cases.
        Assert.Equal(helps, Judge(keeper, keeper).Player.IsSpecial);
    }

    [Fact]
    public void Opponents_throw_in_time_whoever_watches_and_better_ones_stack_higher()
    {
        var heights = new[] { ABILITY_ID.D, ABILITY_ID.B, ABILITY_ID.A, ABILITY_ID.S }.Select(ability =>
        {
            var dice = new Random(7);
            return Enumerable.Range(0, 2000).Average(i =>
            {
                var player = Player(POSITION_ID.CM);
                var operation = new MuchupOperation(player, POWER_TYPE.Blue, MuchupOrder.Draw(EnemyThinkPattern.For(ability), dice), easy, dice);
                // Stops the opponent after 0 to 699 frames, up to about 11.7 seconds. Finish must
                // give a valid throw even if it had no frame to think, or more than the ten
                // seconds.
                for (var frame = 0; frame < i % 700; frame++) operation.Play(1 / 60f);
                var thrown = operation.Finish();
                Assert.InRange(thrown.Time, 1, 10);
                Assert.InRange(thrown.Level, 1, 5);
                // The average level over 2000 opponents is what the abilities are compared by.
                return thrown.Level;
            });
        }).ToArray();
        // Sorting must change nothing, which means that the averages rise from D to S.
        Assert.Equal(heights.Order(), heights);
        Assert.InRange(heights[0], 2, 3);
    }

    [Fact]
    public void An_opponent_stacks_by_the_clock_that_the_result_shows()
    {
        var opponent = new MuchupOperation(Player(POSITION_ID.CM), POWER_TYPE.Blue, new(Interval: 2, ByRing: true, Overlap: 5, TIMING_TYPE.Good), easy, new Random(1));
        // 390 frames are 6.5 seconds, so with an interval of 2 there are three steps, at 2, 4 and
        // 6 seconds. Half a second lies between the end and the last step, so rounding in the sum
        // of frames cannot tip the result.
        for (var frame = 0; frame < 390; frame++) opponent.Play(1 / 60f);
        Assert.Equal(3 + 3, EnergyCycle.Colors.Sum(opponent.LevelOf));
    }

    [Fact]
    public void Training_is_worth_something_even_if_nothing_worked()
    {
        // One perfect throw and two of value 0 still give 6 points, three perfect ones give 12.
        // For stacks the line runs between 3, which is no success, and 4, which is.
        Assert.Equal((6, 12, false, true), (TrainingPoints.OfThrows([TIMING_TYPE.Perfect, 0, 0]), TrainingPoints.OfThrows([TIMING_TYPE.Perfect, TIMING_TYPE.Perfect, TIMING_TYPE.Perfect]),
            TrainingPoints.IsSuccess(TrainingPoints.OfStack(TrainingPoints.GradeOfStack(3))), TrainingPoints.IsSuccess(TrainingPoints.OfStack(TrainingPoints.GradeOfStack(4)))));
    }

    /// <summary>
    /// A new Random(0) for each call makes a round independent of those judged before it.
    /// </summary>
    static JudgedRound Judge(EnergyBattleData player, EnergyBattleData enemy) => Judgement.Judge(player, enemy, easy, new Random(0));

    static EnergyBattleData Side(POSITION_ID position, GAME_OFFENSIVE_MODE side, POWER_TYPE waiting, EnergyThrow thrown) => new(Player(position), side, waiting, thrown);

    /// <summary>
    /// Makes a new player each time, so a test can give him a skill without touching the other
    /// side.
    /// </summary>
    static DuelPlayerData Player(POSITION_ID position) => new() { Position = position, EnergyParameter = new(1000, 30, 30, 40), SpecialParameter = new() };
}
