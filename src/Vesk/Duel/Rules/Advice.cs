namespace Vesk.Duel;

/// <summary>What the user could have done better in a lost round, preferring whatever alone would have turned it.</summary>
public static class Advice
{
    const string Stack = "Label_Advice_Stack", Release = "Label_Duel_Release";

    /// <returns>The text's id.</returns>
    public static string For(JudgedRound round)
    {
        var (mine, thrown) = (round.Player, round.Player.Battle.Throw);
        if (thrown.Type == POWER_TYPE.None) return "Label_Advice_Time";
        var needed = round.Enemy.Point / (float)mine.Point;
        if (Judgement.ByLevel(thrown.Level + 1) / mine.EnergyLvBonusValue > needed) return Stack;
        if (Judgement.MostOfTiming / mine.TimingBonusValue > needed) return Release;
        if (GainOfArrow(mine.Battle, round.Enemy.Battle) > needed) return "Label_Advice_Colour";
        if (thrown.Level < 5 && round.HasHighEnergy) return "Label_Advice_High";
        if (thrown.Level < 4) return Stack;
        return mine.Timing == TIMING_TYPE.Perfect ? "Label_Advice_Power" : Release;
    }

    /// <summary>The factor that the arrow's colour, which beats the opponent's ring, would have brought; 1 if they threw another colour.</summary>
    static float GainOfArrow(EnergyBattleData mine, EnergyBattleData theirs)
    {
        var ring = theirs.WaitActionType;
        if (ring == POWER_TYPE.None || theirs.Throw.Type != ring) return 1;
        var arrow = EnergyCycle.Colors.First(color => EnergyCycle.BeatenBy(color) == ring);
        return Judgement.WorthOf(arrow, mine, ring) / Judgement.WorthOf(mine.Throw.Type, mine, ring);
    }
}
