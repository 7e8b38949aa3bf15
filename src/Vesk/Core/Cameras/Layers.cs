namespace Vesk;

/// <summary>The layers by which the cameras of all scenes choose what to draw. A new layer takes a free number here.</summary>
public static class Layers
{
    public const int Default = 0;

    /// <summary>Models that stand between the back and the front of the interface.</summary>
    public const int InterfaceModels = 5;

    /// <summary>The user's own figure while it is being dressed.</summary>
    public const int Avatar = 11;

    /// <summary>The inside of the stadium being visited; the people in it are drawn after it.</summary>
    public const int Arena = 14;

    /// <summary>The film for a footballer of class A or above.</summary>
    public const int CutIn = 15;

    /// <summary>The person that a page is about.</summary>
    public const int Person = 16;

    /// <summary>What a visitor has just placed in a stadium, while all else is dark.</summary>
    public const int Placed = 17;

    public const int MapSelectObject = 20;
    public const int CharacterCapture = 26;
    public const int InterfacePictures = 27;
}
