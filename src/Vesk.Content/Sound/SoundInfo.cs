namespace Vesk.Content.Sound;

/// <summary>What is known of a sound before it is made.</summary>
/// <param name="Path">The path at which <see cref="Assets"/> provides its <see cref="Kiln.AudioClip"/>.</param>
/// <param name="Use">Where the game plays it.</param>
/// <param name="Priority">From 0, the most important, to 255.</param>
/// <param name="Varies">Heard so often that it should sound a little different each time.</param>
/// <param name="HasIntro">The clip begins with a part that is played once.</param>
public sealed record SoundInfo(string Key, string Path, string Use, int Priority, bool Loops, bool HasIntro, bool Varies = false);
