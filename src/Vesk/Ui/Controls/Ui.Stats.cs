namespace Vesk;

public static partial class Ui
{
    /// <param name="size">Of the number.</param>
    /// <param name="color">The accent colour for gains, the secondary text colour for losses; the main text colour if left out.</param>
    public static Stat Stat(string caption, string value, bool onDark = false, float size = 64, Color? color = null)
    {
        var actor = Actor.WithRect("Stat " + caption, rect => rect.SizeDelta = new(220, size + 48));
        var word = Text(TextStyles.Caption.InOneLine(), caption, onDark ? Palette.TextOnDarkSecond : Palette.TextOnLightSecond).On(actor).Across(0, 40, 0);
        var style = TextStyles.NumberM.Left() with { Size = size, MinSize = size * 0.6f, Wraps = false };
        var number = Text(style, value, color ?? (onDark ? Palette.TextOnDark : Palette.TextOnLight)).On(actor).Across(44, size, 0);
        return actor.Add(new Stat { Caption = word, Value = number });
    }

    /// <summary>Several numbers side by side, all equally wide.</summary>
    public static Actor Stats(params ReadOnlySpan<Stat> stats)
    {
        var row = Actor.WithRect("Stats", rect => rect.SizeDelta = new(936, 112));
        foreach (var stat in stats) row.Rect.Height = MathF.Max(row.Rect.Height, stat.Rect.Height);
        SpreadOut(row, stats.ToArray(), 24);
        return row;
    }

    /// <summary>For cards with several facts side by side: 100 high.</summary>
    public static Fact Fact(string icon, string caption, string value) => Fact(Draw.Icon(icon), caption, value);

    /// <inheritdoc cref="Fact(string, string, string)"/>
    public static Fact Fact(Picture? picture, string caption, string value)
    {
        const float tileSize = 92;
        var actor = Actor.WithRect("Fact " + caption, rect => rect.SizeDelta = new(320, 100));
        var tile = Picture(Draw.Flat(Draw.PaleGround, 22)).On(actor).Pin(Corner.Left, 0, 0, tileSize, tileSize);
        var image = Picture(picture).On(tile).Pin(Corner.Middle, 0, 0, 60, 60);
        image.KeepsAspect = true;
        var word = Text(TextStyles.Caption.InOneLine(), caption, Palette.TextOnLightSecond).On(actor).Fill(tileSize + 20, 6, 0, 52);
        var what = Text(TextStyles.Row.InOneLine() with { Size = 40 }, value).On(actor).Fill(tileSize + 20, 46, 0, 4);
        return actor.Add(new Fact { Picture = image, Caption = word, Value = what });
    }

    /// <summary>The same on a white card of its own, which may lead to more.</summary>
    public static SimplePressButtonPane FactCard(Fact fact, bool opens = true)
    {
        var card = Card(490, 180);
        fact.On(card).Fill(22, 40, opens ? 72 : 22, 40);
        var button = card.Actor.Add(new SimplePressButtonPane { Interactable = opens });
        if (!opens) return button;
        card.Actor.Add(new CardFace { Card = card });
        Icon(Icons.Next, 44).On(card).Pin(Corner.Right, -22);
        return button;
    }

    /// <summary>Two values with an arrow between them, as wide as they need: the old one pale, the new one in the accent colour.</summary>
    public static ValueChange Change(string before, string after, bool onDark = false, float size = 46)
    {
        var actor = Actor.WithRect("Change", rect => rect.SizeDelta = new(0, size * 1.2f));
        var style = TextStyles.Chip with { Size = size, MinSize = 0, Wraps = false };
        var (pale, accent) = onDark ? (Palette.TextOnDarkSecond, Palette.TextOnDarkAccent) : (Palette.TextOnLightSecond, Palette.TextOnLightAccent);
        var old = Text(style, before, pale).On(actor);
        var arrow = Icon(Icons.Next, size * 0.9f, pale).On(actor);
        var now = Text(style, after, accent).On(actor);
        var change = actor.Add(new ValueChange { Before = old, Arrow = arrow, After = now });
        old.Changed += change.Fit;
        now.Changed += change.Fit;
        change.Fit();
        return change;
    }
}
