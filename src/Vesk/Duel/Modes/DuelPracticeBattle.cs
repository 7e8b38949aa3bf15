namespace Vesk.Duel;

/// <summary>The same for practice: cards cost nothing, items stay in the bag, and there is no reward.</summary>
public sealed class DuelPracticeBattle(DuelSystem system, IDuelReferee referee) : DuelChallengeBattle(system, referee)
{
    protected override bool HasItems => false;

    protected override bool BringsReward => false;
}
