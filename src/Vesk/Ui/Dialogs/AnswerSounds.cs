namespace Vesk;

/// <summary>The sounds of the answers to a question, where they aren't the usual ones.</summary>
/// <param name="Outside">Of a press beside the card.</param>
public sealed record AnswerSounds(string Yes = UiSound.Confirm, string No = UiSound.Back, string Outside = UiSound.Back)
{
    public static AnswerSounds Usual { get; } = new();

    /// <summary>The same for each.</summary>
    public static AnswerSounds All(string sound) => new(sound, sound, sound);
}
