/*
 * Shows a coloured dot and a caption for a user's presence. Build creates both once with neutral
 * content; Show then sets colours, font and text together, so the same row can be reused for
 * another person.
 */
namespace Vesk.Social;

/// <summary>Whether somebody is online, or how long ago they were.</summary>
sealed class LoginStatus : Component
{
    const float Dot = 18;

    public required Image Light { get; init; }
    public required Label Label { get; init; }

    public static LoginStatus Build()
    {
        var actor = Actor.WithRect("LoginStatus", rect => rect.SizeDelta = new(300, 44));
        actor.Add(new HorizontalLayout { Spacing = 10, Alignment = Corner.Right });
        // Drawn in white because Show sets the real colour.
        var light = Ui.Picture(Draw.Flat(Color.White, Dot / 2)).On(actor);
        light.Rect.SizeDelta = new(Dot);
        return actor.Add(new LoginStatus { Light = light, Label = Ui.Text(TextStyles.Caption with { Wraps = false }, " ").On(actor) });
    }

    public void Show(UserFollowBase user)
    {
        Light.Color = user.IsLogin ? Palette.Turf500 : Palette.Chalk300;
        Label.Color = user.IsLogin ? Palette.TextOnLightAccent : Palette.TextOnLightSecond;
        Label.Style = Label.Style with { Font = user.IsLogin ? TextStyles.Bold : TextStyles.Regular };
        // Ago names just the largest whole unit: 26 hours read as 1 day, 59 minutes 50 seconds as
        // 59 minutes. Beyond 9999 days, as with a default date in the year 1, the caption stays
        // empty.
        Label.Text = user.IsLogin ? GameText.GetText("Word_LoginStatus") : Ago(Time.UtcNow - user.LogoutTime);
    }

    /// <summary>Somebody whose logout lies slightly in the future counts as just gone: clocks differ a little.</summary>
    static string Ago(TimeSpan time) => time switch
    {
        { Days: > 9999 } => "",
        { Days: > 0 } => GameText.GetText("LoginStatus_Day", time.Days),
        { Hours: > 0 } => GameText.GetText("LoginStatus_Hour", time.Hours),
        _ => GameText.GetText("LoginStatus_Minute", Math.Max(0, time.Minutes))
    };
}
