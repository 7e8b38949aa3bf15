using Kiln;
using Vesk.Content;

namespace Vesk;

/// <summary>The plate of a menu tile.</summary>
sealed class TileFace : PressFace
{
    const float Lip = 10;

    public required Image Plate { get; init; }
    public required Actor Content { get; init; }

    protected override void Show()
    {
        Plate.Picture = Draw.MenuTile(IsHeld);
        Content.Rect.Fill(0, IsHeld ? Lip : 0, 0, IsHeld ? 0 : Lip);
    }
}
