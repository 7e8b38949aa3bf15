using Vesk.Content.Cutscenes;

namespace Vesk.Cutscene;

/// <summary>
/// Plays the scenes of a film one after another, without a picture between them.
/// <code>
/// await Own(demos.Load(DuelFilm.Keys));                       // behind a curtain
/// var film = new DuelFilm(demos, cast, RoundFilm.Compose(facts, Random.Shared)) { Kept = isLastRound ? 2 : 1 };
/// await Own(film.Load());
/// await Own(film.Play());        // meanwhile each tap calls film.Skip()
/// </code>
/// </summary>
public sealed class DuelFilm(DemoManager demos, DuelCast cast, IReadOnlyList<BattleDemoSetting> steps)
{
    static readonly string[] kinds = ["DemoTussle", "DemoSkill", "DemoShoot", "DemoGoal", "DemoMiss", "DemoCelebration", "DemoRetry"];

    /// <summary>So long a scene is seen, however eager the finger.</summary>
    const double Least = 0.5;

    int next;
    double begun;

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

    /// <summary>The first tap leads to so many scenes before the end, each later one to the next scene.</summary>
    public int Kept { get; init; } = 2;

    public Task Load() => demos.Load(steps.Select(step => step.demoKey));

    /// <summary>Ends after the last scene, which is seen until another one begins, or when something else takes the channel.</summary>
    public async Task Play()
    {
        for (next = 0; next < steps.Count && demos.CanPlay;)
        {
            begun = Time.Now;
            var end = await demos.Play(DemoManager.MainDemoChannel, cast.Step(steps[next++]));
            if (end is DemoEnd.Replaced or DemoEnd.Stopped) break;
        }
    }

    public void Skip()
    {
        if (Time.Now < begun + Least) return;
        next = Math.Max(next, steps.Count - Kept);
        demos.SkipAndStop();
    }
}
