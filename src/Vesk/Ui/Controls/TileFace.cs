namespace Vesk;

/// <summary>The plate of a menu tile.</summary>
sealed class TileFace : PressFace
{
    const float Lip = 10;

    public required Image Plate { get; init; }
    public required Actor Content { get; init; }

    /// <summary>Fills the upper part; without one an icon stands there.</summary>
    public Picture? Picture
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    protected override void Show()
    {
        Plate.Picture = Picture == null ? Draw.MenuTile(IsHeld) : Draw.MenuTile(Picture, IsHeld);
        Content.Rect.Fill(0, IsHeld ? Lip : 0, 0, IsHeld ? 0 : Lip);
    }
}
