/*
 * Shows a page's progress as a bar, a cup and a count. Build lays out the parts empty, and Show
 * fills them at each call, in colours for dark or light ground.
 */
namespace Vesk.Team;

/// <summary>How many footballers of a page have been won; the cup shines when nobody is missing.</summary>
sealed class AlbumGauge : Component
{
    public required bool OnDark { get; init; }
    public required Image Track { get; init; }
    public required Image Cup { get; init; }
    public required Label Count { get; init; }

    public static AlbumGauge Build(bool onDark)
    {
        var actor = Actor.WithRect("AlbumGauge", rect => rect.SizeDelta = new(956, 60));
        // The 222 left free on the right hold the count with 136, a gap of 8, the cup with 56, and
        // a gap of 22.
        var track = Ui.Picture(null).On(actor).Fill(0, 17, 222, 17);
        var cup = Ui.Picture(null).On(actor).Pin(Corner.Right, -144, 0, 56, 56);
        var style = TextStyles.Chip.Right() with { Size = 44, MinSize = 28, Wraps = false };
        var count = Ui.Text(style, "", onDark ? Palette.TextOnDarkSecond : Palette.TextOnLightSecond, readsTags: true).On(actor).Pin(Corner.Right, 0, 0, 136, 60);
        return actor.Add(new AlbumGauge { OnDark = onDark, Track = track, Cup = cup, Count = count });
    }

    public void Show(int won, int all, bool isComplete)
    {
        // A page without footballers gets an empty bar. The cast keeps the fraction: 3 of 4 gives
        // 0.75, where whole numbers would give 0.
        Track.Picture = Draw.Gauge(all > 0 ? (float)won / all : 0, onDark: OnDark);
        var off = OnDark ? Palette.TextOnDarkSecond.WithAlpha(0.6f) : Palette.Chalk300;
        Cup.Picture = isComplete ? Draw.Icon(Icons.Trophy, 60, OnDark ? Palette.TextOnDark : Palette.TextOnLight, Palette.Gold400) : Draw.Icon(Icons.Trophy, 60, off, off);
        var accent = OnDark ? Palette.TextOnDarkAccent : Palette.TextOnLightAccent;
        Count.Text = $"<color=#{accent.ToHex()}>{won.Show()}</color> / {all.Show()}";
    }
}
