namespace Vesk;

public static partial class Ui
{
    /// <summary>The white card that everything on a chalk page stands on.</summary>
    public static Image Card(float width = 1008, float height = 152)
    {
        var image = Picture(Draw.Card(), takesTouches: true);
        image.Rect.SizeDelta = new(width, height);
        return image;
    }

    /// <summary>A person, item or place in a list: picture, name over a second line, and a place for more at the right.</summary>
    /// <param name="opens">Adds an arrow and makes the whole row a button.</param>
    public static Row Row(Picture? picture, string name, string second = "", bool opens = false) => Row(Draw.Card(), picture, name, second, opens);

    /// <summary>The same inside a white card or dialog, on a pale strip.</summary>
    public static Row Strip(Picture? picture, string name, string second = "", bool opens = false) => Row(Draw.Strip(), picture, name, second, opens);

    /// <summary>An item on its tile with its count, its name, what it does and, with a clock before it, for how long.</summary>
    public static Row ItemRow(Picture? picture, string count, string name, string second = "", string note = "", bool opens = false)
    {
        const float height = 186, tileSize = 150;
        var tile = PassiveTile(picture, count, tileSize, tileSize * 0.34f).Pin(Corner.Left, 22);
        var line = Actor.WithRect("Note");
        Icon(Icons.Timer, 36, Palette.TextOnLightAccent).Pin(Corner.Left).On(line);
        var label = Text(TextStyles.Caption.InOneLine() with { Font = TextStyles.Bold }, note, Palette.TextOnLightAccent).On(line).Fill(44);
        return Row(Draw.Card(), picture, name, second, opens, height, tile, label);
    }

    static Row Row(Picture ground, Picture? picture, string name, string second, bool opens, float height = 152, ItemTile? tile = null, Label? note = null)
    {
        var card = Picture(ground, takesTouches: true);
        var actor = card.Actor;
        actor.Rect.SizeDelta = new(1008, height);
        var button = opens ? actor.Add(new SimplePressButtonPane()) : null;
        if (opens) actor.Add(new CardFace { Card = card });
        var image = tile?.On(actor).Picture ?? Picture(picture).Pin(Corner.Left, 26, 0, 104, 104).On(actor);
        image.KeepsAspect = true;
        image.Actor.ActiveSelf = picture != null;
        var end = Group("End").On(actor, 0);
        var title = Text(TextStyles.Row.InOneLine(), name).On(actor);
        var line = Text(TextStyles.Caption.InOneLine(), second, Palette.TextOnLightSecond).On(actor);
        note?.Actor.Parent!.SetParent(actor);
        if (opens) Icon(Icons.Next, 48).Pin(Corner.Right, -24).On(actor);
        var row = actor.Add(new Row { Button = button, Picture = image, Tile = tile, Name = title, Second = line, Note = note, End = end, Right = opens ? 84 : 30 });
        row.Arrange();
        return row;
    }

    /// <summary>The heading of a section.</summary>
    /// <param name="sash">Its colour, if it isn't turf.</param>
    public static Section Section(string text, bool onDark = false, Color? sash = null)
    {
        var actor = Actor.WithRect("Section", rect => rect.SizeDelta = new(900, 64));
        Picture(Draw.Sash(sash)).Pin(Corner.Left, 14).On(actor);
        var label = Text(TextStyles.Section.InOneLine(), text, onDark ? Palette.TextOnDark : Palette.TextOnLight).On(actor).Fill(52);
        return actor.Add(new Section { Label = label });
    }

    /// <param name="icon">Empty for a text alone.</param>
    /// <inheritdoc cref="Chip(Picture?, string, float)"/>
    public static Chip Chip(string icon, string text, float height = 64) =>
        Chip(icon.Length == 0 ? null : Draw.Icon(icon, 60, Palette.TextOnDark, Palette.Turf400), text, height);

    /// <summary>A dark plate over pictures for coins, timers and stocks: 54, 64 or 72 high. As wide as its text needs until the caller gives it a width.</summary>
    public static Chip Chip(Picture? icon, string text, float height = 64) => Chip(icon, text, height, null);

    /// <summary>The same with a plus at its end that leads to more.</summary>
    public static Chip Stock(Picture? icon, string text, float height = 72)
    {
        var size = height - 12;
        var plus = Actor.WithRect("Plus", rect => rect.SizeDelta = new(size)).Add(new Image { Picture = Draw.Plate(Palette.Turf500, 14, shadow: false) });
        Icon(Icons.Plus, size * 0.72f, Palette.TextOnTurf, Palette.TextOnTurf).On(plus).Pin(Corner.Middle);
        return Chip(icon, text, height, Answer<SimplePressButtonPane>(plus.Actor, PopScale));
    }

    static Chip Chip(Picture? icon, string text, float height, SimplePressButtonPane? plus)
    {
        var end = plus == null ? 22 : height + 10;
        var actor = Actor.WithRect("Chip");
        actor.Add(new Image { Picture = Draw.Chip() });
        var image = Picture(icon).Pin(Corner.Left, 18, 0, height * 0.66f, height * 0.66f).On(actor);
        image.Actor.ActiveSelf = icon != null;
        var label = Text(TextStyles.Chip with { Size = height * 0.6f, Wraps = false, MinSize = 28 }, text, Palette.TextOnDark).On(actor);
        label.Fill(icon == null ? 22 : height * 0.66f + 32, 0, end);
        plus?.On(actor).Pin(Corner.Right, -8);
        actor.Rect.SizeDelta = new(0, height);
        OwnSize.Follow(label, actor.Rect, margin: (icon == null ? 22 : height * 0.66f + 34) + end);
        return actor.Add(new Chip { Label = label, Icon = image, Plus = plus });
    }

    /// <summary>A speech bubble. It grows with its text and keeps the edge by which it is pinned in place.</summary>
    /// <param name="own">The user's own words.</param>
    public static Bubble Bubble(string text, bool own = false, float mostWidth = 720)
    {
        var actor = Actor.WithRect("Bubble", rect => rect.SizeDelta = default);
        actor.Add(new Image { Picture = Draw.Bubble(own) });
        var bubble = actor.Add(new Bubble { Label = Text(TextStyles.Body, text).On(actor).Pin(Corner.Middle), MostWidth = mostWidth });
        bubble.Label.Changed += bubble.Fit;
        bubble.Fit();
        return bubble;
    }

    /// <summary>A guide's words, at the lower edge of a screen. Long texts get smaller before they need a higher card.</summary>
    public static SpeechCard SpeechCard(string name, float height = 428)
    {
        var card = Picture(Draw.Dialog(), takesTouches: true);
        card.Rect.SizeDelta = new(1008, height);
        var style = TextStyles.BodyL.Left() with { Font = TextStyles.Bold, Size = 42, MinSize = 32, LineHeight = 1.7f };
        var text = Text(style, "", readsTags: true).On(card).Fill(56, 68, 56, 40);
        var label = Text(TextStyles.ButtonL with { Size = 54 }, name, Palette.TextOnDark);
        var plate = Picture(Draw.Plate(Palette.Ink800, 24, 6)).On(card).Pin(Corner.TopLeft, 46, 56, Math.Clamp(label.PreferredWidth + 110, 240, 800), 104);
        label.On(plate).Fill(36, 0, 36);
        var next = Picture(Draw.RoundButton(RoundButtonKind.Turf)).On(card).Pin(Corner.BottomRight, -44, -50, 108, 108);
        Icon(Icons.Down, 60, Palette.TextOnTurf).On(next).Pin(Corner.Middle, 0, 2);
        return card.Actor.Add(new SpeechCard { NamePlate = plate, Name = label, Text = text, Next = next });
    }

    /// <summary>Takes the place of an empty list.</summary>
    /// <param name="hint">What fills the list.</param>
    public static Empty Empty(string text, string hint, bool onDark = false)
    {
        var actor = Actor.WithRect("Empty", rect => rect.SizeDelta = new(900, 380));
        Picture(Draw.EmptyGoal(onDark)).Pin(Corner.Top).On(actor);
        var title = Text(TextStyles.Section.Centered(), text, onDark ? Palette.TextOnDark : Palette.TextOnLight).On(actor).Across(212, 70, 0);
        var line = Text(TextStyles.Body.Centered(), hint, onDark ? Palette.TextOnDarkSecond : Palette.TextOnLightSecond).On(actor).Across(284, 96, 0);
        line.Style = line.Style with { Anchor = TextAnchor.Top };
        return actor.Add(new Empty { Title = title, Hint = line });
    }
}
