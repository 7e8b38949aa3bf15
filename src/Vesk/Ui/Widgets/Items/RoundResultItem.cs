namespace Vesk;

/// <summary>The mark of one match among several: still to come, won or lost.</summary>
public sealed class RoundResultItem : Component
{
    public required Image Image { get; init; }
    public required Label Text { get; init; }

    public void SetStatus(GAME_RESULT_STATUS status)
    {
        var (fill, text) = status switch
        {
            GAME_RESULT_STATUS.Win => (Palette.Turf500, Palette.TextOnTurf),
            GAME_RESULT_STATUS.Lose => (Palette.Chalk300, Palette.TextOnLight),
            _ => (Palette.Hud, Palette.TextOnDarkSecond)
        };
        Image.Picture = Draw.Plate(fill, 14, shadow: false);
        Text.Color = text;
    }
}
