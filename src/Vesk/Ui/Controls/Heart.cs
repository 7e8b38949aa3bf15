namespace Vesk;

/// <summary>A level of friendship.</summary>
public sealed class Heart : Component
{
    public required Image Picture { get; init; }
    public required Label Label { get; init; }

    /// <param name="isReached">If false, it is pale: yet to come.</param>
    public void Set(int level, bool isReached = true)
    {
        var color = isReached ? Palette.Flare500 : Palette.TextOnLightSecond;
        Picture.Picture = Draw.Icon(Icons.Heart, 60, color, color);
        Label.Text = level.ToString();
    }
}
