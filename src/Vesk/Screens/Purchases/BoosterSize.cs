namespace Vesk;

/// <summary>A size of a booster; dark if the user has one.</summary>
public sealed class BoosterSize : Component
{
    public required Image Plate { get; init; }
    public required Label Label { get; init; }

    public bool IsHeld { get; private set; }

    public void Set(string name, bool isHeld)
    {
        IsHeld = isHeld;
        Label.Text = name;
        Label.Color = isHeld ? Palette.TextOnDarkAccent : Palette.TextDisabled;
        Plate.Picture = Draw.Flat(isHeld ? Palette.Ink800 : Palette.Chalk100, 12);
    }
}
