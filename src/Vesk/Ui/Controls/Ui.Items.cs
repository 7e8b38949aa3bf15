namespace Vesk;

public static partial class Ui
{
    /// <summary>An item on its tile, with the count on a plate at the lower right. The whole tile is a button.</summary>
    public static ItemTile ItemTile(Picture? picture, string count = "", float size = 182)
    {
        var actor = Actor.WithRect("ItemTile", rect => rect.SizeDelta = new(size));
        var image = actor.Add(new Image { Picture = picture });
        var button = actor.Add(new SimplePressButtonPane { Motion = { IsPunch = true, ClickScale = PopScale } });
        var (plate, label) = CountPlate(actor, size * 0.28f);
        var tile = actor.Add(new ItemTile { Button = button, Picture = image, Plate = plate, Label = label });
        tile.Count = count;
        return tile;
    }

    /// <summary>The same, but without a button of its own.</summary>
    static ItemTile PassiveTile(Picture? picture, string count, float size, float plateHeight, float ring = 0)
    {
        var actor = Actor.WithRect("ItemTile", rect => rect.SizeDelta = new(size));
        if (ring > 0) actor.Add(new Image { Picture = Draw.Card(48), TakesTouches = false });
        var image = Picture(picture).On(actor).Fill(ring, ring, ring, ring);
        var (plate, label) = CountPlate(actor, plateHeight);
        var tile = actor.Add(new ItemTile { Button = new(), Picture = image, Plate = plate, Label = label });
        tile.Count = count;
        return tile;
    }

    /// <summary>A small slanted plate with a word or a level: "New", "LV 37".</summary>
    public static Chip Tag(string text, Fill fill, Color? textColor = null, float height = 48)
    {
        var actor = Actor.WithRect("Tag " + text);
        var plate = actor.Add(new Image { Picture = Draw.Plate(fill, height * 0.25f, 4, shadow: false), TakesTouches = false });
        var label = Text(TextStyles.ButtonS with { Size = height * 0.66f, Wraps = false }, text, textColor ?? Palette.TextOnDark);
        actor.Rect.SizeDelta = new(0, height);
        label.On(actor).Fill();
        OwnSize.Follow(label, actor.Rect, margin: height * 0.7f);
        return actor.Add(new Chip { Label = label, Icon = plate });
    }

    /// <summary>Marks a card or tile as new, over its upper left corner.</summary>
    public static void SetNew(this Component control, bool isNew = true)
    {
        const string name = "New";
        if (control.Actor.Find(name) is { } mark) mark.ActiveSelf = isNew;
        else if (isNew)
        {
            var tag = Tag(GameText.GetText("Label_Common_New"), Palette.Flare500, height: 46).On(control).Pin(Corner.TopLeft, -12, 14);
            tag.Actor.Name = name;
        }
    }

    /// <summary>Shows at a card's upper right corner that something was received, learned or chosen; null removes the mark.</summary>
    public static void SetTick(this Component control, TickState? state)
    {
        const string name = "Tick";
        var mark = control.Actor.Find(name)?.Get<Image>();
        if (mark == null && state == null) return;
        mark ??= Picture(Draw.Tick(TickState.NotYet)).On(control).Pin(Corner.TopRight, 10, 10, 68, 68);
        mark.Actor.Name = name;
        mark.Actor.ActiveSelf = state != null;
        if (state is { } now) mark.Picture = Draw.Tick(now);
    }

    /// <summary>A level of friendship, in a heart with a white rim.</summary>
    /// <param name="isReached">If false, it is pale: yet to come.</param>
    public static Heart Heart(int level, float size = 84, bool isReached = true)
    {
        var rim = Icon(Icons.Heart, size, Palette.Chalk0, Palette.Chalk0);
        var picture = Picture(null).On(rim).Pin(Corner.Middle, 0, 0, size * 0.86f, size * 0.86f);
        var style = TextStyles.ButtonS with { Size = size * 0.42f, Wraps = false, MinSize = 0 };
        var label = Text(style, "", Palette.TextOnDark).On(rim).Pin(Corner.Middle, 0, size * 0.04f, size, size * 0.6f);
        var heart = rim.Actor.Add(new Heart { Picture = picture, Label = label });
        heart.Set(level, isReached);
        return heart;
    }

    /// <summary>Somebody in a list, on the map or over a card.</summary>
    public static Portrait Portrait(float size = 124)
    {
        var face = Picture(Draw.Face(null));
        face.Rect.SizeDelta = new(size);
        var plate = Tag("", Palette.Turf500, Palette.TextOnTurf, MathF.Max(44, size * 0.28f)).On(face).Pin(Corner.Bottom, 0, -size * 0.1f);
        plate.Actor.ActiveSelf = false;
        return face.Actor.Add(new Portrait { Face = face, Plate = plate });
    }

    /// <summary>A tile of the main menu: a large icon over its name.</summary>
    public static SimplePressButtonPane MenuTile(string icon, string text)
    {
        var actor = Actor.WithRect("MenuTile " + text, rect => rect.SizeDelta = new(306, 226));
        var plate = actor.Add(new Image());
        var content = Group("Content").On(actor, 0);
        Icon(icon, 100).On(content).Pin(Corner.Top, 0, -34);
        Text(TextStyles.ButtonM, text).On(content).Pin(Corner.Bottom, 0, 18, 270, 60);
        actor.Add(new TileFace { Plate = plate, Content = content });
        return Answer<SimplePressButtonPane>(actor, PopScale);
    }

    /// <summary>A larger one with a picture over a small icon and its name.</summary>
    public static SimplePressButtonPane MenuTile(Picture picture, string icon, string text)
    {
        var actor = Actor.WithRect("MenuTile " + text, rect => rect.SizeDelta = new(474, 344));
        var plate = actor.Add(new Image());
        var content = Group("Content").On(actor, 0);
        var line = Group("Line");
        var label = Text(TextStyles.ButtonM, text).On(line);
        line.Add(new IconText { Label = label, Icon = Icon(icon, 52).On(line), Gap = 18 });
        line.SetParent(content);
        line.Pin(Corner.Bottom, -8, 8, 400, 80);
        actor.Add(new TileFace { Plate = plate, Content = content }).Picture = picture;
        return Answer<SimplePressButtonPane>(actor, PopScale);
    }

    static (Actor, Label) CountPlate(Actor tile, float height)
    {
        var plate = Picture(Draw.CountPlate()).On(tile);
        var label = Text(TextStyles.ButtonS with { Size = height * 0.74f, Wraps = false }, "", Palette.TextOnDark).On(plate).Fill();
        plate.Pin(Corner.BottomRight, height * 0.2f, -height * 0.1f, height, height);
        return (plate.Actor, label);
    }
}
