namespace Vesk;

/// <summary>A card or strip that is pressed as a whole: a shade darker while it is held.</summary>
sealed class CardFace : PressFace
{
    public required Image Card { get; init; }

    protected override void Show() => Card.Color = IsHeld ? Palette.Chalk100 : Color.White;
}
