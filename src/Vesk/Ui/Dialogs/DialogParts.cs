/*
 * Builds the strips, price lines and counters that a dialog shows, each as an actor that the
 * caller still has to put on a parent, for example through Stack. Compare, Price and Count also
 * hand back the label or stepper inside, so the caller can change or read it afterwards. Compare
 * leaves its second amount blank until ShowAfter fills it. Amounts given as numbers pass through
 * Show and so are grouped alike.
 */
using System.Globalization;

namespace Vesk;

/// <summary>What stands between the text and the buttons of a dialog.</summary>
static class DialogParts
{
    /// <summary>As wide as a card allows.</summary>
    public const float Width = 828;

    /// <summary>Parts, one below the other.</summary>
    public static Actor Stack(float gap, params ReadOnlySpan<Actor> parts)
    {
        var stack = Actor.WithRect("Stack");
        stack.Add(new VerticalLayout { Spacing = gap, StretchesChildren = true, FitsHeight = true });
        return stack.With(parts);
    }

    /// <summary>Somebody or something, with a value and a button at the right end.</summary>
    public static Actor Strip(Picture? picture, string name, string second = "", string value = "", Component? button = null)
    {
        var row = Ui.Strip(picture, name, second);
        row.Rect.Width = Width;
        // Space taken up so far, measured from the right end. With a button 200 wide, the value is
        // pinned 224 from the right; a value 100 wide then brings the total to 348. Widths are
        // read once, so the button needs its final width before this call.
        var end = 0f;
        if (button != null)
        {
            button.On(row.End).Pin(Corner.Right);
            end = button.Rect.Width + 24;
        }
        if (value.Length > 0)
        {
            var label = Number(value, 48).On(row.End).Pin(Corner.Right, -end);
            end += label.Rect.Width + 24;
        }
        row.EndWidth = end;
        return row.Actor;
    }

    /// <summary>A value now, and what it will be.</summary>
    public static (Actor Strip, Label After) Compare(Picture? icon, string caption, long before)
    {
        var strip = Ui.Picture(Draw.Strip()).Actor;
        strip.Rect.SizeDelta = new(Width, 112);
        Ui.Picture(icon).On(strip).Pin(Corner.Left, 36, 0, 54, 54);
        // Fixed columns across the 828 units: caption 112 to 348, old amount 348 to 602, arrow 612
        // to 652, new amount 652 to 794. Moving one means adjusting its neighbours.
        Ui.Text(TextStyles.Body with { MaxLines = 2, MinSize = 28, ShrinksFirst = true }, caption, Palette.TextOnLightSecond).On(strip).Fill(112, 0, 480);
        Number(before.Show(), 46, Palette.TextOnLightSecond).On(strip).Fill(348, 0, 226);
        Ui.Icon(Icons.Next, 40, Palette.TextOnLightSecond).On(strip).Pin(Corner.Right, -176);
        var after = Number("", 46, Palette.TextOnLightAccent).On(strip).Fill(652, 0, 34);
        return (strip, after);
    }

    /// <summary>Shows what is left, red if negative.</summary>
    public static void ShowAfter(this Label label, long value)
    {
        label.Text = value.Show();
        // Zero still gets the accent colour: having nothing left is allowed, only a shortfall is
        // red.
        label.Color = value < 0 ? Palette.TextOnLightDanger : Palette.TextOnLightAccent;
    }

    /// <summary>A coin before an amount, centred together.</summary>
    public static (Actor Line, Label Amount) Price(bool paid, long amount, float size, Color? color = null)
    {
        var line = Actor.WithRect("Price", rect => rect.SizeDelta = new(Width, size * 1.1f));
        line.Add(new HorizontalLayout { Spacing = size * 0.2f, Alignment = Corner.Middle });
        Coin(paid, size * 0.86f).SetParent(line);
        var label = Ui.Text(TextStyles.NumberM with { Size = size, Wraps = false }, amount.Show(), color ?? Palette.TextOnLight).On(line);
        label.Actor.Add(new ContentFitter { FitsWidth = true });
        return (line, label);
    }

    /// <summary>What the user has, and what one more costs.</summary>
    public static Actor Offer(string held, int price)
    {
        var line = Actor.WithRect("Offer", rect => rect.SizeDelta = new(Width, 48));
        Ui.Text(TextStyles.Body.InOneLine(), held, Palette.TextOnLightSecond).On(line).Fill(12, 0, Width / 2);
        var each = Ui.Text(TextStyles.Body, GameText.GetText("Label_Shop_Each"), Palette.TextOnLightSecond);
        var amount = Ui.Text(TextStyles.Body with { Font = TextStyles.Bold }, price.Show());
        // The group spans the whole line; right alignment keeps its parts clear of the held text,
        // which ends at the middle. The order here is the order from left to right.
        var offer = Ui.Group("Price", each.Actor, Coin(paid: false, 42), amount.Actor);
        offer.Add(new HorizontalLayout { Spacing = 10, Alignment = Corner.Right, Padding = new(12, 0) });
        offer.SetParent(line);
        return line;
    }

    /// <summary>A count: in single steps, or five at a time while a button is held.</summary>
    public static (Actor Strip, Stepper Count) Count(int min, int max)
    {
        var strip = Ui.Picture(Draw.Strip()).Actor;
        strip.Rect.SizeDelta = new(Width, 166);
        Ui.Picture(Draw.TextField()).On(strip).Pin(Corner.Middle, 0, 0, 240, 110);
        // Starts at the minimum, so that is the count if the user presses nothing.
        var stepper = Ui.Stepper(min, max, min).On(strip).Pin(Corner.Middle, 0, 0, 500, 112);
        stepper.Actor.Add(new LongSteps { Stepper = stepper });
        return (strip, stepper);
    }

    /// <summary>
    /// The cast picks the overload for long; without it this method would call itself endlessly.
    /// </summary>
    public static string Show(this int number) => ((long)number).Show();

    /// <summary>
    /// Groups digits as the current culture does, without decimals: 1234567 reads 1,234,567 in US
    /// English. Text already shown keeps its old format if the culture changes.
    /// </summary>
    public static string Show(this long number) => number.ToString("N0", CultureInfo.CurrentCulture);

    static Actor Coin(bool paid, float size)
    {
        var coin = Ui.Picture(Draw.Coin(paid));
        coin.Rect.SizeDelta = new(size);
        return coin.Actor;
    }

    /// <summary>
    /// Stays on one line and may shrink to 60 percent of its size where its width is fixed: 46 goes
    /// down to 27.6.
    /// </summary>
    static Label Number(string text, float size, Color? color = null) =>
        Ui.Text(TextStyles.Chip.Right() with { Size = size, Wraps = false, MinSize = size * 0.6f }, text, color);
}
