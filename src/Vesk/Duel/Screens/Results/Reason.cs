using System.Globalization;

namespace Vesk.Duel;

/// <summary>What stands beside a share: a word, or a picture where that says it better.</summary>
readonly record struct Sign(string Word, Picture? Picture = null);

/// <summary>One of the shares that, multiplied, make the points of a throw out of its footballer's combat power.</summary>
/// <param name="TextID">What it is called.</param>
sealed record Reason(string TextID, (Sign Sign, float Share) You, (Sign Sign, float Share) Vs)
{
    static readonly Sign nothing = new("–");

    /// <summary>Time isn't while one learns.</summary>
    public bool IsCounted { get; private init; } = true;

    /// <summary>All seven, each always in the same place: first those that one plays.</summary>
    public static IReadOnlyList<Reason> Of(JudgedRound round)
    {
        return
        [
            Of("Label_Result_EnergyLevel", Level, static side => side.EnergyLvBonusValue),
            Of("Label_Result_Timing", Grade, static side => side.TimingBonusValue),
            Of("Label_Result_Colour", Colour, static side => side.CompatibilityBonusValue),
            Of("Label_Result_Position", side => Position(side, isUser: side == round.Player), static side => side.PositionBonusValue),
            Of("Label_Result_TimeLeft", TimeLeft, static side => side.TimeBonusValue) with { IsCounted = !round.Player.Battle.IsTutorialMode },
            Of("Label_Result_Role", static side => new("", Draw.OwnRing(side.Battle.WaitActionType)), static side => side.TypeBonusValue * side.ColorBonusValue),
            Of("Label_Result_Skill", static side => side is { IsSpecial: true, SpecialBonus: true } ? new("✓") : nothing, static side => side.SkillBonusValue)
        ];

        Reason Of(string textID, Func<EnergyBattleResultData, Sign> sign, Func<EnergyBattleResultData, float> share) =>
            new(textID, (sign(round.Player), share(round.Player)), (sign(round.Enemy), share(round.Enemy)));
    }

    /// <summary>Whole ones, rounded down. A factor of 1.05 is a little less in memory, and still 105.</summary>
    public static int Percent(float share) => (int)MathF.Floor(share * 100 + 0.01f);

    static Sign Grade(EnergyBattleResultData side) => side.Timing == TIMING_TYPE.TimeOver ? nothing : new(GameText.GetText("Label_Grade_" + side.Timing));

    static Sign Level(EnergyBattleResultData side) => side.Battle.Throw.Type == POWER_TYPE.None ? nothing : new(GameText.GetText("Label_Result_Level", side.Battle.Throw.Level));

    /// <summary>Nothing is as good as anything.</summary>
    static Sign Colour(EnergyBattleResultData side) => new("", Draw.Compared(side.Battle.Throw.Type == POWER_TYPE.None ? 0 : side.CompatibilityBonusValue.CompareTo(1), onDark: true));

    /// <summary>Attack or defence matters by the position only, and the opponent does the other.</summary>
    static Sign Position(EnergyBattleResultData side, bool isUser)
    {
        var (position, role) = (LocalPositionUtility.GetPositionName(side.Battle.Player.Position), side.Battle.PlaySide);
        return new(isUser && role != GAME_OFFENSIVE_MODE.None ? $"{position}, {GameText.GetText(role == GAME_OFFENSIVE_MODE.Offence ? "Label_Result_Attack" : "Label_Result_Defence")}" : position);
    }

    static Sign TimeLeft(EnergyBattleResultData side) => new(side.Battle.Throw.Time.ToString("0.00", CultureInfo.InvariantCulture).Replace('.', ':'));
}
