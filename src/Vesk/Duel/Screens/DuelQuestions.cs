namespace Vesk.Duel;

/// <summary>
/// What a duel asks and shows between its phases. Each is a scene of this folder with a component that is an
/// <see cref="IQuestion{TAnswer}"/>; all that it needs to know stands in <see cref="WorldManager.DuelInformation"/>. It stays loaded, and
/// may be asked again, until the duel closes it.
/// <code>
/// DuelRetry                     bool  a round is lost, more are left: another one? Time means yes
/// DuelGiveup                    bool  a match of three is over: the next one? Time means yes
/// DuelPlayerGetBattleResult     bool  both sides' figures, until a tap; stays open below the reward
/// DuelResult                    bool  the same for three matches
/// PlayerGetBattleReward         bool  experience and items
/// ChallengerBattleReward        bool  the same after a street battle, with both teammates
/// DuelPlayerGet                 bool  somebody new has joined: the window and the pages of the album
/// DuelTrainingResult            bool  grades and points of a training
/// DuelSkillAcquire              bool  a special skill is learned
/// </code>
/// Where there is nothing to decide, the answer means nothing.
/// </summary>
public sealed class DuelQuestions : Component
{
    readonly List<string> open = [];

    /// <summary>Loads it before it is asked, so that what begins with the question isn't seen alone.</summary>
    public async Task Prepare(string sceneName)
    {
        if (open.Contains(sceneName)) return;
        open.Add(sceneName);
        await Own(KilnSceneManager.Instance.LoadSceneWithSpindle(sceneName));
    }

    public async Task<bool> Ask(string sceneName)
    {
        await Own(Prepare(sceneName));
        if (Scenes.Find(sceneName)?.All<IQuestion<bool>>(alsoInactive: true).FirstOrDefault() is { } question) return await Own(question.Ask());
        Log.Warn($"Nothing in the scene {sceneName} can be asked.");
        return true;
    }

    public async Task Close(string sceneName)
    {
        if (open.Remove(sceneName)) await Own(KilnSceneManager.Instance.UnloadScene(sceneName));
    }

    public async Task CloseAll()
    {
        foreach (var name in open.ToArray()) await Close(name);
    }
}
