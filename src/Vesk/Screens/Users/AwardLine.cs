namespace Vesk;

/// <summary>The award that a user shows, in a line above or below their name. Without an award there is no line.</summary>
public sealed class AwardLine : Component
{
    public required AutoScrollText Award { get; init; }

    public static AwardLine Build(float width)
    {
        const float left = 42, height = 42;
        var actor = Actor.WithRect("Award", rect => rect.SizeDelta = new(width, height));
        Ui.Icon(Icons.Medal, 34, Palette.TextOnLightSecond, Palette.TextOnLightSecond).On(actor).At(0, 4);
        var award = Ui.Marquee(TextStyles.Caption, " ", Palette.TextOnLightSecond).On(actor).At(left, 0, width - left, height);
        return actor.Add(new AwardLine { Award = award });
    }

    public void Show(UserBase user)
    {
        Award.Text = user.Emblem?.ToLString() ?? "";
        Actor.ActiveSelf = Award.Text.Length > 0;
        if (Actor.ActiveSelf) Award.ScrollStart();
    }
}
