namespace Vesk.Duel;

/// <summary>
/// What a duel asks and shows between its phases. Each question is a scene in this folder with a component that implements
/// <see cref="IQuestion{TAnswer}"/>; everything it needs is in <see cref="WorldManager.DuelInformation"/>. It stays loaded, and can be
/// asked again, until the duel closes it.
/// <code>
/// DuelRetry                     bool  a round is lost, more are left: another one? No answer means yes
/// DuelGiveup                    bool  a match of three is over: the next one? No answer means yes
/// DuelPlayerGetBattleResult     bool  both sides' numbers, until a tap; stays open behind the reward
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

    /// <summary>Loads a question's scene in advance, so that whatever starts with the question isn't seen without it.</summary>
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
