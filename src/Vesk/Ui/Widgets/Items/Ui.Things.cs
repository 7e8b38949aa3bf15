/*
 * Builds small widgets from pictures, texts and buttons. Each method makes the visible parts, then
 * adds a component to the root actor and returns it as the caller's handle. That component keeps
 * references to the parts it changes later, so they must exist before it is created. Where a size
 * is measured from a text, this happens once, during building.
 */
namespace Vesk;

public static partial class Ui
{
    /// <summary>A picture before a text, without a plate: prices, counts, marks. Both are left-aligned, or centred together.</summary>
    public static IconTextUI IconText(Picture? icon, string text, TextStyle? style = null, Color? color = null, float iconSize = 52, bool isCentered = false)
    {
        var actor = Actor.WithRect("IconText");
        actor.Add(new HorizontalLayout { Spacing = iconSize * 0.25f, Alignment = new(isCentered ? 0.5f : 0, 0.5f) });
        var image = Picture(icon).On(actor);
        image.Rect.SizeDelta = new(iconSize);
        image.KeepsAspect = true;
        var label = Text((style ?? TextStyles.Chip).Left() with { Wraps = false, MinSize = 0 }, text, color).On(actor);
        label.Actor.Add(new ContentFitter { FitsWidth = true });
        // Icon, gap and label side by side: with the default icon of 52, the gap is 13 and the
        // width 65 plus the label.
        actor.Rect.SizeDelta = new(iconSize * 1.25f + label.Rect.Width, MathF.Max(iconSize, label.Rect.Height));
        return actor.Add(new IconTextUI { IconImage = image, Label = label });
    }

    /// <summary>A large number with a small word before or behind it.</summary>
    public static StringNumberUI StringNumber(string before, int number, string behind = "", TextStyle? style = null, Color? color = null)
    {
        // Tags must be read because StringNumberUI writes size and colour tags into this label.
        var label = Text((style ?? TextStyles.NumberM).Left() with { Wraps = false }, "", color, readsTags: true);
        // The order matters: setting String composes the text at once and reads Label and Behind,
        // which would still be null if they came later.
        var ui = label.Actor.Add(new StringNumberUI { Label = label, Behind = behind, String = before });
        ui.Number = number;
        // Measured only now that the number is in the text. A longer number set later does not
        // widen the label here.
        label.Rect.SizeDelta = new(MathF.Ceiling(label.PreferredWidth), MathF.Ceiling(label.PreferredHeight));
        return ui;
    }

    public static ColorParts ColorParts(float size = 84)
    {
        var image = Picture(Draw.Swatch(Color.White), takesTouches: true);
        image.Rect.SizeDelta = new(size);
        var button = image.Actor.Add(new SimplePressButtonPane { TouchMargin = 8 });
        return image.Actor.Add(new ColorParts { Image = image, SelectButton = button });
    }

    public static CategoryHeaderUI CategoryHeader(Category category, string text) => Section(text).Actor.Add(new CategoryHeaderUI { ItemCategory = category });

    public static BuyCheckInBoosterToggle BoosterToggle(ITEM_SIZE_ID size)
    {
        var button = Tab(size.ToString());
        button.SEName = UiSound.Press;
        button.Rect.SizeDelta = new(148, 124);
        var face = button.Get<TabFace>()!;
        // Shrinks the label's parent to free a strip of the button for the count.
        face.Label.Actor.Parent!.Fill(TabFace.Margin, 8, TabFace.Margin, 48);
        var count = Text(TextStyles.Chip.Centered() with { Size = 34, MinSize = 24, Wraps = false }, "").On(button).Fill(12, 66, 12, 12);
        return button.Actor.Add(new BuyCheckInBoosterToggle { Button = button, Face = face, HaveCount = count, ItemSize = size });
    }

    /// <summary>Put one for each match side by side.</summary>
    /// <param name="number">Of the match, from 1.</param>
    public static RoundResultItem RoundResult(int number)
    {
        var plate = Picture(null);
        plate.Rect.SizeDelta = new(64, 52);
        var text = Text(TextStyles.ButtonS, number.ToString()).On(plate).Fill();
        var item = plate.Actor.Add(new RoundResultItem { Image = plate, Text = text });
        // The plate has no picture until this call; None takes the default colours of SetStatus.
        item.SetStatus(GAME_RESULT_STATUS.None);
        return item;
    }
}
