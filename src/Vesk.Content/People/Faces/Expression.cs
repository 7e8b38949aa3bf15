namespace Vesk.Content.People;

/// <summary>The order in which they lie in a face's texture, three in a row.</summary>
public enum Expression
{
    Normal,
    Angry,
    Glare,
    Happy,
    Sad,
    Blink
}
