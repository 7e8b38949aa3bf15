namespace Vesk;

/// <summary>Plays an effect again and again, so that several side by side show its stages.</summary>
sealed class EffectSpecimen(string name, double delay) : Component
{
    const double Round = 10;

    /// <summary>The ages of the effects that stand side by side.</summary>
    public static IReadOnlyList<double> Ages { get; } = [0.12, 0.35, 0.9];

    protected override void Start() => Run(Repeat);

    async Task Repeat()
    {
        await Seconds(delay);
        while (Assets.Load<Mold>("Effects/" + name) is { } effect)
        {
            var playing = effect.Instantiate(Actor);
            await Seconds(Round);
            playing.Destroy();
        }
    }
}
