namespace Vesk.Content.People;

/// <summary>The expressions in their order in a face's texture, three to a row.</summary>
public enum Expression
{
    Normal,
    Angry,
    Glare,
    Happy,
    Sad,
    Blink
}
