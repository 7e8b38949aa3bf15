using System.Numerics;

namespace Vesk;

/// <summary>
/// Builds the game's controls, each with its component, its look in every state and its motion. They have no parent yet: the caller
/// places them and puts them on one. Screens combine these and set no colours of their own.
/// </summary>
public static partial class Ui
{
    /// <summary>The root of a screen's tree: 1080 x 1920 units.</summary>
    /// <param name="order">See <see cref="CanvasOrder"/>.</param>
    public static Canvas Canvas(string name, int order, bool fillsScreen = false)
    {
        var actor = Actor.WithRect(name);
        return actor.Add(new Canvas { Order = order, FillsScreen = fillsScreen });
    }

    /// <summary>A rectangle to put things on.</summary>
    public static Actor Group(string name, params ReadOnlySpan<Actor> children) => Actor.WithRect(name, rect => rect.Fill()).With(children);

    /// <summary>
    /// A text in one of the <see cref="TextStyles"/>, shown literally unless it reads tags. It is as large as it needs to be, even
    /// after its text changes: given a width, it grows in height; given both, it keeps them.
    /// </summary>
    public static Label Text(TextStyle style, string text, Color? color = null, bool readsTags = false)
    {
        var actor = Actor.WithRect("Text");
        var label = actor.Add(new Label { Style = style, Text = text, ReadsTags = readsTags, Color = color ?? Palette.TextOnLight });
        OwnSize.Follow(label);
        return label;
    }

    /// <summary>For names of any length where there is room for one line only: the text scrolls through its window once started.</summary>
    public static AutoScrollText Marquee(TextStyle style, string text, Color? color = null, bool isCentered = false, bool isRight = false)
    {
        var label = Text(style.Left() with { Wraps = false, MinSize = 0, MaxLines = 0 }, text, color);
        var window = Actor.WithRect("Marquee", rect => rect.SizeDelta = label.Rect.Size);
        label.On(window);
        return window.Add(new AutoScrollText { Label = label, Mask = window.Add(new Mask()), IsCenterDefault = isCentered, IsRightDefault = isRight });
    }

    /// <summary>A picture in its natural size.</summary>
    public static Image Picture(Picture? picture, bool takesTouches = false)
    {
        var actor = Actor.WithRect("Picture", rect => rect.SizeDelta = picture?.Size ?? new Vector2(100));
        return actor.Add(new Image { Picture = picture, TakesTouches = takesTouches });
    }

    public static Image Icon(string name, float size = 60, Color? line = null, Color? accent = null)
    {
        var image = Picture(Draw.Icon(name, 60, line, accent));
        image.Rect.SizeDelta = new(size);
        return image;
    }
}
