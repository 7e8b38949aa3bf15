namespace Vesk;

public static partial class Ui
{
    const float PopScale = 1.06f, RoundPopScale = 1.12f, LeastTouch = 88;

    /// <summary>The usual button of a screen.</summary>
    public static SimplePressButtonPane Button(ButtonKind kind, ButtonSize size, string text, string? icon = null) =>
        Button<SimplePressButtonPane>(kind, size, text, icon);

    /// <summary>
    /// A plate whose presses go to a component of the caller's choice: dialogs take <see cref="SimplePressButton"/>. Change its text,
    /// kind and icon through <see cref="Face"/>. As wide as it needs to be, until the caller gives it a width.
    /// </summary>
    public static T Button<T>(ButtonKind kind, ButtonSize size, string text, string? icon = null) where T : Component, new()
    {
        var actor = Actor.WithRect("Button " + text);
        var plate = actor.Add(new Image());
        var content = Group("Content");
        var style = TextStyles.For(size);
        var label = Text(style, text).On(content);
        var image = Icon(icon ?? Icons.Check, style.Size * 1.2f).On(content);
        content.Add(new IconText { Label = label, Icon = image, Gap = style.Size * 0.4f });
        content.SetParent(actor);

        var face = actor.Add(new ButtonFace { Plate = plate, Content = content, Label = label, IconImage = image, Size = size });
        var width = label.PreferredWidth + (icon == null ? 0 : image.Rect.Width * 1.35f) + style.Size * 2.4f;
        actor.Rect.SizeDelta = new(MathF.Max(240, MathF.Ceiling(width)), Draw.HeightOf(size));
        var button = Answer<T>(actor, PopScale);
        face.Icon = icon;
        // A button that starts disabled becomes a primary one when it is enabled.
        face.Kind = kind == ButtonKind.Disabled ? ButtonKind.Primary : kind;
        if (kind == ButtonKind.Disabled) face.SetEnabled(false);
        if (face.Kind == ButtonKind.Primary) actor.Add(new KeyRole(KeyMeaning.Confirm));
        return button;
    }

    /// <summary>
    /// The look of a plate that <see cref="Ui"/> built: its text, icon and kind. For round buttons, use <see cref="RoundButtonFace(Component)"/>.
    /// </summary>
    public static ButtonFace Face(this Component button) => button.Get<ButtonFace>() ?? throw new InvalidOperationException($"{button} is no plate with a face.");

    /// <summary>The look of a round button: its icon and kind.</summary>
    public static RoundButtonFace RoundButtonFace(this Component button) => button.Get<RoundButtonFace>() ?? throw new InvalidOperationException($"{button} is no round button.");

    public static SimplePressButtonPane RoundButton(string icon, RoundButtonKind kind = RoundButtonKind.Light, float size = 112) =>
        RoundButton<SimplePressButtonPane>(icon, kind, size);

    /// <summary>112 across, 96 for tools, 168 for the main menu.</summary>
    public static T RoundButton<T>(string icon, RoundButtonKind kind = RoundButtonKind.Light, float size = 112) where T : Component, new()
    {
        var actor = Actor.WithRect("Button " + icon, rect => rect.SizeDelta = new(size));
        var plate = actor.Add(new Image());
        var image = Icon(icon, size * 0.54f).Pin(Corner.Middle).On(actor);
        var face = actor.Add(new RoundButtonFace { Plate = plate, IconImage = image });
        (face.Kind, face.Icon) = (kind, icon);
        return Answer<T>(actor, RoundPopScale);
    }

    /// <summary>Closes a screen or dialog; the escape key presses it too.</summary>
    public static T CloseButton<T>(float size = 112) where T : Component, new()
    {
        var button = RoundButton<T>(Icons.Close, RoundButtonKind.Light, size);
        button.Actor.Add(new KeyRole(KeyMeaning.Leave));
        if (button is SimpleButtonBase pane) pane.SEName = UiSound.Back;
        if (button is GestureButton gesture) gesture.SEName = UiSound.Back;
        return button;
    }

    public static SimplePressButtonPane CloseButton(float size = 112) => CloseButton<SimplePressButtonPane>(size);

    /// <summary>A round button over pictures, with its name on a plate over its lower edge.</summary>
    /// <param name="mostWidth">The plate's maximum width in tight places.</param>
    public static SimplePressButtonPane HudButton(string icon, string text, int badge = 0, RoundButtonKind kind = RoundButtonKind.Dark, float size = 112, float? mostWidth = null)
    {
        var button = RoundButton(icon, kind, size);
        var plate = Picture(Draw.Chip()).On(button);
        var label = Text(TextStyles.ButtonS.InOneLine() with { Size = 34 }, text, Palette.TextOnDark).On(plate);
        plate.Pin(Corner.Bottom, 0, -28, Math.Clamp(label.PreferredWidth + 32, 96, mostWidth ?? size * 1.7f), 50);
        label.Fill(6, 0, 6);
        // The name can be pressed as well.
        button.TouchMargin = 28;
        button.SetBadge(badge);
        return button;
    }

    /// <summary>Marks something new or waiting. <see cref="SetBadge(Component, int)"/> puts one on a control.</summary>
    public static Badge Badge(string text = "!")
    {
        var actor = Actor.WithRect("Badge");
        actor.Add(new Image { Picture = Draw.Badge(), TakesTouches = false });
        var label = Text(TextStyles.Chip with { Size = 30 }, text, Palette.TextOnDark).On(actor).Fill();
        var badge = actor.Add(new Badge { Label = label });
        badge.Text = text;
        return badge;
    }

    /// <summary>Shows at a control's upper right corner how many are waiting there; 0 removes it.</summary>
    public static void SetBadge(this Component control, int count) => control.SetBadge(count <= 0 ? "" : count > 99 ? "99+" : count.ToString());

    /// <param name="text">"!" for something new; an empty text removes it.</param>
    public static void SetBadge(this Component control, string text)
    {
        if (control.Actor.Find("Badge")?.Get<Badge>() is { } badge) badge.Text = text;
        else if (text.Length > 0) Badge(text).On(control).Pin(Corner.TopRight, 8, 8);
    }

    /// <summary>Marks a control with a dot: there is something new behind it.</summary>
    public static void SetDot(this Component control, bool isNew = true)
    {
        // A disc has no corner to lie on.
        var beyond = control.Get<RoundButtonFace>() == null ? 8 : -6;
        if (!isNew) control.SetBadge("");
        else (control.Actor.Find("Badge")?.Get<Badge>() ?? Badge().On(control).Pin(Corner.TopRight, beyond, beyond)).ShowDot();
    }

    static T Answer<T>(Actor actor, float pop) where T : Component, new()
    {
        var button = new T();
        if (button is SimpleButtonBase pane) pane.TouchMargin = MathF.Max(0, (LeastTouch - actor.Rect.Height) / 2);
        if (((button as SimpleButtonBase)?.Motion ?? (button as GestureButton)?.Motion) is { } motion) (motion.IsPunch, motion.ClickScale) = (true, pop);
        return actor.Add(button);
    }
}
