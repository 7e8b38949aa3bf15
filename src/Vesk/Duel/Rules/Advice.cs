namespace Vesk.Duel;

/// <summary>What would have helped the user most in a round that he has lost.</summary>
public static class Advice
{
    const float HardlyMore = 1.15f;

    /// <returns>A text.</returns>
    public static string For(JudgedRound round)
    {
        var side = round.Player;
        if (side.Battle.Throw.Type == POWER_TYPE.None) return "Label_Advice_Time";
        (string Text, float Gain) best = new[]
        {
            ("Label_Advice_Stack", Judgement.MostOfLevel / side.EnergyLvBonusValue),
            ("Label_Duel_Release", Judgement.MostOfTiming / side.TimingBonusValue),
            ("Label_Advice_Colour", Judgement.MostOfCycle / (side.CompatibilityBonusValue * side.TypeBonusValue)),
            ("Label_Advice_Time", Judgement.MostOfTime / side.TimeBonusValue)
        }.MaxBy(static reason => reason.Item2);
        // He did all that can be done.
        return best.Gain > HardlyMore ? best.Text : "Label_Advice_Power";
    }
}
