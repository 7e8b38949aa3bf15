/*
 * Starts a sound effect once, when the act begins; without a SoundManager nothing happens.
 */
namespace Vesk.Cutscene;

sealed record SoundPlay(string Key) : Act
{
    protected override void Begin(Take take, object? bound) => SoundManager.Instance?.PlaySe(Key);
}
