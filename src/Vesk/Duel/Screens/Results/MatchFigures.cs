/*
 * Fills the card from `MatchFiguresBuilder` with one judged round and animates its points. `Setup`
 * has to come first: it keeps the round, writes the rows and hides the table. After that, `Count`
 * plays the animation, or `ShowAtOnce` goes straight to the full table and points. Both use
 * `ShowPoints`, which moves the two numbers and the gauge together.
 */
using System.Globalization;

namespace Vesk.Duel;

/// <summary>How the last round of a match was decided: both footballers, their points and what these are made of.</summary>
sealed class MatchFigures : Component
{
    const double CountTime = 1;

    /// <summary>
    /// Null until `Setup`; until then `ShowPoints` does nothing.
    /// </summary>
    JudgedRound? round;

    public required (PlayerSide You, PlayerSide Vs) Sides { get; init; }
    public required Meter Gauge { get; init; }
    public required IReadOnlyList<FigureRow> Rows { get; init; }
    public required CanvasGroup Table { get; init; }

    /// <summary>Says that items have added to the user's power.</summary>
    public required Chip Boost { get; init; }

    /// <summary>Shows who has met; the points come with <see cref="Count"/>.</summary>
    public void Setup(JudgedRound judged)
    {
        // Kept before anything else, as `ShowPoints(0)` below reads it.
        round = judged;
        var (you, vs) = (judged.Player, judged.Enemy);
        Sides.You.Show(you);
        Sides.Vs.Show(vs);
        // The indexes follow the order of the text names in `MatchFiguresBuilder`.
        Rows[0].Show(Level(you), you.EnergyLvBonusValue, Level(vs), vs.EnergyLvBonusValue);
        Rows[1].Show(Role(you), you.TypeBonusValue, Role(vs), vs.TypeBonusValue);
        // Has no words, because the builder lays the colour pictures into these cells.
        Rows[2].Show("", you.CompatibilityBonusValue, "", vs.CompatibilityBonusValue);
        Rows[3].Show(Position(you), you.PositionBonusValue, Position(vs), vs.PositionBonusValue);
        Rows[4].Show(Grade(you), you.TimingBonusValue, Grade(vs), vs.TimingBonusValue);
        Rows[5].Show(Skill(you), you.SkillBonusValue, Skill(vs), vs.SkillBonusValue);
        // Time doesn't count while one learns.
        if (you.Battle.IsTutorialMode) Rows[6].ShowNothing();
        else Rows[6].Show(TimeLeft(you), you.TimeBonusValue, TimeLeft(vs), vs.TimeBonusValue);
        Boost.Actor.ActiveSelf = WorldManager.DuelInformation.CPBoosterTotalCount > 0;
        Table.Alpha = 0;
        ShowPoints(0);
    }

    /// <summary>The table comes, the points race, and the winner's number pops.</summary>
    public async Task Count(Haste haste)
    {
        await haste.Play(Table.FadeTo(1, 0.3));
        await haste.Play(Tweens.Play(this, CountTime, ShowPoints).Ease(Ease.OutCubic));
        // The user's number pops only if it is higher; on equal points the opponent's does.
        var winner = round is { } played && played.Player.Point > played.Enemy.Point ? Sides.You : Sides.Vs;
        await haste.Play(winner.Points.Transform.ScaleTo(1.3f, 0.12));
        await haste.Play(winner.Points.Transform.ScaleTo(1, 0.12));
    }

    public void ShowAtOnce()
    {
        Table.Alpha = 1;
        ShowPoints(1);
    }

    /// <summary>From combat power to what the throws made of it.</summary>
    void ShowPoints(float share)
    {
        if (round is not { } played) return;
        var you = Sides.You.ShowPoints(played.Player, share);
        var vs = Sides.Vs.ShowPoints(played.Enemy, share);
        // The user's part of the sum: 300 against 100 gives 0.75. Without any points the gauge
        // rests in the middle, which also avoids a division by zero.
        Gauge.SetNow(you + vs > 0 ? you / (float)(you + vs) : 0.5f);
    }

    static string Level(EnergyBattleResultData side) => side.Battle.Throw.Type == POWER_TYPE.None ? "–" : side.Battle.Throw.Level.Show();

    static string Role(EnergyBattleResultData side) => side.Battle.PlaySide switch
    {
        GAME_OFFENSIVE_MODE.Offence => GameText.GetText("Label_Result_Attack"),
        GAME_OFFENSIVE_MODE.Deffence => GameText.GetText("Label_Result_Defence"),
        _ => ""
    };

    static string Position(EnergyBattleResultData side) => LocalPositionUtility.GetPositionName(side.Battle.Player.Position);

    /// <summary>
    /// The text's name is made from the enum value, so renaming or adding a value calls for a
    /// matching text.
    /// </summary>
    static string Grade(EnergyBattleResultData side) =>
        side.Timing == TIMING_TYPE.TimeOver ? "–" : GameText.GetText("Label_Grade_" + side.Timing);

    static string Skill(EnergyBattleResultData side) => side.IsSpecial ? "✓" : "–";

    /// <summary>
    /// 7.5 becomes "07.50" and then "07:50". The invariant culture ensures that there is a point to
    /// replace, whatever the device's language.
    /// </summary>
    static string TimeLeft(EnergyBattleResultData side) => side.Battle.Throw.Time.ToString("00.00", CultureInfo.InvariantCulture).Replace('.', ':');
}
