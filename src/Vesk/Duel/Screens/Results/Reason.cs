using System.Globalization;

namespace Vesk.Duel;

/// <summary>What explains a share: a word, or a picture where that says it better.</summary>
readonly record struct Sign(string Word, Picture? Picture = null);

/// <summary>One of the shares that combat power is multiplied by to get the points of a throw.</summary>
/// <param name="TextID">The id of its name.</param>
sealed record Reason(string TextID, (Sign Sign, float Share) You, (Sign Sign, float Share) Vs)
{
    static readonly Sign nothing = new("–");

    /// <summary>Time isn't counted in the tutorial.</summary>
    public bool IsCounted { get; private init; } = true;

    /// <summary>All seven, always in the same order, beginning with those that depend on the user's play.</summary>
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

    /// <summary>Whole percentages, rounded down. A factor of 1.05 is stored as slightly less, but still gives 105.</summary>
    public static int Percent(float share) => (int)MathF.Floor(share * 100 + 0.01f);

    static Sign Grade(EnergyBattleResultData side) => side.Timing == TIMING_TYPE.TimeOver ? nothing : new(GameText.GetText("Label_Grade_" + side.Timing));

    static Sign Level(EnergyBattleResultData side) => side.Battle.Throw.Type == POWER_TYPE.None ? nothing : new(GameText.GetText("Label_Result_Level", side.Battle.Throw.Level));

    /// <summary>A missing throw counts as even.</summary>
    static Sign Colour(EnergyBattleResultData side) => new("", Draw.Compared(side.Battle.Throw.Type == POWER_TYPE.None ? 0 : side.CompatibilityBonusValue.CompareTo(1), onDark: true));

    /// <summary>Names the role too, which affects only this share; the opponent has the other one.</summary>
    static Sign Position(EnergyBattleResultData side, bool isUser)
    {
        var (position, role) = (LocalPositionUtility.GetPositionName(side.Battle.Player.Position), side.Battle.PlaySide);
        return new(isUser && role != GAME_OFFENSIVE_MODE.None ? $"{position}, {GameText.GetText(role == GAME_OFFENSIVE_MODE.Offence ? "Label_Result_Attack" : "Label_Result_Defence")}" : position);
    }

    static Sign TimeLeft(EnergyBattleResultData side) => new(side.Battle.Throw.Time.ToString("0.00", CultureInfo.InvariantCulture).Replace('.', ':'));
}
