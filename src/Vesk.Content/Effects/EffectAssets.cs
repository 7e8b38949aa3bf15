using Kiln;

namespace Vesk.Content.Effects;

/// <summary>
/// Declares every effect that is asked for by its path, "Effects/…". Each begins when it becomes active. Most end by themselves;
/// those that go with a state, like an aura, go on until they are stopped.
/// </summary>
static class EffectAssets
{
    static readonly Lazy<Dictionary<string, Mold>> effects = new(() =>
        new((IEnumerable<KeyValuePair<string, Mold>>)[.. TimingEffects.All(), .. PlayerEffects.All(), .. CutInEffects.All(), .. StadiumEffects.All(), .. MapEffects.All(), .. FilmEffects.All()]));

    public static IEnumerable<string> Names => effects.Value.Keys;

    public static void Register() => Assets.Provide("Effects/", effects.Value.GetValueOrDefault);
}
