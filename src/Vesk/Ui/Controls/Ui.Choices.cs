/*
 * Builds two controls from plain actors: a choice with a label on its plate, and a card whose head
 * stands above a masked body. Each method assembles the parts first, then hands them to the
 * component it returns.
 */
namespace Vesk;

public static partial class Ui
{
    public static Choice Choice(string text, bool isChosen = false, Color? fill = null)
    {
        var actor = Actor.WithRect("Choice " + text, rect => rect.SizeDelta = new(240, 88));
        var plate = actor.Add(new Image());
        // Insets of 18 on both sides leave the text 204 of the 240 width.
        var label = Text(TextStyles.Tab with { Size = 38 }, text).On(actor).Fill(18, 0, 18);
        var button = actor.Add(new SimplePressButtonPane());
        return actor.Add(new Choice { Button = button, Plate = plate, Label = label, Fill = fill, IsChosen = isChosen });
    }

    /// <param name="body">As high as its content; keeps its height.</param>
    public static FoldingCard FoldingCard(string title, Actor body)
    {
        const float margin = 26;
        var card = Card().Actor;
        card.Add(new VerticalLayout { StretchesChildren = true, FitsHeight = true });
        var head = Actor.WithRect("Head", rect => rect.SizeDelta = new(1008, 92));
        head.SetParent(card);
        var button = head.Add(new SimplePressButtonPane());
        head.Add(new Image { Picture = null });
        Text(TextStyles.Row.Left().InOneLine() with { Size = 42 }, title).On(head).Fill(34, 0, 120);
        var arrow = Icon(Icons.Up, 52).On(head).Pin(Corner.Right, -30);
        // Reads the body's height before Fill ties it to this window. A body 300 high gives a
        // window of 326, and the bottom inset of 26 leaves it 300 again.
        var window = Actor.WithRect("Body", rect => rect.SizeDelta = new(1008, body.Rect.Height + margin));
        window.Add(new Mask());
        window.SetParent(card);
        body.SetParent(window);
        body.Rect.Fill(margin, 0, margin, margin);
        return card.Add(new FoldingCard { Head = button, Arrow = arrow, Body = window });
    }
}
