/*
 * Builds the controls that take a value from the user: switch, slider, number stepper and text
 * field. Switch, slider and text field pair a component that holds the value with a face component
 * on the same actor, which is given the picture and that control. The stepper instead joins two
 * round buttons and a numeric text field.
 */
namespace Vesk;

public static partial class Ui
{
    public static Toggle Toggle(bool value = false)
    {
        var actor = Actor.WithRect("Toggle", rect => rect.SizeDelta = new(136, 76));
        var picture = actor.Add(new Image());
        var toggle = actor.Add(new Toggle { TouchMargin = 12 });
        toggle.SetSilently(value);
        actor.Add(new ToggleFace { Picture = picture, Toggle = toggle });
        return toggle;
    }

    public static Slider Slider(float min = 0, float max = 1, float value = 0, bool isWhole = false)
    {
        var actor = Actor.WithRect("Slider", rect => rect.SizeDelta = new(400, 72));
        var picture = actor.Add(new Image());
        var slider = actor.Add(new Slider { Min = min, Max = max, IsWhole = isWhole, TouchMargin = 8 });
        // Set after Min, Max and IsWhole, so the value meets the final range, and before the face
        // is attached.
        slider.SetSilently(value);
        actor.Add(new SliderFace { Picture = picture, Slider = slider });
        return slider;
    }

    /// <summary>Minus, a number that can also be typed, and plus. Holding a button keeps counting.</summary>
    public static Stepper Stepper(int min, int max, int value)
    {
        var actor = Actor.WithRect("Stepper", rect => rect.SizeDelta = new(340, 112));
        var minus = RoundButton<SimpleCountUpDownButtonPane>(Icons.Minus, size: 96).Pin(Corner.Left).On(actor);
        var plus = RoundButton<SimpleCountUpDownButtonPane>(Icons.Plus, size: 96).Pin(Corner.Right).On(actor);
        // The inset of 104 clears each 96 wide button by 8 and leaves 132 of the 340 for the
        // number.
        var window = Group("Number").On(actor, 104);
        var label = Text(TextStyles.NumberM with { Lean = 0, Size = 60, MinSize = 36, Wraps = false }, "0").On(window).Fill();
        // Nine digits reach 999,999,999 at most, which still fits an int.
        var number = window.Add(new TextField { Label = label, IsNumeric = true, MaxLength = 9 });
        var stepper = actor.Add(new Stepper { Minus = minus, Plus = plus, Number = number });
        (stepper.Min, stepper.Max) = (min, max);
        // Comes after the bounds, so that they are already in place when the value arrives.
        stepper.Value = value;
        return stepper;
    }

    /// <param name="hint">Shown while the field is empty.</param>
    public static TextField TextField(string hint = "", int maxLength = 0, bool isNumeric = false)
    {
        var actor = Actor.WithRect("TextField", rect => rect.SizeDelta = new(600, 100));
        var picture = actor.Add(new Image());
        var window = Group("Window").On(actor, 32);
        // Text doesn't wrap, so a long entry is cut off at this window, 536 wide in a field of
        // 600.
        window.Add(new Mask());
        var style = TextStyles.BodyL.Left() with { Wraps = false };
        var placeholder = Text(style, hint, Palette.TextDisabled).On(window).Fill();
        var label = Text(style, "").On(window).Fill(2, 0, 6, 0);
        var field = actor.Add(new TextField { Label = label, Placeholder = placeholder, MaxLength = maxLength, IsNumeric = isNumeric });
        var line = Actor.WithRect("Reason", rect =>
        {
            // Fill must come first, because the next line replaces part of what it sets: the strip
            // keeps the field's width but hangs from its lower edge, from 14 to 58 below it.
            rect.Fill();
            (rect.AnchorMax, rect.Pivot, rect.SizeDelta, rect.AnchoredPosition) = (new(1, 0), Corner.Top, new(0, 44), new(0, -14));
        });
        // Parented to the field and not to the window, whose mask would hide a line outside it.
        line.SetParent(actor);
        line.ActiveSelf = false;
        Icon(Icons.Info, 44, Palette.TextOnLightDanger, Palette.TextOnLightDanger).On(line).Pin(Corner.Left, 8);
        var reason = Text(TextStyles.Body.InOneLine(), "", Palette.TextOnLightDanger).On(line).Fill(64);
        actor.Add(new FieldFace { Picture = picture, Field = field, Reason = reason });
        return field;
    }

    /// <summary>Shows below the field why its text is refused; null removes the reason.</summary>
    public static void SetError(this TextField field, string? reason) => field.Get<FieldFace>()?.SetError(reason);

    /// <summary>
    /// Stretches the actor over its parent, with the margin at left and right only; 0 covers the
    /// parent fully.
    /// </summary>
    static Actor On(this Actor actor, Actor parent, float sideMargin)
    {
        actor.SetParent(parent);
        actor.Rect.Fill(sideMargin, 0, sideMargin, 0);
        return actor;
    }
}
