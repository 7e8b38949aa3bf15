namespace Vesk;

public static class TextChanger
{
    /// <summary>Writes a text on an object that may have a label, as it is.</summary>
    public static void SetText(Actor actor, string text) => actor.Get<Label>()?.SetText(text);
}
