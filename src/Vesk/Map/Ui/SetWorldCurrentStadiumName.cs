namespace Vesk.Map;

/// <summary>Names the stadium at whose gate the user stands. Pressed, it lets him in.</summary>
sealed class SetWorldCurrentStadiumName : Component
{
    public const float Width = 520;

    StadiumIcon? shown;

    public required TweenableUI Window { get; init; }
    public required SimplePressButtonPane Button { get; init; }

    public static SetWorldCurrentStadiumName Build()
    {
        var window = Ui.Panel("CurrentStadium").Pin(Corner.Middle, 0, 0, Width, Draw.HeightOf(ButtonSize.Medium));
        var button = Ui.Button(ButtonKind.Primary, ButtonSize.Medium, " ", Icons.Stadium).On(window).Fill();
        // The stadium has a sound of its own.
        button.SEName = "";
        return window.Actor.Add(new SetWorldCurrentStadiumName { Window = window, Button = button });
    }

    /// <summary>Told in every frame; only another stadium moves it.</summary>
    public void Show(StadiumIcon? stadium)
    {
        if (stadium == shown) return;
        shown = stadium;
        if (stadium == null)
        {
            Window.Close();
            return;
        }
        Button.Face().Label.SetText(stadium.Infomation.Name);
        Window.Open();
    }
}
