namespace Vesk;

/// <summary>A card or strip that is pressed as a whole: a shade darker while it is held, green while marked by keys.</summary>
sealed class CardFace : PressFace
{
    public required Image Card { get; init; }

    public bool IsMarked
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    protected override void Show() => Card.Color = IsHeld ? Palette.Chalk100 : IsMarked ? Palette.Turf100 : Color.White;
}
