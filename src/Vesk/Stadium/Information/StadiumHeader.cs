/*
 * Draws the head of the stadium page and shrinks it while the page scrolls. Build lays the parts
 * on the menu's frame, outside the scrolled content, and Show fills them for a stadium. LateUpdate
 * turns the scroll offset into a share from 0 (large) to 1 (small) and blends places, sizes and
 * opacity by it. The field shown remembers the share last applied, so that a resting page needs no
 * work.
 */
using System.Numerics;

namespace Vesk.Stadium;

/// <summary>Level, name and region: large over the stadium's picture, small as soon as the page below has been pulled up to them.</summary>
public sealed class StadiumHeader : Component
{
    /// <summary>
    /// Centre of the plate and left middle of the name, with y counted downwards as negative. The
    /// large values match Build: 42 + 192 / 2 = 138 and 40 + 156 / 2 = 118 for the plate, 42 + 100
    /// / 2 = 92 for the name.
    /// </summary>
    static readonly Vector2 largePlate = new(138, -118), smallPlate = new(112, -122), largeName = new(264, -92), smallName = new(198, -122);

    /// <summary>
    /// A share never falls below 0, so -1 makes the next LateUpdate apply its values whatever the
    /// scroll position.
    /// </summary>
    float shown = -1;

    public required DraggableScrollView Page { get; init; }

    /// <summary>How far the page is scrolled until the head is small.</summary>
    public required float Way { get; init; }

    public required Image Plate { get; init; }
    public required Label Word { get; init; }
    public required Label Level { get; init; }
    public required AutoScrollText StadiumName { get; init; }
    public required Image AreaIcon { get; init; }
    public required Label Area { get; init; }

    public static StadiumHeader Build(MenuFrame frame, DraggableScrollView page, float way)
    {
        var actor = Ui.Group("StadiumHeader").On(frame);
        var plate = Ui.Picture(null).On(actor).At(42, 40, 192, 156);
        var word = Ui.Text(TextStyles.ButtonS with { Size = 38 }, GameText.GetText("Word_Level").Trim(), Palette.TextOnDark).On(plate).Pin(Corner.Top, 0, -12, 160, 48);
        var level = Ui.Text(TextStyles.NumberM with { Size = 84, Wraps = false }, "", Palette.TextOnDark).On(plate).Pin(Corner.Middle, 0, -24, 176, 96);
        var name = Ui.Marquee(TextStyles.Title with { Wraps = false }, "", Palette.TextOnDark).On(actor).At(264, 42, 640, 100);
        // With the pivot at the left, the name keeps its left edge in place when it is scaled
        // down.
        name.Rect.Pivot = Corner.Left;
        var icon = Ui.Picture(null).On(actor).At(266, 142, 44, 44);
        icon.KeepsAspect = true;
        var area = Ui.Text(TextStyles.Body.Left().InOneLine(), "", Palette.TextOnDarkSecond).On(actor).At(324, 138, 560, 52);
        return actor.Add(new StadiumHeader { Page = page, Way = way, Plate = plate, Word = word, Level = level, StadiumName = name, AreaIcon = icon, Area = area });
    }

    public void Show(StadiumInfomation stadium)
    {
        Plate.Picture = Draw.Plate(Palette.Stadium(stadium.PowerFlag), 26, 6);
        Word.Color = Level.Color = Palette.TextOnStadium(stadium.PowerFlag);
        Level.Text = Math.Max(1, stadium.Level).ToString();
        StadiumName.Text = stadium.Name;
        StadiumName.ScrollStart();
        var region = StadiumInfomation.GetStadiumModelAreaName(stadium.Area);
        AreaIcon.Picture = Assets.Load<Picture>("AreaIcon/Area_" + region);
        Area.Text = GameText.GetText("Label_Area_" + region);
        // Reapplies the fading, since the new colours are opaque.
        shown = -1;
    }

    protected override void LateUpdate()
    {
        // Clamped because the offset can leave the range from 0 to Way. With a Way of 586, an
        // offset of 293 gives 0.5, which scales the plate to 0.84.
        var share = Math.Clamp(Page.Content.AnchoredPosition.Y / Way, 0, 1);
        if (share == shown) return;
        shown = share;
        Plate.Rect.AnchoredPosition = Vector2.Lerp(largePlate, smallPlate, share);
        Plate.Transform.LocalScale = new(float.Lerp(1, 0.68f, share));
        Word.Alpha = 1 - share;
        Level.Rect.AnchoredPosition = new(0, float.Lerp(-24, 0, share));
        StadiumName.Rect.AnchoredPosition = Vector2.Lerp(largeName, smallName, share);
        StadiumName.Transform.LocalScale = new(float.Lerp(1, 0.78f, share));
        // The region fades twice as fast as the word on the plate: half visible at a share of 0.25
        // and gone from 0.5 on.
        AreaIcon.Alpha = Area.Alpha = MathF.Max(0, 1 - 2 * share);
    }
}
