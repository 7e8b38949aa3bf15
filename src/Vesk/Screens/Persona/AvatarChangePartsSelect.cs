namespace Vesk;

/// <summary>A button that leads to one part of a figure that can be changed.</summary>
public static class AvatarChangePartsSelect
{
    const float Width = 200, Height = 228;

    public static SimplePressButtonPane Build(string icon, string partsID)
    {
        var card = Ui.Card(Width, Height);
        Ui.Icon(icon, 90).On(card).Pin(Corner.Top, 0, -40);
        var style = TextStyles.Row.Centered() with { Size = 36, MinSize = 26, MaxLines = 2, LineHeight = 1 };
        Ui.Text(style, GameText.GetText(partsID)).On(card).Fill(6, 138, 6, 10);
        var button = card.Actor.Add(new SimplePressButtonPane { Motion = { IsPunch = true, ClickScale = 1.06f } });
        card.Actor.Add(new CardFace { Card = card });
        return button;
    }
}
