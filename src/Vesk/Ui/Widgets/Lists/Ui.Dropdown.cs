using System.Numerics;

namespace Vesk;

public static partial class Ui
{
    internal const float DropdownItemHeight = 96;

    /// <summary>Over all dialogs.</summary>
    const int DropdownOrder = 30000;

    /// <summary>Lets the user choose one of several texts, initially the first. While the list is open, arrow keys and enter choose too.</summary>
    public static OriginalDropdownController Dropdown(params ReadOnlySpan<string> options)
    {
        var actor = Actor.WithRect("Dropdown", rect => rect.SizeDelta = new(480, 100));
        var plate = actor.Add(new Image { Picture = Draw.TextField() });
        var label = Text(TextStyles.Row.InOneLine(), "").On(actor).Fill(32, 0, 96);
        Icon(Icons.Down, 52).On(actor).Pin(Corner.Right, -28);
        var button = actor.Add(new SimplePressButtonPane());

        var list = Group("List");
        list.SetParent(actor);
        list.Add(new Canvas { SortsAlone = true, Order = DropdownOrder });
        var panel = Panel(list);
        // A press outside the list only closes it. The button on top of the dropdown's own also answers the escape key.
        var outside = Group("Outside").Add(new Button()).On(list);
        outside.Rect.SizeDelta = new Vector2(8000);
        var again = Group("Again").Add(new Button()).On(list);
        again.Actor.Add(new KeyRole(KeyMeaning.Leave));
        var card = Group("Card").Add(new Image { Picture = Draw.Card(28) }).On(list);
        Picture(Draw.TextField(FieldState.Focused)).On(card).Fill();
        var view = List(0, 0).On(card).Fill(5, 5, 5, 5);
        view.Get<Mask>()!.Radius = 23;
        // The keys choose among the options instead.
        view.Get<ScrollKeys>()!.Enabled = false;

        var dropdown = actor.Add(new OriginalDropdownController { DropdownButton = button, Plate = plate, SelectLabelText = label, ListTweenableUI = panel, Card = card, View = view });
        outside.Clicked = again.Clicked = dropdown.Hide;
        dropdown.Add(options);
        dropdown.Value = options.Length > 0 ? 0 : -1;
        return dropdown;
    }

    internal static OriginalDropdownItem DropdownItem(string text)
    {
        var actor = Actor.WithRect("Item " + text, rect => rect.SizeDelta = new(480, DropdownItemHeight));
        var card = actor.Add(new Image { Picture = Draw.Flat(Palette.Chalk0) });
        var face = actor.Add(new CardFace { Card = card });
        var label = Text(TextStyles.Row.InOneLine(), text).On(actor).Fill(32, 0, 96);
        var check = Icon(Icons.Check, 52, Palette.Turf500, Palette.Turf500).On(actor).Pin(Corner.Right, -28);
        return actor.Add(new OriginalDropdownItem { ItemButton = actor.Add(new SimplePressButtonPane()), Face = face, LabelText = label, CheckMark = check.Actor });
    }
}
