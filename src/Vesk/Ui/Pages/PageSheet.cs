/*
 * Turns what PageReader has read into actors: Build makes a card for each article, Set a label for
 * each part, and Entry wraps the label of a list entry to add its sign. The list is returned
 * without a parent, so the caller has to place it. Pressed links reach the caller through onLink,
 * with the message that the page gave them.
 */
namespace Vesk;

/// <summary>
/// Lays out the parts of a page in the game's own style: a white card for each article, in a scrolling list. An article that is just
/// one link is a button as a whole.
/// </summary>
static class PageSheet
{
    const float Indent = 56;

    public static DraggableScrollView Build(IEnumerable<IReadOnlyList<PagePart>> articles, Action<string> onLink)
    {
        var list = Ui.List();
        foreach (var article in articles)
        {
            var card = Ui.Card().On(list.Content.Actor);
            card.Actor.Add(new VerticalLayout { Padding = new(48, 44), Spacing = 28, StretchesChildren = true, FitsHeight = true });
            // Exactly one part with exactly one link; other words beside the link don't matter. A
            // heading above it makes two parts, and then only the link's own label reacts.
            var isButton = article is [{ Links.Count: 1 }];
            if (isButton)
            {
                card.Actor.Add(new CardFace { Card = card });
                card.Actor.Add(new SimplePressButtonPane { OnReactionComplete = _ => onLink(article[0].Links[0].Message) });
            }
            // In a button card the labels get no handler of their own, so a press isn't reported
            // twice.
            foreach (var part in article) Set(part, isButton ? null : onLink).SetParent(card.Actor);
        }
        return list;
    }

    static Actor Set(PagePart part, Action<string>? onLink)
    {
        var color = part.Kind == PagePartKind.Note ? Palette.TextOnLightSecond : Palette.TextOnLight;
        var label = Ui.Text(StyleOf(part.Kind), part.Text, color, readsTags: true);
        label.Actor.Add(new ContentFitter());
        // Only labels with links take touches.
        if (part.Links.Count > 0 && onLink != null)
        {
            label.TakesTouches = true;
            label.Actor.Add(new PageLinks { Label = label, Links = part.Links, Pressed = onLink });
        }
        return part.Kind == PagePartKind.ListItem ? Entry(part.Mark, label) : label.Actor;
    }

    static Actor Entry(string mark, Label text)
    {
        var entry = Actor.WithRect("Entry");
        entry.Add(new VerticalLayout { Padding = new(Indent, 0, 0, 0), StretchesChildren = true, FitsHeight = true });
        text.On(entry);
        // A numbered entry shows its mark, such as "2."; an empty mark gives the sash. Both stand
        // within the 56 units that the padding keeps free.
        var sign = mark.Length > 0
            ? Ui.Text(TextStyles.Body with { Font = TextStyles.Bold }, mark, Palette.TextOnLightAccent).Pin(Corner.TopLeft, 6).Actor
            : Ui.Picture(Draw.Sash()).Pin(Corner.TopLeft, 12, -13, 12, 24).Actor;
        // Without this, the vertical layout would stack the sign with the text instead of leaving
        // it where it is pinned.
        sign.Add(new LayoutElement { IsIgnored = true });
        sign.SetParent(entry);
        return entry;
    }

    static TextStyle StyleOf(PagePartKind kind) => kind switch
    {
        PagePartKind.Heading => TextStyles.Section with { Wraps = true },
        PagePartKind.Subheading => TextStyles.Row with { Wraps = true },
        PagePartKind.Note => TextStyles.Caption,
        _ => TextStyles.Body with { LineHeight = 1.45f }
    };
}
