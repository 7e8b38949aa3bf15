/*
 * Shows a button with the name of the stadium that Show is given, and closes it on null. Build
 * makes the panel with its icon, verb and scrolling name; Arrange places them anew for each
 * stadium, since the width of the words decides where the icon stands. MapUIController binds the
 * press.
 */
namespace Vesk.Map;

/// <summary>Names the stadium at whose gate the user stands. A press enters it.</summary>
sealed class SetWorldCurrentStadiumName : Component
{
    public const float Width = 520;

    const float IconSize = 72, Gap = 16, MostText = 380;

    StadiumIcon? shown;

    public required TweenableUI Window { get; init; }
    public required SimplePressButtonPane Button { get; init; }
    public required Image Icon { get; init; }

    /// <summary>What a press does.</summary>
    public required Label Verb { get; init; }

    public required AutoScrollText StadiumName { get; init; }

    public static SetWorldCurrentStadiumName Build()
    {
        var window = Ui.Panel("CurrentStadium").Pin(Corner.Middle, 0, 0, Width, 120);
        var button = Ui.Button(ButtonKind.Primary, ButtonSize.Medium, "").On(window).Fill();
        // The stadium has a sound of its own.
        button.SEName = "";
        var (content, ink) = (button.Face().Content, Draw.TextOn(ButtonKind.Primary));
        return window.Actor.Add(new SetWorldCurrentStadiumName
        {
            Window = window,
            Button = button,
            Icon = Ui.Icon(Icons.Stadium, IconSize, ink, ink).On(content),
            Verb = Ui.Text(TextStyles.ButtonL.Centered().InOneLine() with { Size = 32 }, GameText.GetText("Label_Map_CheckIn"), ink).On(content),
            StadiumName = Ui.Marquee(TextStyles.ButtonL with { Size = 48 }, " ", ink, isCentered: true).On(content)
        });
    }

    /// <summary>Called every frame; reacts only when the stadium changes.</summary>
    public void Show(StadiumIcon? stadium)
    {
        if (stadium == shown) return;
        shown = stadium;
        if (stadium == null)
        {
            // The old name is left in place, so it can still be read while the window closes.
            Window.Close();
            return;
        }
        // Has to come before Arrange, which measures this text.
        StadiumName.Label.SetText(stadium.Information.Name);
        StadiumName.ScrollStart();
        Arrange();
        Window.Open();
    }

    /// <summary>Icon and words together stand in the middle.</summary>
    void Arrange()
    {
        // A name 500 wide is held to 380, which makes text 384. The icon's centre is then at -200
        // and that of the words at 44, so 16 stays free between them and the whole is 472 wide,
        // within the window's 520.
        var text = MathF.Ceiling(MathF.Min(MostText, MathF.Max(Verb.PreferredWidth, StadiumName.Label.PreferredWidth)) + 4);
        Icon.Pin(Corner.Middle, -(text + Gap) / 2);
        Verb.Pin(Corner.Middle, (IconSize + Gap) / 2, 26, text, 40);
        StadiumName.Pin(Corner.Middle, (IconSize + Gap) / 2, -16, text, 58);
    }
}
