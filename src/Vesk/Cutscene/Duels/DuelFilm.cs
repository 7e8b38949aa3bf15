using Vesk.Content.Cutscenes;

namespace Vesk.Cutscene;

/// <summary>
/// Plays the scenes of a film one after another, without a gap between them.
/// <code>
/// await Own(demos.Load(DuelFilm.Keys));                       // behind a curtain
/// var film = new DuelFilm(demos, cast, RoundFilm.Compose(facts, Random.Shared)) { Kept = isLastRound ? 2 : 1 };
/// await Own(film.Load());
/// await Own(film.Play(lastScenes: …));   // until then a tap calls film.Skip()
/// </code>
/// </summary>
public sealed class DuelFilm(DemoManager demos, DuelCast cast, IReadOnlyList<BattleDemoSetting> steps)
{
    static readonly string[] kinds = ["DemoTussle", "DemoSkill", "DemoShoot", "DemoGoal", "DemoMiss", "DemoCelebration", "DemoRetry"];

    int next;

    /// <summary>All scenes that a round may show. Loading them while the cards are played would slow that part down.</summary>
    public static IEnumerable<string> Keys { get; } = [.. CutsceneBook.Keys.Where(key => kinds.Any(kind => key.StartsWith(kind, StringComparison.Ordinal)))];

    /// <summary>Works out in advance how footballers of these sizes move in all scenes. That takes the most time.</summary>
    public static Task Prepare(params IEnumerable<float> sizes)
    {
        float[] all = [.. sizes.Distinct()];
        return Task.Run(() =>
        {
            foreach (var key in Keys) DemoXXLoader.Read(key, all);
        });
    }

    public IReadOnlyList<BattleDemoSetting> Steps => steps;

    /// <summary>How many of the last scenes are always shown; a tap skips to them.</summary>
    public int Kept { get; init; } = 2;

    public Task Load() => demos.Load(steps.Select(step => step.demoKey));

    /// <summary>Ends after the last scene, which stays visible until another begins, or when something else takes the channel.</summary>
    /// <param name="lastScenes">Called when nothing is left to skip.</param>
    public async Task Play(Action? lastScenes = null)
    {
        for (next = 0; next < steps.Count && demos.CanPlay;)
        {
            if (next == steps.Count - Kept) lastScenes?.Invoke();
            var end = await demos.Play(DemoManager.MainDemoChannel, cast.Step(steps[next++]));
            if (end is DemoEnd.Replaced or DemoEnd.Stopped) break;
        }
    }

    public void Skip()
    {
        next = Math.Max(next, steps.Count - Kept);
        demos.SkipAndStop();
    }
}
