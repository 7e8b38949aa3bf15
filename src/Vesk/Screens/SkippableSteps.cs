namespace Vesk;

/// <summary>Shows something step by step until the user taps; then everything still to come appears at once.</summary>
public sealed class SkippableSteps(Component owner)
{
    readonly List<Tween> running = [];

    public bool IsSkipped { get; private set; }

    public void Skip()
    {
        IsSkipped = true;
        foreach (var tween in running.ToArray()) tween.Kill(complete: true);
    }

    public async Task Pause(double seconds)
    {
        var end = Time.Now + seconds;
        while (!IsSkipped && Time.Now < end) await owner.Until(() => IsSkipped || Time.Now >= end);
    }

    public async Task Play(Tween tween)
    {
        if (IsSkipped)
        {
            tween.Kill(complete: true);
            return;
        }
        running.Add(tween);
        await owner.Own(tween.Over);
        running.Remove(tween);
    }
}
