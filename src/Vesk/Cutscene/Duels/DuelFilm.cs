using Vesk.Content.Cutscenes;

namespace Vesk.Cutscene;

/// <summary>
/// Plays the scenes of a film one after another, without a picture between them.
/// <code>
/// await Own(demos.Load(DuelFilm.Keys));                       // behind a curtain
/// var film = new DuelFilm(demos, cast, RoundFilm.Compose(facts, Random.Shared)) { Kept = isLastRound ? 2 : 1 };
/// await Own(film.Load());
/// await Own(film.Play());        // meanwhile a tap calls film.Skip()
/// </code>
/// </summary>
public sealed class DuelFilm(DemoManager demos, DuelCast cast, IReadOnlyList<BattleDemoSetting> steps)
{
    static readonly string[] kinds = ["DemoTussle", "DemoSkill", "DemoShoot", "DemoGoal", "DemoMiss", "DemoCelebration", "DemoRetry"];

    readonly Actor[] people = [cast.User.Actor, cast.Opponent.Actor];
    int next;
    bool isPlaying;

    /// <summary>All that a round may show. Made ready while the cards are played, they would take the time of that picture.</summary>
    public static IEnumerable<string> Keys { get; } = [.. CutsceneBook.Keys.Where(key => kinds.Any(kind => key.StartsWith(kind, StringComparison.Ordinal)))];

    /// <summary>Works out beforehand how footballers of these sizes move in all of them. That is what takes longest.</summary>
    public static Task Prepare(params IEnumerable<float> sizes)
    {
        float[] all = [.. sizes.Distinct()];
        return Task.Run(() =>
        {
            foreach (var key in Keys) DemoXXLoader.Read(key, all);
        });
    }

    public IReadOnlyList<BattleDemoSetting> Steps => steps;

    /// <summary>How many scenes at the end a user who taps still sees.</summary>
    public int Kept { get; init; } = 2;

    /// <summary>Whether a tap would change anything.</summary>
    public bool CanSkip => isPlaying && next <= steps.Count - Kept;

    public Task Load() => demos.Load(steps.Select(step => step.demoKey));

    /// <summary>Ends after the last scene, or when something else takes the channel.</summary>
    public async Task Play()
    {
        demos.Stop(DemoManager.MainDemoChannel);
        demos.Stop(DemoManager.SubDemoChannel);
        demos.ReadySkip();
        // Each scene shows those who have a part in it.
        bool[] wereShown = [.. people.Select(player => player.ActiveSelf)];
        foreach (var player in people) player.ActiveSelf = false;
        isPlaying = true;
        for (next = 0; next < steps.Count && demos.CanPlay;)
        {
            var step = steps[next++];
            var end = await demos.Play(DemoManager.MainDemoChannel, cast.Step(step));
            if (end == DemoEnd.Replaced || end == DemoEnd.Stopped && !demos.IsSkip) break;
        }
        isPlaying = false;
        for (var i = 0; i < people.Length; i++)
            if (people[i].IsAlive()) people[i].ActiveSelf = wereShown[i];
    }

    /// <summary>Jumps to the last scenes; never back.</summary>
    public void Skip()
    {
        if (!CanSkip) return;
        next = Math.Max(next, steps.Count - Kept);
        demos.SkipAndStop();
    }
}
