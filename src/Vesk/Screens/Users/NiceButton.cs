namespace Vesk;

/// <summary>Gives another user a like and shows how many they have. Grey once it is given, and when none are left to give.</summary>
public sealed class NiceButton : Component
{
    public required SimplePressButtonPane Button { get; init; }
    public required Label Count { get; init; }

    /// <summary>Above the number; small buttons have none.</summary>
    public Label? Caption { get; init; }

    public Image? Thumb { get; init; }

    public void Show(long total, bool isNiced, int remain)
    {
        var isOnOffer = !isNiced && remain != 0;
        Button.Face().SetEnabled(isOnOffer);
        Count.Text = total.Show();
        if (Caption == null) return;
        Caption.Text = GameText.GetText(isNiced || remain != 0 ? "Label_User_Like" : "Label_User_NoLikes");
        Caption.Color = Count.Color = Draw.TextOn(isOnOffer ? ButtonKind.Primary : ButtonKind.Disabled);
        Thumb!.Picture = Draw.Icon(Icons.Nice, 100, Count.Color, Count.Color);
    }
}

public static partial class Ui
{
    /// <summary>As large as a <see cref="FactCard"/>.</summary>
    public static NiceButton NiceButton()
    {
        var button = Button(ButtonKind.Primary, ButtonSize.Large, "");
        button.Rect.SizeDelta = new(490, 180);
        var thumb = Picture(null).On(button.Face().Content).Pin(Corner.Left, 44, 0, 100, 100);
        var caption = Text(TextStyles.Body.InOneLine() with { Font = TextStyles.Bold }, " ").On(button.Face().Content).Fill(176, 18, 0, 88);
        var count = Text(TextStyles.NumberM.Left() with { Size = 72, MinSize = 40, Wraps = false }, "0").On(button.Face().Content).Fill(176, 62, 0, 8);
        return button.Actor.Add(new NiceButton { Button = button, Count = count, Caption = caption, Thumb = thumb });
    }

    /// <summary>A white plate over a picture.</summary>
    public static NiceButton SmallNiceButton()
    {
        var button = Button(ButtonKind.Secondary, ButtonSize.Medium, "0", Icons.Nice);
        return button.Actor.Add(new NiceButton { Button = button, Count = button.Face().Label });
    }
}
