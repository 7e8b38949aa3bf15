namespace Vesk;

/// <summary>The sounds of buttons and panels, which the sound manager plays. Sounds whose keys say nothing have a name here.</summary>
public static class UiSound
{
    /// <summary>Played by every button that doesn't set another.</summary>
    public const string Press = "01";

    /// <summary>Yes: something is decided.</summary>
    public const string Confirm = "04";

    /// <summary>No, back, close.</summary>
    public const string Back = "05";

    public const string Refused = "31";

    /// <summary>Somebody is picked up or put down, or the next item is chosen by keyboard.</summary>
    public const string Card = "1";

    public const string CheckIn = "02";

    // Cards of a duel.
    public const string CardDealt = "10";
    public const string CardTaken = "11";
    public const string CardDropped = "16";

    // On the map, and in a stadium.
    public const string StadiumChosen = "39";
    public const string PersonChosen = "40";
    public const string Arrival = "53";

    public static Action<string>? Player { get; set; }

    public static void Play(string name)
    {
        if (name.Length > 0) Player?.Invoke(name);
    }
}
