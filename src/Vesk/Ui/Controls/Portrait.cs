namespace Vesk;

/// <summary>Somebody's face in a circle, with a plate below it.</summary>
public sealed class Portrait : Component
{
    public required Image Face { get; init; }

    /// <summary>Hidden while it has no text.</summary>
    public required Chip Plate { get; init; }

    /// <summary>For cells that show one person after another: a picture that comes late never lands on somebody else.</summary>
    /// <param name="plate">Such as the level.</param>
    public void Show(Task<Picture?> picture, string plate = "")
    {
        Face.ShowFace(picture);
        Plate.Label.Text = plate;
        Plate.Actor.ActiveSelf = plate.Length > 0;
    }
}
