/*
 * Picks the referee and the kind of duel for a mode.
 */
namespace Vesk.Duel;

static class DuelModes
{
    /// <summary>Returns null for a duel that wasn't prepared.</summary>
    public static Duel1on1? Create(DuelSystem system, DuelInformation duel)
    {
        var isTutorial = duel.Mode is DuelMode.Tutorial or DuelMode.Tutorial2 or DuelMode.Tutorial3;
        // Must be set before the referee is chosen, which depends on it; rounds and training read
        // it later, too. Tutorials stay offline even when a server is in use.
        duel.DoNotConnect = isTutorial || SystemSetting.IsLocalProcessMode;
        IDuelReferee referee = isTutorial ? new TutorialReferee(duel, system.Dice) : duel.DoNotConnect ? new OfflineReferee(duel, system.Dice) : new ServerReferee(duel);
        // A training mode without Training data matches no case and gives null.
        return duel.Mode switch
        {
            DuelMode.Single => new DuelPlayerGetBattle(system, referee),
            DuelMode.Challenge => new DuelChallengeBattle(system, referee),
            DuelMode.Practice => new DuelPracticeBattle(system, referee),
            DuelMode.Training1 or DuelMode.Training2 when duel.Training != null => new DuelTraining(system, referee),
            _ when isTutorial => new DuelTutorial(system, referee),
            _ => null
        };
    }
}
